export { PaperChoice } from './PaperChoice';
export { PrintFooter } from './PrintFooter';
export { usePrinting } from './usePrinting';
