import { NativeModules } from 'react-native';
import { BleManager, PermissionsAndroid } from '../natives/bluetooth';
import { expoModules } from '../natives/expo';
import { ImageLoader, RNViewShot, shown } from '../natives/pictures';
import { RNCNetInfo } from '../natives/requests';
import { TcpSockets } from '../natives/sockets';

// The preset lets nobody put another one in the place of some of its own.
for (const [name, value] of Object.entries({
  BleManager,
  ImageLoader,
  PermissionsAndroid,
  RNCNetInfo,
  // react-native-webview
  RNCWebViewModule: {},
  RNViewShot,
  TcpSockets,
})) {
  Object.defineProperty(NativeModules, name, { value });
}

type Measured = (x: number, y: number, width: number, height: number) => void;
const { measure } = jest.requireActual<{ default: { measure: jest.Mock } }>(
  '@react-native/jest-preset/jest/MockNativeMethods',
).default;
measure.mockImplementation((tell: Measured) => tell(0, 0, shown.width, shown.height));

/** Newer versions ask for more. */
const constants = NativeModules.PlatformConstants as { getConstants(): object };
const known = constants.getConstants();
constants.getConstants = () => ({ ...known, Version: 34 });

/** A module without a stand-in is missing, as in a build that leaves it out. */
const core = jest.requireMock<Record<string, unknown>>('expo-modules-core');
const optional = (name: string) => expoModules[name] ?? null;
core.requireOptionalNativeModule = optional;
core.requireNativeModule = (name: string) => {
  const found = optional(name);
  if (!found) throw new Error(`Cannot find native module '${name}'`);
  return found;
};

/** The key-value store has a stand-in of its own, and asks for no more than this. */
jest.mock('react-native-nitro-modules', () => ({ NitroModules: { createHybridObject: () => ({}) } }));

/** No tools look on. */
jest.mock('expo/devtools', () => ({ getDevToolsPluginClientAsync: () => new Promise(() => undefined) }));

/** Without a screen no view has a number; the one picture that can be taken is that of a receipt. */
jest.mock('react-native/Libraries/ReactNative/RendererProxy', () => ({
  ...jest.requireActual<object>('@react-native/jest-preset/jest/mocks/RendererProxy'),
  findNodeHandle: (view: unknown) => (view ? 1 : null),
}));

/** Nobody measures the edges of the screen. */
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

jest.mock('react-native/Libraries/Network/RCTNetworking', () => ({
  __esModule: true,
  default: jest.requireActual<{ networking: object }>('../natives/requests').networking,
}));

/** What React Native puts there when it starts; the fetch of phones asks a native module for what Node does by itself. */
Object.assign(globalThis, {
  fetch: (globalThis as { originalfetch?: typeof fetch }).originalfetch,
  XMLHttpRequest: jest.requireActual<{ default: object }>('react-native/Libraries/Network/XMLHttpRequest').default,
  WebSocket: jest.requireActual<object>('ws'),
});
