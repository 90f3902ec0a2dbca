import { DateUtil } from '@/core/dates';
import { daysIn } from './months';
import { isBetweenDate, type DateWindow } from './window';

export interface DateRange {
  fromDate: string;
  /** Empty while only the start has been chosen. */
  toDate: string;
}

/** Dates "YYYY-MM-DD" and times "HH:mm" alike are held within limits, where there are any. */
export function within(value: string, min?: string, max?: string): string {
  if (min && value < min) return min;
  return max && value > max ? max : value;
}

const places = { year: 0, month: 1, day: 2 } as const;
export type DatePart = keyof typeof places;

/** One part of a date replaced. A day that the new month lacks becomes its last one. */
export function withPart(date: string, part: DatePart, value: string): string {
  const parts = date.split('-');
  parts[places[part]] = value;
  const [year = '', month = '', day = ''] = parts;
  const last = String(daysIn(`${year}-${month}`));
  return `${year}-${month}-${day > last ? last : day}`;
}

/**
 * What a tap on a day makes of a range: a new start, or the other end of a start that the window still allows.
 * A second tap on the start changes nothing.
 */
export function extendRange(range: DateRange, day: string, window?: DateWindow): DateRange | undefined {
  const { fromDate, toDate } = range;
  if (!fromDate || toDate || !isBetweenDate(fromDate, window)) return { fromDate: day, toDate: '' };
  if (day === fromDate) return undefined;
  return day < fromDate ? { fromDate: day, toDate: fromDate } : { fromDate, toDate: day };
}

/** One end of a range moved by some days; nothing when the ends would meet. */
export function stepRange(range: DateRange, end: keyof DateRange, days: number): DateRange | undefined {
  const moved = { ...range, [end]: DateUtil.add(range[end], days, 'days') };
  return !range.toDate || moved.fromDate < moved.toDate ? moved : undefined;
}
