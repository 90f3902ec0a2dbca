import { createPrinter } from './printer';
import { virtualPorts } from './virtual';

export { Connection, type BluetoothDevice, type PrinterPage, type PrinterTarget, type Readiness } from './types';

export const printer = createPrinter(virtualPorts);
