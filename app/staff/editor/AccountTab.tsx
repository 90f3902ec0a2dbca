import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { ValidateUtil } from '@/core/text';
import { strings } from '@/core/texts';
import { KWBText, KWBView } from '@/ui';
import { NewPassword, RuleLine } from '@/ui/form';
import { choices, roleChoices } from './choices';
import { writer } from './openEditor';
import { Chosen, ScopeRow, StateSwitch, track, Typed, type EditorProps } from './rows';

const { validateFirstCharacterUsername, validateRequireUsername } = ValidateUtil;

const signs = [
  ['text_password_rule_4', 'text_password_rule_5'],
  ['text_password_rule_6', 'text_password_rule_7'],
] as const;

const NameRules = observer(function NameRules({ editor }: EditorProps) {
  const { username } = editor.form.values;
  return (
    <View style={styles.rules}>
      <RuleLine text="text_username_rule_0" isMet={validateFirstCharacterUsername(username)} />
      <RuleLine text="text_username_rule_1" isMet={validateRequireUsername(username)} />
    </View>
  );
});

/** All accounts of a company end alike, so that end is not typed. */
const endOf = ({ person }: EditorProps['editor']) => {
  const [, ...end] = person?.account.username.split('.') ?? [];
  return `.${end.join('.') || writer().suffix}`;
};

const Passwords = ({ editor, isLocked }: EditorProps) => (
  <NewPassword
    form={editor.form}
    isLocked={isLocked}
    password={{
      isRequired: true,
      title: strings('input_password'),
      placeholder: strings('placeholder_employee_password'),
      onFocus: () => track('focus_input_password'),
    }}
    confirmation={{
      isRequired: true,
      title: strings('input_confirm_new_password2'),
      placeholder: strings('placeholder_confirm_new_password2'),
      onFocus: () => track('focus_input_confirm_new_password'),
    }}
    signs={signs}
    onToggle={(isShown) => track('click_button_show_hide_password', isShown)}
  />
);

/** What somebody signs in with, and what they may do then. */
export const AccountTab = observer(function AccountTab({ editor, isLocked }: EditorProps) {
  const { form, mode, isHolder } = editor;
  const isOff = isLocked || !form.values.isActive;
  const common = { editor, isLocked: isOff };
  return (
    <>
      <StateSwitch
        editor={editor}
        isLocked={isLocked}
        field="isActive"
        name={mode === 'add' ? 'field_able_username' : 'field_lock_account'}
        on="text_active"
        off="text_shut_down"
      />
      <Typed
        editor={editor}
        isLocked={isOff || isHolder}
        isRequired
        field="username"
        name="account_name"
        next="newPassword"
        title={strings('input_account')}
        placeholder={strings('placeholder_account')}
        autoCapitalize="none"
        autoCorrect={false}
        maxLength={64}
        renderPredicate={
          <KWBView define="tag" style={styles.end}>
            <KWBText as="text">{endOf(editor)}</KWBText>
          </KWBView>
        }
      />
      {mode !== 'view' && <NameRules {...common} />}
      {mode !== 'view' && !isHolder && <Passwords {...common} />}
      <Chosen
        {...common}
        isRequired
        field="roles"
        name="roles"
        list={roleChoices(form.values.roles)}
        title={strings('input_role')}
        placeholder={strings('placeholder_role')}
      />
      <ScopeRow {...common} />
      <Chosen
        {...common}
        field="route"
        name="defaultRoute"
        list={choices.route}
        title={strings('input_default_route')}
        placeholder={strings('placeholder_default_route')}
      />
    </>
  );
});

const styles = StyleSheet.create({
  end: { marginLeft: 8, paddingVertical: 6, paddingHorizontal: 10, borderRadius: 4 },
  rules: { gap: 10 },
});
