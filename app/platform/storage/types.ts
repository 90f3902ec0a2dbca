/** Texts under names, kept on the device. Every call answers at once; a store that cannot be read throws. */
export interface KeyValueStore {
  get(key: string): string | undefined;
  getMany(keys: readonly string[]): Record<string, string | undefined>;
  /** False: the device is full, and some of it lasts only as long as the app is open. */
  set(entries: Record<string, string>): boolean;
  remove(keys: readonly string[]): void;
  keys(): string[];
}
