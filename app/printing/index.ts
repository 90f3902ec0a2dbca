export { PrinterSettings } from './settings/PrinterSettings';
export { Printout } from './paper/Printout';
