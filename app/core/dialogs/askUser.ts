import { onSessionCleared } from '@/core/session';
import { fill, strings, type TextKey } from '@/core/texts';
import { DialogAlertHolder } from './holders';

/** Says what something needs, with values in the places of the text, and resolves to whether the user wants it. */
export const askUser = (message: TextKey, yes: TextKey, ...values: string[]) =>
  new Promise<boolean>((resolve) => {
    const answer = (isWanted: boolean) => {
      forget();
      resolve(isWanted);
    };
    // The question is gone with its session, and whoever signs in next must not wait for the answer.
    const forget = onSessionCleared(() => answer(false));
    DialogAlertHolder.alert(
      strings('title_alert_request'),
      fill(strings(message), ...values),
      [
        { text: strings('button_close'), onPress: () => answer(false) },
        { text: strings(yes), onPress: () => answer(true) },
      ],
      { cancelable: false },
    );
  });
