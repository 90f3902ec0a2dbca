import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { DialogAlertHolder, Toast } from '@/core/dialogs';
import { strings } from '@/core/texts';
import { EventTracker, trackerOf } from '@/core/tracking';
import { setPassword } from '@/data/staff';
import { KWBButton, KWBContainer, KWBView } from '@/ui';
import { FormBody, NewPassword, newPasswordRules, useForm } from '@/ui/form';
import { goBackFrom, useScreen, type ScreenProps } from '@/ui/screen';
import { appStyles, metrics } from '@/ui/theme';

const track = trackerOf('screen_change_employee_password');

const signs = [
  ['text_password_rule_4', 'text_password_rule_5', 'text_password_rule_6', 'text_password_rule_7'],
] as const;

/** Gives somebody's account a new password, without the old one. */
export default observer(function EmployeeChangePassword({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<'EmployeeChangePassword'>({ navigation, route });
  const form = useForm(() => ({ values: { newPassword: '', confirmPassword: '' }, rules: newPasswordRules }));

  async function save() {
    const { id = '', username = '' } = defaultParam;
    const outcome = await form.save(async ({ newPassword }) => {
      track('click_button_change_password', true);
      const reply = await setPassword({ id, username, newPassword });
      EventTracker.logEvent('account', { action: 'set_again_password', stage: String(reply.ok) });
      if (reply.ok) return 'saved';
      // Without an answer too: sent again it does no harm.
      DialogAlertHolder.alert(strings('title_alert_request'), reply.message || strings('message_alert_request'));
      return 'failed';
    });
    if (outcome === 'invalid') track('click_button_change_password', false);
    if (outcome !== 'saved') return;
    Toast.show(strings('toast_set_again_password'));
    goBackFrom(navigation);
  }

  return (
    <KWBContainer keyboardVerticalOffset={metrics.keyboardVerticalOffset}>
      <FormBody form={form}>
        <NewPassword
          form={form}
          password={{
            isRequired: true,
            title: strings('input_new_password'),
            placeholder: strings('input_new_password'),
            onFocus: () => track('focus_input_new_password'),
          }}
          confirmation={{
            isRequired: true,
            title: strings('input_confirm_new_password1'),
            placeholder: strings('placeholder_confirm_new_password1'),
            returnKeyType: 'go',
            onFocus: () => track('focus_input_confirm_new_password'),
            onSubmitEditing: () => void save(),
          }}
          signs={signs}
          onToggle={(isShown) => track('click_button_show_hide_password', isShown)}
        />
      </FormBody>
      <KWBView define="footer" style={[appStyles.footer, styles.footer]}>
        <KWBButton
          title={strings('button_set_again_password')}
          isSave
          containerStyle={styles.button}
          loading={form.isSending}
          onPress={() => void save()}
        />
      </KWBView>
    </KWBContainer>
  );
});

const styles = StyleSheet.create({ footer: { justifyContent: 'center' }, button: { width: '66%' } });
