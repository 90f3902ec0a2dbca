import { Connection } from '@/platform/printer';
import { JsonUtil } from '@/core/json';
import { keyStore } from '@/core/session';
import type { PrinterDevice } from './devices';

const keepingKeys = {
  [Connection.BLUETOOTH]: '@printer_ble_trigger',
  [Connection.NETWORK]: '@printer_lan_trigger',
} as const;

let timesChosen = 0;

/** What the device's settings say about printers. */
export const printerPreferences = {
  /** The printer chosen in the settings. */
  get printer(): PrinterDevice | undefined {
    const { connection, manufacturer, device } = JsonUtil.recordIn(
      keyStore.get('@printer_device'),
    ) as Partial<PrinterDevice>;
    return connection !== undefined && manufacturer && device ? { connection, manufacturer, device } : undefined;
  },
  choose(printer: PrinterDevice) {
    keyStore.set({ '@printer_device': JSON.stringify(printer) });
    timesChosen += 1;
  },
  /** Grows with each choice: an open screen notices one that was made meanwhile. */
  get timesChosen() {
    return timesChosen;
  },
  /** The network printers as they were typed. */
  get addresses() {
    return keyStore.get('@printer_address') ?? '';
  },
  set addresses(list: string) {
    keyStore.set({ '@printer_address': list });
  },
  /** Whether a printer stays connected when nothing is printed any more. */
  staysConnected: (connection: Connection) => keyStore.get(keepingKeys[connection]) === 'true',
  stayConnected: (connection: Connection, isKept: boolean) =>
    keyStore.set({ [keepingKeys[connection]]: String(isKept) }),
};
