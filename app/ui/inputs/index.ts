export { KWBCodeInput } from './KWBCodeInput';
export { KWBInputPicker, type SheetHandle } from './KWBInputPicker';
export { KWBItemInput } from './KWBItemInput';
export { KWBAreaInput, KWBTextInput, type InputHandle, type KWBTextInputProps } from './KWBTextInput';
