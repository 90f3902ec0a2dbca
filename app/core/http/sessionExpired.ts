import { DialogAlertHolder } from '@/core/dialogs';
import { AppSession, endSession } from '@/core/session';
import { alertText, strings } from '@/core/texts';

let askedIn: number | undefined;

/** The account service has refused to go on with this session, and the user knows. */
export const isSessionOver = () => askedIn === AppSession.generation;

/** Says once for each session that it has ended, however many requests find out. */
export function askForNewSignIn() {
  if (isSessionOver()) return;
  const { generation } = AppSession;
  askedIn = generation;
  const leave = () => {
    if (AppSession.generation === generation) endSession();
  };
  DialogAlertHolder.alert(...alertText('auth'), [{ text: strings('button_ok'), onPress: leave }], {
    cancelable: false,
  });
}
