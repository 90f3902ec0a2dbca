import { useRef, useState } from 'react';
import { Platform } from 'react-native';
import { Connection, printer, type BluetoothDevice, type Readiness } from '@/platform/printer';
import { DropdownAlertHolder, Toast } from '@/core/dialogs';
import { KWBCache, KWBNative } from '@/core/runtime';
import { alertText, strings, type TextKey } from '@/core/texts';
import { KWBControl } from '@/data/control';
import { networkPrinters, onceEach, printersOf, targetOf, type Device, type PrinterDevice } from './devices';
import { manufacturersFor, offered, type PrinterManufacturer } from './manufacturers';
import { printerPreferences } from './preferences';

/** What came of a page: the text that says so, and whether all went well. */
export interface PrintOutcome {
  text: TextKey;
  isDone: boolean;
}

export interface ChooserEvents {
  /** A printer is connected. Resolves when printing has ended. */
  onPrinted?: (
    connection: Connection,
    manufacturer: PrinterManufacturer,
    device: Device,
  ) => Promise<PrintOutcome | undefined> | void;
  /** The printer was let go. */
  onCanceled?: (manufacturer: PrinterManufacturer) => void;
}

interface Choosing {
  step: 'manufacturers' | 'devices';
  connection: Connection;
  manufacturer?: PrinterManufacturer;
  device?: Device;
  /** Nothing until the first answer has come. */
  readiness?: Readiness;
  found: readonly Device[];
  isSearching: boolean;
  isSending: boolean;
  outcome?: PrintOutcome;
}

const isIOS = Platform.OS === 'ios';

const features = () => {
  const { featurePrintReceiptViaLan, featurePrintLabelViaLan } = KWBCache.appConfigFeature;
  return {
    receipts: KWBControl.isABTesting(featurePrintReceiptViaLan),
    labels: KWBControl.isABTesting(featurePrintLabelViaLan),
  };
};

const failed = (text: TextKey): PrintOutcome => ({ text, isDone: false });

/** iPhones do not find the device that they are connected to. */
function withConnected(found: readonly BluetoothDevice[]): readonly BluetoothDevice[] {
  const target = printer.connected();
  if (!isIOS || target?.connection !== Connection.BLUETOOTH) return found;
  return [{ id: target.address, name: target.name }, ...found];
}

/** The way to a connected printer: its maker, the device, the connection. */
export function useChooser({ onPrinted, onCanceled }: ChooserEvents) {
  const [manufacturers] = useState(() => manufacturersFor(features()));
  const [choosing, setChoosing] = useState<Choosing>({
    step: 'manufacturers',
    connection: Connection.BLUETOOTH,
    found: [],
    isSearching: false,
    isSending: false,
  });
  const now = useRef(choosing);
  /** Counts what the user began: an answer to something earlier changes nothing any more. */
  const step = useRef(0);
  const timesChosen = useRef<number>(undefined);

  function change(fields: Partial<Choosing>) {
    now.current = { ...now.current, ...fields };
    setChoosing(now.current);
  }
  const begin = () => {
    step.current += 1;
    const own = step.current;
    return () => own === step.current;
  };

  /** Only a Bluetooth printer is taken over from the settings, and only where it was chosen since the last opening. */
  function takeOver() {
    if (timesChosen.current === printerPreferences.timesChosen) return;
    timesChosen.current = printerPreferences.timesChosen;
    const { printer: chosen } = printerPreferences;
    if (chosen?.connection === Connection.BLUETOOTH) change(chosen);
  }

  async function open() {
    const isCurrent = begin();
    takeOver();
    change({ step: 'manufacturers', outcome: undefined });
    const readiness = await printer.prepare();
    if (!isCurrent()) return;
    change({ readiness });
    if (readiness === 'blocked') {
      const [title, message] = [...alertText('block_permission')];
      DropdownAlertHolder.alertWithType('warn', title, message);
    }
    const { connection, manufacturer, device } = now.current;
    if (readiness === 'ready' && connection === Connection.BLUETOOTH && manufacturer && device) {
      change({ step: 'devices', found: [device] });
      await connect({ connection, manufacturer, device });
    }
  }

  async function connect(chosen: PrinterDevice) {
    const isCurrent = begin();
    change({ device: chosen.device, outcome: undefined });
    KWBNative.showLoading();
    const isConnected = await printer.connect(targetOf(chosen)).finally(KWBNative.hideLoading);
    if (!isCurrent()) return;
    if (!isConnected) return change({ outcome: failed('error_connect_printer') });
    const printing = onPrinted?.(chosen.connection, chosen.manufacturer, chosen.device);
    if (!printing) return;
    change({ isSending: true });
    const outcome = await printing;
    change({ isSending: false, ...(isCurrent() && { outcome }) });
    // Nobody looks at the sheet any more, but the ticket is missing all the same.
    if (!isCurrent() && outcome?.isDone === false) Toast.show(strings(outcome.text));
  }

  async function search(manufacturer: PrinterManufacturer) {
    const isCurrent = begin();
    const { connection } = now.current;
    change({ step: 'devices', manufacturer, device: undefined, outcome: undefined, found: [], isSearching: true });
    if (connection === Connection.NETWORK) {
      change({ found: networkPrinters(printerPreferences.addresses), isSearching: false });
      return;
    }
    const show = (found: readonly BluetoothDevice[]) => {
      if (isCurrent()) change({ found: onceEach(withConnected(found)) });
    };
    show([]);
    await printer.findDevices(show).catch(() => undefined);
    if (!isCurrent()) return;
    change({ isSearching: false });
    if (isIOS && now.current.found.length === 0) {
      await goBack();
      change({ outcome: failed('error_no_bluetooth_printer') });
    }
  }

  /** Lets the printer go, unless the user wants it kept. */
  async function release() {
    begin();
    const { connection, manufacturer, device } = now.current;
    if (printerPreferences.staysConnected(connection) || !manufacturer || !device) return;
    await printer.disconnect();
    onCanceled?.(manufacturer);
  }

  async function goBack() {
    change({ step: 'manufacturers', found: [], outcome: undefined });
    await release();
  }

  const { connection, manufacturer, found } = choosing;
  return {
    ...choosing,
    manufacturers: offered(manufacturers, connection, isIOS ? 'ios' : 'android'),
    devices: manufacturer ? printersOf(found, manufacturer) : [],
    open,
    search,
    release,
    goBack,
    /** What is still under way for the sheet is not wanted any more; the printer stays connected. */
    leave: () => void begin(),
    choose: (device: Device) => manufacturer && connect({ connection, manufacturer, device }),
    setConnection: (chosen: Connection) => change({ connection: chosen, outcome: undefined }),
  };
}
