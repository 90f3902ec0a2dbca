export { KWBCodeInput } from './KWBCodeInput';
export { KWBInputPicker } from './KWBInputPicker';
export { KWBItemInput, type KWBItemInputProps } from './KWBItemInput';
export { KWBSearchBar, KWBSearchBox } from './KWBSearch';
export { ReadText } from './ReadText';
export { Slider } from './Slider';
export { KWBSpaceInput } from './KWBSpaceInput';
export { KWBAreaInput, KWBTextInput, type KWBTextInputProps } from './KWBTextInput';
export type { InputHandle } from './useFocus';
