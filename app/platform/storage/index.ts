import { getRandomBytes } from 'expo-crypto';
import { AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY, getItem, setItem } from 'expo-secure-store';
import { Platform } from 'react-native';
import { createMMKV, deleteMMKV, type MMKV } from 'react-native-mmkv';
import { storeOver } from './store';
import type { KeyValueStore } from './types';

export type { KeyValueStore } from './types';

const SECRET_STORE = 'secrets';
const KEY_NAME = 'secrets.key';

function storeIn(open: () => MMKV): KeyValueStore {
  let opened: MMKV | undefined;
  const mmkv = () => (opened ??= open());
  return storeOver({
    get: (key) => mmkv().getString(key),
    set: (key, value) => mmkv().set(key, value),
    remove: (key) => void mmkv().remove(key),
    keys: () => mmkv().getAllKeys(),
  });
}

/**
 * An iPhone that was not unlocked since its start gives the key later. What Android cannot decipher once it never can:
 * the user signs in again, or the app would be closed to them for good.
 */
function readKey(): string | null {
  try {
    return getItem(KEY_NAME);
  } catch (error) {
    if (Platform.OS === 'ios') throw error;
    return null;
  }
}

/** The phone's secure store holds little and refuses "@" in names, so it keeps only the key of the enciphered store. */
function openSecrets(): MMKV {
  let encryptionKey = readKey();
  if (!encryptionKey) {
    // Without its key the old content can never be read again.
    deleteMMKV(SECRET_STORE);
    encryptionKey = Array.from(getRandomBytes(16), (byte) => byte.toString(16).padStart(2, '0')).join('');
    // A message can start the app on iOS while the phone is locked. The key stays out of the phone's backups.
    setItem(KEY_NAME, encryptionKey, { keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY });
  }
  return createMMKV({ id: SECRET_STORE, encryptionKey, encryptionType: 'AES-256' });
}

export const plainStore = storeIn(() => createMMKV({ id: 'settings' }));

/** For what belongs to one session: a browser keeps one for each tab, a phone has one at a time. */
export const sessionStore = plainStore;
export const secretStore = storeIn(openSecrets);

/** For what must not outlive the process in a browser; a phone keeps it enciphered. */
export const passwordStore = secretStore;
