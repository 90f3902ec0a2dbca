import type { KeyValueStore } from './types';

interface Device {
  get(key: string): string | undefined;
  set(key: string, value: string): void;
  remove(key: string): void;
  keys(): string[];
}

/**
 * A store over what the device offers. A full device keeps nothing new: what it refused lasts as long as the app is
 * open, and the work goes on.
 */
export function storeOver(device: Device): KeyValueStore {
  const refused = new Map<string, string>();
  const get = (key: string) => refused.get(key) ?? device.get(key);
  const set = ([key, value]: [string, string]) => {
    refused.delete(key);
    try {
      device.set(key, value);
    } catch {
      refused.set(key, value);
    }
  };
  return {
    get,
    getMany: (keys) => Object.fromEntries(keys.map((key) => [key, get(key)])),
    set: (entries) => Object.entries(entries).forEach(set),
    remove: (keys) =>
      keys.forEach((key) => {
        refused.delete(key);
        device.remove(key);
      }),
    keys: () => [...new Set([...device.keys(), ...refused.keys()])],
  };
}
