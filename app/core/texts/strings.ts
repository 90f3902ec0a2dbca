import { en } from './en';
import { vi } from './vi';

/** The Vietnamese table names the keys; the English one must have them all. */
export type TextKey = keyof typeof vi;

type Table = ReadonlyMap<string, string>;

const vietnamese: Table = new Map(Object.entries(vi));
/** The English table is made when it is chosen, which few ever do. */
const tables = new Map<string, () => Table>([
  ['vi', () => vietnamese],
  ['en', () => new Map(Object.entries(en))],
]);

let table = vietnamese;

/** "en-US" uses the English table; a language without a table reads Vietnamese. */
export function selectTable(language: string) {
  const chosen = tables.get(language) ?? tables.get(language.replace(/-.*/, ''));
  table = chosen?.() ?? vietnamese;
}

/** For keys that are built from remote data: one without a text is shown itself. */
export const remoteText = (key: string): string => table.get(key) ?? key;

/** A text of the app in the language in use. */
export const strings: (key: TextKey) => string = remoteText;

/** Puts values in the places "{0}", "{1}" … of a text, each once. */
export function fill(text: string, ...values: (string | number)[]): string {
  const waiting = new Map(values.map((value, index) => [`{${index}}`, String(value)]));
  return text.replace(/\{\d\}/g, (place) => {
    const value = waiting.get(place) ?? place;
    waiting.delete(place);
    return value;
  });
}
