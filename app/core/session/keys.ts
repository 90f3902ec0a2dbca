import { plainStore, secretStore, sessionStore, type KeyValueStore } from '@/platform/storage';

/** Kept enciphered; everything else is a plain setting. */
const secretKeys: ReadonlySet<string> = new Set(['@user_token', '@user_refresh', '@user_expired', '@user_info']);

/** The device's own settings: they outlive every way out of a session, and in a browser all tabs share them. */
const deviceKeys: ReadonlySet<string> = new Set([
  '@biometric_trigger',
  '@printer_ble_trigger',
  '@printer_lan_trigger',
  '@printer_address',
  '@app_guide_trigger',
]);

const USERNAME = '@user_username';

function storeOf(key: string): KeyValueStore {
  if (secretKeys.has(key)) return secretStore;
  return deviceKeys.has(key) ? plainStore : sessionStore;
}

/** The one key-value store above the platform: it knows which store a key belongs to. */
export const keyStore: KeyValueStore = {
  get: (key) => storeOf(key).get(key),
  getMany: (keys) => Object.fromEntries(keys.map((key) => [key, storeOf(key).get(key)])),
  set: (entries) => Object.entries(entries).forEach(([key, value]) => storeOf(key).set({ [key]: value })),
  remove: (keys) => keys.forEach((key) => storeOf(key).remove([key])),
  keys: () => {
    const stores = new Set([plainStore, sessionStore, secretStore]);
    return [...stores].flatMap((store) => store.keys().filter((key) => storeOf(key) === store));
  },
};

export function forgetSessionKeys() {
  keyStore.remove(keyStore.keys().filter((key) => !deviceKeys.has(key) && key !== USERNAME));
}

/** Who signed in last on this device, for the sign-in page. In a browser it may have been in another tab. */
export const lastUsername = {
  save: (username: string) => plainStore.set({ [USERNAME]: username }),
  read: () => plainStore.get(USERNAME) ?? '',
};
