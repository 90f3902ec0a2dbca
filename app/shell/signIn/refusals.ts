import { DialogAlertHolder } from '@/core/dialogs';
import { alertText, strings } from '@/core/texts';
import type { SignInOutcome } from './signIn';

/** Says why there is no way in, and leads back to the user name where that may help. */
export function showRefusal(outcome: Exclude<SignInOutcome, 'admitted'>, focusUsername: () => void) {
  const back = (button: 'button_ok' | 'button_know') => [{ text: strings(button), onPress: focusUsername }];
  if (outcome === 'refused') {
    DialogAlertHolder.alert(...alertText('login_reject'), back('button_know'));
    return;
  }
  if (outcome !== 'no_profile' && outcome.status === 400 && !outcome.isStray) {
    const isUnknownDevice = outcome.code === 'DEVICE_NOT_APPROVED';
    const message = isUnknownDevice ? 'message_alert_login_not_approve' : 'message_alert_login_fail';
    DialogAlertHolder.alert(strings('title_alert_login_fail'), strings(message), back('button_ok'));
    return;
  }
  const said = outcome === 'no_profile' ? '' : outcome.message;
  DialogAlertHolder.alert(strings('title_alert_request'), said || strings('message_alert_request'));
}
