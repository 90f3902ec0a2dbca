/*
 * Changes the signed-in user's password after asking for the present one. The form checks the
 * input by its rules, then send calls the service and turns its reply into an outcome. Only
 * 'saved' lets change close the screen and answer the opener; otherwise the user stays with the
 * form and sees why at the field or in a dialog.
 */
import { useEffect } from 'react';
import { DialogAlertHolder, Toast } from '@/core/dialogs';
import { RootNavigation } from '@/core/navigation';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { EventTracker, trackerOf } from '@/core/tracking';
import { setPassword } from '@/data/staff';
import { ButtonFooter, KWBContainer } from '@/ui';
import { FormBody, NewPassword, newPasswordRules, PasswordRow, useForm, type Outcome } from '@/ui/form';
import { answerFrom, useScreen, type ScreenProps } from '@/ui/screen';

const track = trackerOf('screen_change_password');

/** The keyboard comes once the screen stands. Whoever types by then keeps the field that they are in. */
const FOCUS_DELAY = 600;
/** The service's answer to a wrong present password. */
const WRONG = 400;

/**
 * Of the present password, the rule can only tell that it is not blank. Whether it is right comes
 * out in send, from the service's reply.
 */
const opening = () => ({
  values: { password: '', newPassword: '', confirmPassword: '' },
  rules: {
    password: ({ password }: { password: string }) =>
      password.trim() === '' ? strings('error_empty_password') : undefined,
    ...newPasswordRules,
  },
});

const signs = [
  ['text_password_rule_0', 'text_password_rule_2'],
  ['text_password_rule_1', 'text_password_rule_3'],
] as const;

/** The user's own password. Who opened the screen hears when it was changed. */
export default function ChangePassword({ navigation, route }: ScreenProps) {
  useScreen<'ChangePassword'>({ navigation, route });
  const form = useForm(opening);
  // The cleanup drops the timer, so leaving within the 600 milliseconds does not focus a field of
  // a screen that is gone. Whether something was typed is looked up when the timer fires, not when
  // it is set.
  useEffect(() => {
    const timer = setTimeout(() => form.isUnsaved || form.frame.focus('password'), FOCUS_DELAY);
    return () => clearTimeout(timer);
  }, [form]);

  // Logs the press as valid; change logs the invalid one, for which save answers 'invalid'.
  async function send({ password, newPassword }: { password: string; newPassword: string }): Promise<Outcome> {
    track('click_button_change_password', true);
    const reply = await setPassword({ username: AppSession.userUsername, password, newPassword });
    // Logged before the reply is sorted out, so both success and failure are recorded, with stage
    // "true" or "false".
    EventTracker.logEvent('account', { action: 'change_password', stage: String(reply.ok) });
    if (reply.ok) return 'saved';
    // The code counts whether it is the reply's status or only appears in its message: a status of
    // 500 with "Error 400" is also treated as a wrong password. The error then stands at the
    // field, while other failures open a dialog.
    if (reply.status === WRONG || reply.message.includes(String(WRONG)))
      form.refuse({ password: strings('error_check_password') });
    else DialogAlertHolder.alert(strings('title_alert_request'), reply.message || strings('message_alert_request'));
    return 'failed';
  }
  async function change() {
    const outcome = await form.save(send);
    if (outcome === 'invalid') track('click_button_change_password', false);
    if (outcome !== 'saved') return;
    Toast.show(strings('toast_change_password'));
    // Hands true to whoever opened the screen. It comes last, after the early returns, so a failed
    // change never reports success.
    answerFrom<'ChangePassword'>(navigation, true);
  }
  // Goes back without answerFrom, so the opener gets no word of a change.
  const skip = () => {
    track('click_button_skip');
    RootNavigation.goBack();
  };
  return (
    <KWBContainer>
      <FormBody form={form}>
        <PasswordRow
          form={form}
          field="password"
          next="newPassword"
          autoComplete="current-password"
          title={strings('input_current_password')}
          placeholder={strings('placeholder_current_password')}
          onFocus={() => track('focus_input_password')}
        />
        <NewPassword
          form={form}
          besides={['password']}
          signs={signs}
          password={{
            title: strings('input_new_password'),
            placeholder: strings('placeholder_new_password'),
            onFocus: () => track('focus_input_new_password'),
          }}
          confirmation={{
            title: strings('input_confirm_new_password'),
            placeholder: strings('placeholder_confirm_new_password'),
            returnKeyType: 'go',
            // The keyboard's key on the last field takes the same path as the footer's button,
            // with the same checks and tracking.
            onSubmitEditing: () => void change(),
            onFocus: () => track('focus_input_confirm_new_password'),
          }}
          onToggle={(isShown) => track('click_button_show_hide_password', isShown)}
        />
      </FormBody>
      <ButtonFooter
        secondary={{ title: strings('button_skip'), onPress: skip }}
        primary={{ title: strings('button_change_password'), isSave: true, onPress: () => void change() }}
      />
    </KWBContainer>
  );
}
