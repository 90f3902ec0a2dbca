import initSqlJs from 'sql.js';
import { NativeModules } from 'react-native';
import { BleManager, PermissionsAndroid } from '../natives/bluetooth';
import { useEngine } from '../natives/database';
import { expoModules } from '../natives/expo';
import { TcpSockets } from '../natives/sockets';

Object.assign(NativeModules, { BleManager, PermissionsAndroid, TcpSockets });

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

jest.mock('react-native/Libraries/Network/RCTNetworking', () => ({
  __esModule: true,
  default: jest.requireActual<{ networking: object }>('../natives/requests').networking,
}));

export default async () => useEngine(await initSqlJs());
