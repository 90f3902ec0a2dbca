export { KWBCodeInput } from './KWBCodeInput';
export { KWBInputPicker } from './KWBInputPicker';
export { KWBItemInput } from './KWBItemInput';
export { KWBAreaInput, KWBTextInput, type InputHandle, type KWBTextInputProps } from './KWBTextInput';
