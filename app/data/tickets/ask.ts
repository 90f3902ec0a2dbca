import { DialogAlertHolder } from '@/core/dialogs';
import { onSessionCleared } from '@/core/session';
import { strings, type TextKey } from '@/core/texts';

/** Says why the tickets should be read once more, and resolves to whether the user wants that. */
export const askForReload = (message: TextKey, yes: TextKey) =>
  new Promise<boolean>((resolve) => {
    const answer = (isWanted: boolean) => {
      forget();
      resolve(isWanted);
    };
    // The question is gone with its session, and whoever signs in next must not wait for the answer.
    const forget = onSessionCleared(() => answer(false));
    DialogAlertHolder.alert(
      strings('title_alert_request'),
      strings(message),
      [
        { text: strings('button_close'), onPress: () => answer(false) },
        { text: strings(yes), onPress: () => answer(true) },
      ],
      { cancelable: false },
    );
  });
