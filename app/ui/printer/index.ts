export { KWBPrinter } from './KWBPrinter';
export { choosePaper, chosenPaper, papers, type Paper } from './papers';
export { printerPreferences } from './preferences';
export { useBurst } from './useBurst';
export type { PrintOutcome } from './useChooser';
export type { PrinterManufacturer } from './manufacturers';
export { targetOf, type Device, type PrinterDevice } from './devices';
