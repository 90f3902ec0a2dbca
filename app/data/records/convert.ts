import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';
import { JsonUtil } from '@/core/json';

dayjs.extend(utc);

export type ServerRecord = Readonly<Record<string, unknown>>;

/** How one field of the app's record is made from the server's. */
export type Field<T> = (record: ServerRecord) => T;

/** A record of the app as a table of its fields. */
export type Fields<T> = { readonly [Name in keyof T]: Field<T[Name]> };

/** The first of several spellings that holds something. */
function first(record: ServerRecord, names: readonly string[]): unknown {
  for (const name of names) {
    if (record[name]) return record[name];
  }
  return undefined;
}

type Rule<T> = (...names: string[]) => Field<T>;

const by =
  <T>(read: (value: unknown) => T): Rule<T> =>
  (...names) => {
    const [name = ''] = names;
    return names.length === 1 ? (record) => read(record[name]) : (record) => read(first(record, names));
  };

/** Missing, 0, false and "" all count as no value, and so does a record: no screen shows "[object Object]". */
function textOf(value: unknown): string {
  if (typeof value === 'string') return value;
  return value && (typeof value !== 'object' || Array.isArray(value)) ? String(value) : '';
}

export const text = by(textOf);
export const number = by((value) => (value ? Number(value) : 0));
export const flag = by(Boolean);
/** Of seats or tickets. What is no number counts none, while a price or a state must not become 0. */
export const count = by((value) => Number(value) || 0);
export const numberOr = (fallback: number) => by((value) => (value ? Number(value) : fallback));
export const textOr = (fallback: string) => by((value) => textOf(value) || fallback);
export const jsonOr = (fallback: unknown) => by((value) => JSON.stringify(value || fallback));

/** True for the number 1 alone, whichever spelling holds it. */
export const exactlyOne: Rule<boolean> =
  (...names) =>
  (record) =>
    names.some((name) => record[name] === 1);

/** Flags come as numbers or as texts. */
export const isSet =
  (name: string): Field<boolean> =>
  (record) =>
    Boolean(record[name]) && record[name] !== '0';

export const unchanged =
  <T>(name: string, fallback: T): Field<T> =>
  (record) =>
    (record[name] as T | undefined) ?? fallback;

/** "2024-05-01T21:30:00Z" or the same without the "Z": by far the most common, and worth no date library. */
const writtenInUtc = /^\d{4}-\d\d-\d\dT\d\d:\d\d[\d:.]*Z?$/;

const inZone = (value: string) => dayjs(value);
const inUtc = (value: string) => dayjs.utc(value);

/** A text that is no date counts as none: no screen shows "Invalid Date". */
const show = (moment: dayjs.Dayjs, format: string) => (moment.isValid() ? moment.format(format) : '');

const local = (format: string) => by((value) => (value ? show(inZone(String(value)), format) : ''));

/** A piece of the text as it is written, when the text is in UTC already. */
const written = (from: number, to: number, format: string) =>
  by((value) => {
    if (!value) return '';
    const given = String(value);
    return writtenInUtc.test(given) ? given.slice(from, to) : show(inUtc(given), format);
  });

/** Real instants, shown in the device's zone. */
export const localDate = local('YYYY-MM-DD');
export const localTime = local('HH:mm');
export const localSeconds = local('HH:mm:ss');

/** Times of the trade keep what is written, whatever the device's zone. */
export const utcDate = written(0, 10, 'YYYY-MM-DD');
export const utcTime = written(11, 16, 'HH:mm');
export const utcUnix = by((value) => (value ? inUtc(String(value)).unix() || 0 : 0));

/** Areas are packed texts of version 1; older records leave the version out. */
export const area = by((value) => {
  const packed = textOf(value);
  return packed.startsWith('1~') ? packed : `1~${packed}`;
});

interface Plan {
  names: readonly string[];
  readers: readonly Field<unknown>[];
  blank: object;
}

const plans = new WeakMap<object, Plan>();

/**
 * Engines keep a record that grows field by field in a slow form, and every later look at it costs more. Copies of one
 * that was read whole stay fast.
 */
function planOf(fields: object): Plan {
  const known = plans.get(fields);
  if (known) return known;
  const names = Object.keys(fields);
  const readers = Object.values(fields) as Field<unknown>[];
  const blank = JSON.parse(JSON.stringify(Object.fromEntries(names.map((name) => [name, null])))) as object;
  const plan = { names, readers, blank };
  plans.set(fields, plan);
  return plan;
}

export function convert<T>(fields: Fields<T>, record: ServerRecord): T {
  const { names, readers, blank } = planOf(fields);
  const result: Record<string, unknown> = { ...blank };
  for (let index = 0; index < names.length; index += 1) result[names[index] as string] = readers[index]?.(record);
  return result as T;
}

/** The records of a list inside a record. What is no list has none. */
export const records =
  <T>(name: string, fields: Fields<T>): Field<T[]> =>
  (record) =>
    JsonUtil.recordsIn<ServerRecord>(record[name]).map((item) => convert(fields, item));

/** A record inside a record, where there is one. */
export const inner =
  <T>(name: string, fields: Fields<T>): Field<T | undefined> =>
  (record) => {
    const [found] = JsonUtil.recordsIn<ServerRecord>([record[name]]);
    return found && convert(fields, found);
  };

/** One record, or nothing when it is missing or broken. */
export function one<T>(fields: Fields<T>) {
  return (record: unknown): T | null => {
    try {
      return convert(fields, record as ServerRecord);
    } catch {
      return null;
    }
  };
}

/** A whole list, or nothing: never a part of it. */
export function all<T>(fields: Fields<T>) {
  return (list: unknown): T[] | null => {
    try {
      return (list as ServerRecord[]).map((record) => convert(fields, record));
    } catch {
      return null;
    }
  };
}
