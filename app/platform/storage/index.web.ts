import type { KeyValueStore } from './types';

export type { KeyValueStore } from './types';

/** Other pages of the same address and the device's own id stay outside the store's list of keys. */
const PREFIX = 'app/';

function storeOver(storage: () => Storage): KeyValueStore {
  const get = (key: string) => storage().getItem(PREFIX + key) ?? undefined;
  return {
    get,
    getMany: (keys) => Object.fromEntries(keys.map((key) => [key, get(key)])),
    set: (entries) => Object.entries(entries).forEach(([key, value]) => storage().setItem(PREFIX + key, value)),
    remove: (keys) => keys.forEach((key) => storage().removeItem(PREFIX + key)),
    keys: () =>
      Array.from({ length: storage().length }, (_, index) => storage().key(index) ?? '')
        .filter((key) => key.startsWith(PREFIX))
        .map((key) => key.slice(PREFIX.length)),
  };
}

function memoryStore(): KeyValueStore {
  const values = new Map<string, string>();
  return {
    get: (key) => values.get(key),
    getMany: (keys) => Object.fromEntries(keys.map((key) => [key, values.get(key)])),
    set: (entries) => Object.entries(entries).forEach(([key, value]) => values.set(key, value)),
    remove: (keys) => keys.forEach((key) => values.delete(key)),
    keys: () => [...values.keys()],
  };
}

export const plainStore = storeOver(() => localStorage);

/** Each tab may have a user of its own. */
export const sessionStore = storeOver(() => sessionStorage);

/** A browser offers no enciphered storage: secrets last as long as the tab. */
export const secretStore = sessionStore;

/** A password is never written where another script could read it later. */
export const passwordStore = memoryStore();
