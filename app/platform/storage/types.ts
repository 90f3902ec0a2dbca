/** Texts under names, kept on the device. Every call answers at once; a store that cannot be read throws. */
export interface KeyValueStore {
  get(key: string): string | undefined;
  getMany(keys: readonly string[]): Record<string, string | undefined>;
  set(entries: Record<string, string>): void;
  remove(keys: readonly string[]): void;
  keys(): string[];
}
