export { PrintFooter } from './PrintFooter';
export { usePrinting } from './usePrinting';
