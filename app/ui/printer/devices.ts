import type { BluetoothDevice, Connection, PrinterTarget } from '@/platform/printer';
import type { PrinterManufacturer } from './manufacturers';

/** A printer on the network, as the user has typed it. */
export interface NetworkPrinter {
  name: string;
  address: string;
  pattern: string;
}

export type Device = BluetoothDevice | NetworkPrinter;

/** A chosen printer, as it is stored. */
export interface PrinterDevice {
  connection: Connection;
  manufacturer: PrinterManufacturer;
  device: Device;
}

/** Printers are separated by "~", the fields of each by "|". */
export const networkPrinters = (list: string): NetworkPrinter[] =>
  list
    .split('~')
    .filter(Boolean)
    .map((entry) => {
      const [name = '', address = '', pattern = ''] = entry.split('|');
      return { name, address, pattern };
    });

export const addressOf = (device: Device) => String('address' in device ? device.address : device.id);

export const targetOf = ({ connection, manufacturer, device }: PrinterDevice): PrinterTarget => ({
  connection,
  brand: manufacturer.text,
  address: addressOf(device),
  name: device.name ?? '',
});

/** A device that is connected may be found as well. */
export const onceEach = (found: readonly BluetoothDevice[]): BluetoothDevice[] =>
  found.filter(({ id }, place) => found.findIndex((other) => other.id === id) === place);

/** The devices that may be printers of the maker; one without a name never is. */
export function printersOf<Found extends Device>(found: readonly Found[], { pattern }: PrinterManufacturer): Found[] {
  const known = new RegExp(pattern);
  return found.filter(({ name }) => typeof name === 'string' && known.test(name));
}
