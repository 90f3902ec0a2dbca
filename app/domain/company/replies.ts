export type Settings = Readonly<Record<string, unknown>>;

/** A group of settings; empty when the reply has none. */
export const settingsIn = (value: unknown): Settings =>
  typeof value === 'object' && value !== null && !Array.isArray(value) ? (value as Settings) : {};
