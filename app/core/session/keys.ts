import { plainStore, secretStore, type KeyValueStore } from '@/platform/storage';

/** Kept enciphered; everything else is a plain setting of the device. */
const secretKeys: ReadonlySet<string> = new Set(['@user_token', '@user_refresh', '@user_expired', '@user_info']);

/** Outlive every way out of a session: the next sign-in finds the name and the device's settings again. */
const survivingKeys: ReadonlySet<string> = new Set([
  '@user_username',
  '@biometric_trigger',
  '@printer_ble_trigger',
  '@printer_lan_trigger',
  '@printer_address',
  '@app_guide_trigger',
]);

const storeOf = (key: string) => (secretKeys.has(key) ? secretStore : plainStore);

/** The one key-value store above the platform: it knows which of the two stores a key belongs to. */
export const keyStore: KeyValueStore = {
  get: (key) => storeOf(key).get(key),
  getMany: (keys) => Object.fromEntries(keys.map((key) => [key, storeOf(key).get(key)])),
  set: (entries) => Object.entries(entries).forEach(([key, value]) => storeOf(key).set({ [key]: value })),
  remove: (keys) => keys.forEach((key) => storeOf(key).remove([key])),
  keys: () => [...plainStore.keys(), ...secretStore.keys().filter((key) => secretKeys.has(key))],
};

export function forgetSessionKeys() {
  keyStore.remove(keyStore.keys().filter((key) => !survivingKeys.has(key)));
}
