import { createPrinter } from './printer';
import { phonePorts } from './phone';

export { Connection, type BluetoothDevice, type PrinterPage, type PrinterTarget, type Readiness } from './types';

export const printer = createPrinter(phonePorts);
