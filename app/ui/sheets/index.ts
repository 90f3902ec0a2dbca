export { DoneButton } from './DoneButton';
export { longestSheet, sheetHeight } from './height';
export { KWBAction } from './KWBAction';
export { KWBActionSheet, Separator, type ActionRow, type ActionSheetHandle } from './KWBActionSheet';
export { KWBBottomSheet } from './KWBBottomSheet';
export { Sheet } from './Sheet';
export { useSheet, type SheetHandle, type SheetOptions, type SheetState } from './useSheet';
