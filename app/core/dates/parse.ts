import dayjs, { type Dayjs } from 'dayjs';

const digits = /^\d+/;
const offset = /Z|[+-]\d\d:?\d\d/;
const tokens = /YYYY|MM|DD|HH|mm|ss|SS|Z/g;

interface Fields {
  year?: number;
  month?: number;
  day?: number;
  hour?: number;
  minute?: number;
  second?: number;
  hundredth?: number;
}

const fieldOf: Record<string, keyof Fields> = {
  YYYY: 'year',
  MM: 'month',
  DD: 'day',
  HH: 'hour',
  mm: 'minute',
  ss: 'second',
  SS: 'hundredth',
};

const minutesOf = (text: string) => {
  if (text === 'Z') return 0;
  const [hours = 0, minutes = 0] = (text.slice(1).match(/\d\d/g) ?? []).map(Number);
  return (text.startsWith('-') ? -1 : 1) * (hours * 60 + minutes);
};

/**
 * Reads the tokens one after the other wherever they stand, and ignores what is left over, as the services write
 * the same date in several lengths. What the format leaves out comes from today, or from midnight.
 */
export function readWith(text: string, format: string): Dayjs {
  const fields: Fields = {};
  let rest = text;
  let shift: number | undefined;
  for (const [token] of format.matchAll(tokens)) {
    if (token === 'Z') {
      const found = offset.exec(rest)?.[0];
      if (found) shift = minutesOf(found);
      continue;
    }
    rest = rest.replace(/^\D+/, '');
    const number = digits.exec(rest)?.[0].slice(0, token.length);
    if (!number) continue;
    fields[fieldOf[token] ?? 'year'] = Number(number);
    rest = rest.slice(number.length);
  }
  const today = dayjs();
  const hasDate = fields.year !== undefined || fields.month !== undefined || fields.day !== undefined;
  const { year = today.year(), month = hasDate ? 1 : today.month() + 1, day = hasDate ? 1 : today.date() } = fields;
  const { hour = 0, minute = 0, second = 0, hundredth = 0 } = fields;
  if (shift === undefined) return dayjs(new Date(year, month - 1, day, hour, minute, second, hundredth * 10));
  return dayjs(Date.UTC(year, month - 1, day, hour, minute - shift, second, hundredth * 10));
}

/** Without a format, the usual ISO texts, with an offset or without. */
export const read = (text: string, format?: string): Dayjs => (format ? readWith(text, format) : dayjs(text));
