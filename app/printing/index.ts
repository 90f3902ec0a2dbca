export { PrinterSettings } from './settings/PrinterSettings';
