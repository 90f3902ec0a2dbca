export type Settings = Readonly<Record<string, unknown>>;

/** A group of settings; empty when the reply has none. */
export const settingsIn = (value: unknown): Settings =>
  typeof value === 'object' && value !== null && !Array.isArray(value) ? (value as Settings) : {};

/** The records of a list; none when the reply has no list. */
export const entriesIn = <Entry>(value: unknown): Entry[] =>
  (Array.isArray(value) ? (value as (Entry | null)[]) : []).filter((entry) => entry !== null);
