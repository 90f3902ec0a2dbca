export { DateRow } from './DateRow';
export {
  chevron,
  ChoiceField,
  MoneyField,
  SwitchField,
  TextField,
  type ChoiceFieldProps,
  type TextFieldProps,
} from './fields';
export { createForm, useForm, type Errors, type Form, type FormOptions } from './form';
export { FormBody } from './FormBody';
export { createFormFrame, useFormFrame, type FormFrame } from './frame';
export { ListSheet, type ChoiceList, type ListHandle } from './ListSheet';
export {
  newPasswordRules,
  NewPassword,
  PasswordRow,
  RuleLine,
  ShowPasswords,
  type NewPasswordValues,
} from './passwords';
export { ChoiceRow, MoneyRow, SwitchRow, TextRow } from './rows';
export { createSending, type Outcome } from './sending';
export { SettingRow } from './SettingRow';
export { Toggle } from './Toggle';
export { useHints } from './useHints';
export { useLeaving } from './useLeaving';
export { useUnsaved } from './useUnsaved';
