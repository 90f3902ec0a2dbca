const FIELDS = ['YYYY', 'MM', 'DD', 'HH', 'mm', 'ss', 'SS'];
const ISO = 'YYYY-MM-DDTHH:mm:ss.SSZ';

/** An offset stands after a time of day; the end of a date such as "01-05-2024" is none. */
const OFFSET = /[T:]\d[\d.:]*(Z|[+-]\d\d:?\d\d)$/;

interface Layout {
  digits: RegExp;
  /** Which of the fields each group of digits holds. */
  fields: number[];
  hasOffset: boolean;
}

const layouts = new Map<string, Layout>();

function layoutOf(format: string): Layout {
  const known = layouts.get(format);
  if (known) return known;
  const tokens: string[] = format.replace(/\[.*?\]/g, '').match(/YYYY|MM|DD|HH|mm|ss|SS|Z/g) ?? [];
  const fields = tokens.filter((token) => token !== 'Z').map((token) => FIELDS.indexOf(token));
  const groups = fields.map((field) => (field === 0 ? '(\\d{1,4})?' : field === 6 ? '(\\d+)?' : '(\\d\\d?)?'));
  const layout = { digits: new RegExp(`^\\D*${groups.join('\\D*')}`), fields, hasOffset: tokens.includes('Z') };
  layouts.set(format, layout);
  return layout;
}

function minutesAhead(offset: string): number {
  if (offset === 'Z') return 0;
  const minutes = Number(offset.slice(1, 3)) * 60 + Number(offset.slice(-2));
  return offset.startsWith('-') ? -minutes : minutes;
}

/**
 * The instant that a text names. The services write one date in several lengths, so every part is taken where it
 * stands and may be missing: without a date it is today, without a time midnight, without an offset the device's zone
 * (or UTC, where the caller knows better). A text without any digit is no date.
 */
export function readDate(text: string, format = ISO, zone: 'local' | 'utc' = 'local'): Date {
  const { digits, fields, hasOffset } = layoutOf(format);
  const offset = hasOffset ? OFFSET.exec(text)?.[1] : undefined;
  const found = digits.exec(offset ? text.slice(0, -offset.length) : text);
  const parts: (number | undefined)[] = [];
  fields.forEach((field, index) => {
    const part = found?.[index + 1];
    if (part) parts[field] = field === 6 ? Number(part.padEnd(3, '0').slice(0, 3)) : Number(part);
  });
  if (parts.length === 0) return new Date(NaN);

  const now = new Date();
  const isTimeOnly = parts[0] === undefined && parts[1] === undefined && parts[2] === undefined;
  const [
    year = now.getFullYear(),
    month = isTimeOnly ? now.getMonth() + 1 : 1,
    day = isTimeOnly ? now.getDate() : 1,
    hour = 0,
    minute = 0,
    second = 0,
    millisecond = 0,
  ] = parts;
  if (!offset && zone === 'local') return new Date(year, month - 1, day, hour, minute, second, millisecond);
  return new Date(Date.UTC(year, month - 1, day, hour, minute - minutesAhead(offset ?? 'Z'), second, millisecond));
}

const two = (number: number) => (number < 10 ? `0${number}` : String(number));

/** "YYYY-MM-DD", or "" for what is no date. */
export const dateText = (date: Date) =>
  Number.isNaN(date.getTime())
    ? ''
    : `${String(date.getFullYear()).padStart(4, '0')}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;

/** "HH:mm", or "" for what is no time. */
export const timeText = (date: Date) =>
  Number.isNaN(date.getTime()) ? '' : `${two(date.getHours())}:${two(date.getMinutes())}`;

export const unixOf = (date: Date) => Math.floor(date.getTime() / 1000);
