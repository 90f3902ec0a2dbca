export { ScanPage } from './ScanPage';
export type { ScanResult } from './useScanner';
