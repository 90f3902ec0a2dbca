/*
 * Checks the rules of a new password by calling them directly, then mounts the fields in a form to
 * see the rule marks, the masking and the show action follow what is typed.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { strings, type TextKey } from '@/core/texts';
import { renderLayers } from '../overlay/renderLayers';
import { createForm, FormBody, NewPassword, newPasswordRules } from '.';

// Each row holds the two typed texts and the keys of the errors expected for them. A confirmation
// is judged by itself before it is compared: "Matkha1" fails its own rule, while "Matkhau1"
// against "matkhau1" passes it and is then refused as different.
test.each<[string, string, string, TextKey | undefined, TextKey | undefined]>([
  ['nothing typed', '', ' ', 'error_empty_new_password', 'error_empty_confirm_new_password'],
  [
    'no upper-case letter',
    'matkhau1',
    'Matkhau1',
    'error_valid_new_password',
    'error_valid_match_confirm_new_password',
  ],
  [
    'seven characters between blanks',
    ' Matkha1 ',
    'Matkha1',
    'error_valid_new_password',
    'error_valid_confirm_new_password',
  ],
  ['another confirmation', 'Matkhau1', 'Matkhau2', undefined, 'error_valid_match_confirm_new_password'],
  ['a blank behind one of them', 'Matkhau1', 'Matkhau1 ', undefined, undefined],
])('%s', (_case, newPassword, confirmPassword, ...expected) => {
  const typed = { newPassword, confirmPassword };
  const found = [newPasswordRules.newPassword(typed), newPasswordRules.confirmPassword(typed)];
  expect(found).toEqual(expected.map((key) => key && strings(key)));
});

test('rules are marked while the password is typed, which shows in clear on demand alone', () => {
  const form = createForm({ values: { newPassword: '', confirmPassword: '' } });
  const onToggle = jest.fn();
  renderLayers(
    <FormBody form={form}>
      <NewPassword
        form={form}
        password={{ title: 'new' }}
        confirmation={{ title: 'again' }}
        signs={[['text_password_rule_4', 'text_password_rule_5'], ['text_password_rule_7']]}
        onToggle={onToggle}
      />
    </FormBody>,
  );
  const met = () => screen.getAllByRole('checkbox').map((line) => line.props['aria-checked'] as boolean);
  const field = () => screen.getByLabelText('new');
  // With both fields empty there is nothing to show, so the action is absent.
  expect([met(), screen.queryByText(strings('action_show_password'))]).toEqual([[false, false, false], null]);
  fireEvent.changeText(field(), 'Matkhau');
  // "Matkhau" has seven characters, an upper-case letter and no digit, so only the middle mark is
  // set.
  expect([met(), field().props.secureTextEntry]).toEqual([[false, true, false], true]);
  fireEvent.press(screen.getByText(strings('action_show_password')));
  expect([field().props.secureTextEntry, onToggle.mock.calls]).toEqual([false, [[true]]]);
});
