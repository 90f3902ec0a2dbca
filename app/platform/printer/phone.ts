import { PermissionsAndroid, Platform, type Permission } from 'react-native';
import { location } from '../location';
import { loadManager, openLowEnergy } from './lowEnergy';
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

/** What iPhones tell only after the start. */
const obstacles: Partial<Record<string, Readiness>> = { off: 'off', unauthorized: 'blocked' };

/** Started once: another start would drop the printer that is connected. */
async function startBluetooth(): Promise<Readiness> {
  try {
    const manager = await loadManager();
    if (Platform.OS === 'android') await manager.enableBluetooth();
    if (!(await manager.isStarted())) await manager.start({ showAlert: true });
    return obstacles[await manager.checkState()] ?? 'ready';
  } catch {
    return 'off';
  }
}

/** Android may connect to devices that it is paired with; iPhones look around for a moment. */
async function findDevices(onFound: (devices: readonly BluetoothDevice[]) => void) {
  const manager = await loadManager();
  if (Platform.OS === 'android') {
    onFound((await manager.getBondedPeripherals()).map((device) => ({ ...device })));
    return;
  }
  const found: BluetoothDevice[] = [];
  const discovery = manager.onDiscoverPeripheral((device) => {
    found.push({ ...device, id: device.id.toUpperCase() });
    onFound([...found]);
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
