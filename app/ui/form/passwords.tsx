import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ValidateUtil } from '@/core/text';
import { strings, type TextKey } from '@/core/texts';
import { KWBIcon, KWBText } from '../basics';
import { KWBAction } from '../sheets';
import { useColors } from '../theme';
import type { TextFieldProps } from './fields';
import type { Form } from './form';
import { useFormFrame } from './frame';
import { TextRow, type Bound, type Look, type Texts } from './rows';

/**
 * A password of the form, masked until the form shows them. Browsers put the user's own password into a field that is
 * not marked as new.
 */
export const PasswordRow = observer(function PasswordRow(props: Bound<Texts, string> & Look<TextFieldProps>) {
  return (
    <TextRow
      autoComplete="new-password"
      autoCapitalize="none"
      autoCorrect={false}
      maxLength={64}
      secureTextEntry={!useFormFrame().isRevealing}
      {...props}
    />
  );
}) as <Values>(props: Bound<Values, string> & Look<TextFieldProps>) => ReactNode;

interface ShowPasswordsProps<Values> {
  form: Form<Values>;
  /** There is something to show once one of them holds text. */
  fields: readonly (keyof Values & string)[];
  onToggle?: (isShown: boolean) => void;
}

/** Shows all passwords of the form in clear, or masks them again. */
export const ShowPasswords = observer(function ShowPasswords({ form, fields, onToggle }: ShowPasswordsProps<Texts>) {
  const frame = useFormFrame();
  if (fields.every((field) => !form.values[field])) return null;
  return (
    <KWBAction
      style={styles.show}
      title={strings(frame.isRevealing ? 'action_hide_password' : 'action_show_password')}
      onPress={() => {
        frame.setRevealing(!frame.isRevealing);
        onToggle?.(frame.isRevealing);
      }}
    />
  );
}) as <Values>(props: ShowPasswordsProps<Values>) => ReactNode;

/** A rule for what is being typed, and whether it holds by now. */
export function RuleLine({ text, isMet }: { text: TextKey; isMet: boolean }) {
  const { link, hide } = useColors();
  return (
    <View accessible role="checkbox" aria-checked={isMet} aria-disabled style={styles.rule}>
      <KWBIcon name="checkmark-circle" size={20} color={isMet ? link : hide} />
      <KWBText as={isMet ? 'heading' : 'subtext'} style={styles.text}>
        {strings(text)}
      </KWBText>
    </View>
  );
}

const { validateLengthNewPassword, validateUppercaseNewPassword, validateLowercaseNewPassword } = ValidateUtil;
const { validateDigitNewPassword, validateNewPassword, validateConfirmNewPassword, matchNewPassword } = ValidateUtil;

/** What a password has to hold, short and in full. */
const signs = {
  text_password_rule_0: validateLengthNewPassword,
  text_password_rule_1: validateUppercaseNewPassword,
  text_password_rule_2: validateDigitNewPassword,
  text_password_rule_3: validateLowercaseNewPassword,
  text_password_rule_4: validateLengthNewPassword,
  text_password_rule_5: validateUppercaseNewPassword,
  text_password_rule_6: validateLowercaseNewPassword,
  text_password_rule_7: validateDigitNewPassword,
} satisfies { [Text in TextKey]?: (password: string) => boolean };

type Sign = keyof typeof signs;

export interface NewPasswordValues {
  newPassword: string;
  confirmPassword: string;
}

/** What is wrong with a new password; for the `rules` of the form. */
export const newPasswordRules = {
  newPassword({ newPassword }: NewPasswordValues) {
    if (newPassword.trim() === '') return strings('error_empty_new_password');
    return validateNewPassword(newPassword) ? undefined : strings('error_valid_new_password');
  },
  confirmPassword({ newPassword, confirmPassword }: NewPasswordValues) {
    if (confirmPassword.trim() === '') return strings('error_empty_confirm_new_password');
    if (!validateConfirmNewPassword(confirmPassword)) return strings('error_valid_confirm_new_password');
    const isSame = matchNewPassword(newPassword, confirmPassword);
    return isSame ? undefined : strings('error_valid_match_confirm_new_password');
  },
};

interface NewPasswordProps<Values> {
  form: Form<Values>;
  /** How the two fields look. */
  password: Look<TextFieldProps>;
  confirmation: Look<TextFieldProps>;
  /** Columns of rules, each from top to bottom. */
  signs: readonly (readonly Sign[])[];
  /** Other passwords above, which are shown and masked together with these. */
  besides?: readonly (keyof Values & string)[];
  isLocked?: boolean;
  onToggle?: (isShown: boolean) => void;
}

/** A new password, typed twice, with its rules marked while it is typed. */
export const NewPassword = observer(function NewPassword(props: NewPasswordProps<Texts & NewPasswordValues>) {
  const { form, password, confirmation, signs: columns, besides = [], isLocked, onToggle } = props;
  return (
    <>
      <PasswordRow form={form} field="newPassword" next="confirmPassword" isLocked={isLocked} {...password} />
      <PasswordRow form={form} field="confirmPassword" isLocked={isLocked} {...confirmation} />
      <ShowPasswords form={form} fields={[...besides, 'newPassword', 'confirmPassword']} onToggle={onToggle} />
      <View style={styles.columns}>
        {columns.map((column) => (
          <View key={column[0]} style={styles.column}>
            {column.map((sign) => (
              <RuleLine key={sign} text={sign} isMet={signs[sign](form.values.newPassword)} />
            ))}
          </View>
        ))}
      </View>
    </>
  );
}) as <Values extends NewPasswordValues>(props: NewPasswordProps<Values>) => ReactNode;

const styles = StyleSheet.create({
  show: { alignSelf: 'flex-end' },
  // Where the rules have no room beside each other, all of them stand in one column.
  columns: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  column: { flexGrow: 1, gap: 10 },
  rule: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  text: { flexShrink: 1 },
});
