import { Platform } from 'react-native';

/** Java and Swift both answer by a callback whose first value is the error. */
type Answer = (...values: unknown[]) => void;
type Listener = (event: object) => void;

const SERVICE = 'ff00';
const OUTLET = 'ff02';
/** What one packet holds on this connection, without its head. */
const PACKET = Platform.OS === 'ios' ? 182 : 514;
/** No value may be longer. */
const LONGEST = 512;

const fresh = () => ({
  isOn: true,
  isAllowed: true,
  /** How long an iPhone does not know its own state, or waits for the user's answer. */
  hesitation: 60,
  printer: {
    id: Platform.OS === 'ios' ? '6F4C2E1A-0B5D-4C7E-9A3B-1234567890AB' : '00:11:22:AA:BB:CC',
    name: 'HM-A300',
    properties: { Write: 'Write' } as Record<string, string>,
    isInReach: true,
    isLinked: false,
    received: [] as number[],
  },
});

/** What is around the phone. */
export const air = fresh();

let isStarted = false;
let isAwake = false;
let known = new Set<string>();
const listeners = new Map<string, Set<Listener>>();

/** The app has just been started, and nothing is connected. */
export function restart() {
  Object.assign(air, fresh());
  isStarted = false;
  isAwake = false;
  known = new Set();
  listeners.clear();
}

const tell = (event: string, about: object) => listeners.get(event)?.forEach((listener) => listener(about));
const on = (event: string) => (listener: Listener) => {
  const all = listeners.get(event) ?? new Set();
  listeners.set(event, all.add(listener));
  return { remove: () => all.delete(listener) };
};

const keyOf = (id: string) => (Platform.OS === 'ios' ? id.toLowerCase() : id.toUpperCase());
const isPrinter = (id: string) => keyOf(id) === keyOf(air.printer.id);
const about = () => ({ id: keyOf(air.printer.id), name: air.printer.name, rssi: -50, advertising: {} });

/** The printer is out of reach, or was switched off. */
export function loseLink() {
  air.printer.isLinked = false;
  air.printer.isInReach = false;
  tell('onDisconnectPeripheral', { peripheral: keyOf(air.printer.id) });
}

/** Whatever speaks to a device wants the spelling under which the library keeps it. */
const linked =
  (work: (answer: Answer, ...given: unknown[]) => void) =>
  (id: string, ...rest: unknown[]) => {
    const answer = rest.pop() as Answer;
    if (!known.has(id) || !air.printer.isLinked) answer('Peripheral not found or not connected');
    else work(answer, ...rest);
  };

function take(message: unknown, size: unknown, longest: number) {
  if (!Array.isArray(message) || typeof size !== 'number') throw new TypeError('Bytes and the size of a packet');
  for (let start = 0; start < message.length; start += size) {
    // What is too long for a packet is cut off, and nobody is told.
    air.printer.received.push(...(message.slice(start, start + size) as number[]).slice(0, longest));
  }
}

const shared = {
  isStarted: (answer: Answer) => answer(null, isStarted),
  connect(id: string, _options: object, answer: Answer) {
    if (!isPrinter(id) || !isStarted || !air.isOn) return answer(`Could not find peripheral ${id}.`);
    known.add(keyOf(id));
    // The system itself goes on trying.
    if (!air.printer.isInReach) return undefined;
    air.printer.isLinked = true;
    return answer(null);
  },
  disconnect(id: string, _force: boolean, answer: Answer) {
    if (!known.has(id)) return answer(`Could not find peripheral ${id}.`);
    air.printer.isLinked = false;
    return answer();
  },
  retrieveServices: linked((answer) =>
    answer(null, {
      ...about(),
      characteristics: [
        { service: '1800', characteristic: '2a00', properties: { Write: 'Write' } },
        { service: SERVICE, characteristic: OUTLET, properties: air.printer.properties },
      ],
    }),
  ),
  write: linked((answer, service, outlet, message, size) => {
    if (service !== SERVICE || outlet !== OUTLET) return answer('Could not find characteristic');
    if (Number(size) > LONGEST) return answer('Invalid attribute length');
    take(message, size, LONGEST);
    return answer();
  }),
  writeWithoutResponse: linked((answer, _service, _outlet, message, size) => {
    take(message, size, PACKET);
    answer();
  }),
  onDiscoverPeripheral: on('onDiscoverPeripheral'),
  onStopScan: on('onStopScan'),
  onDidUpdateState: on('onDidUpdateState'),
  onDisconnectPeripheral: on('onDisconnectPeripheral'),
};

/** Follows ios/SwiftBleManager.swift of react-native-ble-manager. */
const iPhone = {
  ...shared,
  start(_options: object, answer: Answer) {
    isStarted = true;
    setTimeout(() => {
      isAwake = true;
      tell('onDidUpdateState', { state: iPhone.state() });
    }, air.hesitation);
    answer();
  },
  state() {
    if (!isAwake) return 'unknown';
    if (!air.isAllowed) return 'unauthorized';
    return air.isOn ? 'on' : 'off';
  },
  checkState(answer: Answer) {
    tell('onDidUpdateState', { state: iPhone.state() });
    answer(iPhone.state());
  },
  enableBluetooth: (answer: Answer) => answer('Not supported'),
  scan(_options: object, answer: Answer) {
    answer();
    setTimeout(() => {
      // The name comes with a second packet.
      const heard = air.isOn && air.printer.isInReach ? [{ ...about(), name: undefined }, about()] : [];
      for (const device of heard) tell('onDiscoverPeripheral', device);
      tell('onStopScan', { status: 10 });
    }, 10);
  },
  getMaximumWriteValueLengthForWithResponse: linked((answer) => answer(null, LONGEST)),
  getMaximumWriteValueLengthForWithoutResponse: linked((answer) => answer(null, PACKET)),
};

/** Follows android/…/BleManager.java and Peripheral.java of react-native-ble-manager. */
const android = {
  ...shared,
  start(_options: object, answer: Answer) {
    isStarted = true;
    answer();
  },
  checkState(answer: Answer) {
    const state = air.isOn ? 'on' : 'off';
    tell('onDidUpdateState', { state });
    answer(state);
  },
  enableBluetooth: (answer: Answer) => (air.isOn ? answer() : answer('User refused to enable')),
  getBondedPeripherals: (answer: Answer) => answer(null, [about()]),
  // Since version 14 the system itself asks for the largest, whatever the app wants.
  requestMTU: linked((answer) => answer(null, 517)),
};

export const BleManager = Platform.OS === 'ios' ? iPhone : android;

/** Follows PermissionsModule.kt of react-native. */
export const PermissionsAndroid = {
  requestPermission: async (name: string) =>
    air.isAllowed || !name.includes('BLUETOOTH') ? 'granted' : 'never_ask_again',
};
