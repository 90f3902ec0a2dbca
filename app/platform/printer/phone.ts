import { PermissionsAndroid, Platform, type Permission } from 'react-native';
import { location } from '../location';
import { withinTime } from '../withinTime';
import { loadManager, openLowEnergy, type Manager } from './lowEnergy';
import { openNetwork } from './network';
import { openSerial } from './serial';
import { Connection, type BluetoothDevice, type Ports, type Readiness } from './types';

const { PERMISSIONS, RESULTS } = PermissionsAndroid;

/** Since this version Android asks for Bluetooth by itself. */
const ASKS_FOR_BLUETOOTH = 31;
const SCAN_SECONDS = 2;

const bluetoothPermissions: readonly Permission[] =
  Platform.OS === 'android' && Platform.Version >= ASKS_FOR_BLUETOOTH
    ? [PERMISSIONS.BLUETOOTH_SCAN, PERMISSIONS.BLUETOOTH_ADVERTISE, PERMISSIONS.BLUETOOTH_CONNECT]
    : [];

async function askForBluetooth(): Promise<Readiness> {
  const answers: string[] = [];
  // The system shows one question at a time.
  for (const permission of bluetoothPermissions) answers.push(await PermissionsAndroid.request(permission));
  if (answers.every((answer) => answer === RESULTS.GRANTED)) return 'ready';
  return answers.includes(RESULTS.NEVER_ASK_AGAIN) ? 'blocked' : 'denied';
}

/** The system's own question may be open, and takes its time to be read and answered. */
const UNTIL_ANSWERED = 30_000;

/** What says nothing yet: an iPhone just wakes its Bluetooth, or waits for the user's answer. */
const undecided: ReadonlySet<string> = new Set(['unknown', 'resetting', 'turning_on']);

const obstacles: Partial<Record<string, Readiness>> = { off: 'off', unauthorized: 'blocked' };

/** The first state that says something. */
const stateOf = (manager: Manager) =>
  new Promise<string>((resolve) => {
    const listening = manager.onDidUpdateState(({ state }) => {
      if (undecided.has(state)) return;
      listening.remove();
      resolve(state);
    });
    // Asking makes the library tell, too.
    void manager.checkState();
  });

/** Started once: another start would drop the printer that is connected. */
async function wake(): Promise<Readiness> {
  const manager = await loadManager();
  if (Platform.OS === 'android') await manager.enableBluetooth();
  if (!(await manager.isStarted())) await manager.start({ showAlert: true });
  return obstacles[await stateOf(manager)] ?? 'ready';
}

const startBluetooth = async () => (await withinTime(wake(), UNTIL_ANSWERED)) ?? 'off';

/** Android may connect to devices that it is paired with; iPhones look around for a moment. */
async function findDevices(onFound: (devices: readonly BluetoothDevice[]) => void) {
  const manager = await loadManager();
  if (Platform.OS === 'android') {
    onFound((await manager.getBondedPeripherals()).map((device) => ({ ...device })));
    return;
  }
  const found = new Map<string, BluetoothDevice>();
  const discovery = manager.onDiscoverPeripheral((device) => {
    const id = device.id.toUpperCase();
    // Each is told of again and again, and often has no name at first.
    found.set(id, { ...device, id });
    onFound([...found.values()]);
  });
  try {
    await new Promise<void>((resolve, reject) => {
      const end = manager.onStopScan(() => {
        end.remove();
        resolve();
      });
      manager.scan({ serviceUUIDs: [], seconds: SCAN_SECONDS, allowDuplicates: true }).catch((error: unknown) => {
        end.remove();
        reject(error as Error);
      });
    });
  } finally {
    discovery.remove();
  }
}

export const phonePorts: Ports = {
  async prepare() {
    const permission = await location.ask();
    if (permission !== 'granted') return permission;
    const bluetooth = await askForBluetooth();
    return bluetooth === 'ready' ? startBluetooth() : bluetooth;
  },
  findDevices,
  open: {
    [Connection.BLUETOOTH]: async (id, onLost) => (await openSerial(id, onLost)) ?? openLowEnergy(id, onLost),
    [Connection.NETWORK]: openNetwork,
  },
};
