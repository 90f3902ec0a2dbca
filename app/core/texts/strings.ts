import { en } from './en';
import { vi } from './vi';

/** The Vietnamese table names the keys; the English one must have them all. */
export type TextKey = keyof typeof vi;

const tables: ReadonlyMap<string, ReadonlyMap<string, string>> = new Map([
  ['vi', new Map(Object.entries(vi))],
  ['en', new Map(Object.entries(en))],
]);

const FALLBACK = 'vi';

const tableOf = (language: string) =>
  tables.get(language) ?? tables.get(language.split('-')[0] ?? '') ?? tables.get(FALLBACK);

let table = tableOf(FALLBACK);

export function selectTable(language: string) {
  table = tableOf(language);
}

/** For keys that are built from remote data: one without a text is shown itself. */
export const remoteText = (key: string): string => table?.get(key) ?? key;

/** A text of the app in the language in use. */
export const strings: (key: TextKey) => string = remoteText;

/** Puts values in the places "{0}", "{1}" … of a text, each once. */
export const fill = (text: string, ...values: (string | number)[]): string =>
  values.reduce<string>((filled, value, index) => filled.replace(`{${index}}`, () => String(value)), text);
