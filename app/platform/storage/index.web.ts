import { storeOver } from './store';
import type { KeyValueStore } from './types';

export type { KeyValueStore } from './types';

/** Other pages of the same address and the device's own id stay outside the store's list of keys. */
const PREFIX = 'app/';

const storeIn = (storage: () => Storage): KeyValueStore =>
  storeOver({
    get: (key) => storage().getItem(PREFIX + key) ?? undefined,
    set: (key, value) => storage().setItem(PREFIX + key, value),
    remove: (key) => storage().removeItem(PREFIX + key),
    keys: () =>
      Array.from({ length: storage().length }, (_, index) => storage().key(index) ?? '')
        .filter((key) => key.startsWith(PREFIX))
        .map((key) => key.slice(PREFIX.length)),
  });

function memoryStore(): KeyValueStore {
  const values = new Map<string, string>();
  return storeOver({
    get: (key) => values.get(key),
    set: (key, value) => void values.set(key, value),
    remove: (key) => void values.delete(key),
    keys: () => [...values.keys()],
  });
}

export const plainStore = storeIn(() => localStorage);

/** Each tab may have a user of its own. */
export const sessionStore = storeIn(() => sessionStorage);

/** A browser offers no enciphered storage: secrets last as long as the tab. */
export const secretStore = sessionStore;

/** A password is never written where another script could read it later. */
export const passwordStore = memoryStore();
