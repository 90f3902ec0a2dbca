import { monthOf, type DateRange, type DateWindow } from '@/domain/dates';

const dayIn = (date: string) => Number(date.slice(8));
const BEFORE = 0;
const AFTER = 32;

/** Where a date stands seen from a month: its day, or before or after all of them. */
const seenFrom = (month: string, date: string) => {
  const other = monthOf(date);
  if (other === month) return dayIn(date);
  return other < month ? BEFORE : AFTER;
};

export interface MonthMarks {
  /** The first and the last day that may be chosen. */
  first: number;
  last: number;
  /** The chosen span; 0 and 32 when it begins or ends in another month. */
  start?: number;
  end?: number;
  today?: number;
}

/**
 * All that one month needs to know of the window, the choice and today, in plain numbers: a month that a new choice
 * does not touch is handed the same ones and stays as it is drawn.
 */
export function marksOf(month: string, range: DateRange, window: DateWindow = {}, today = ''): MonthMarks {
  const { fromDate, toDate } = range;
  const marks: MonthMarks = {
    first: window.minDate ? seenFrom(month, window.minDate) : BEFORE,
    last: window.maxDate ? seenFrom(month, window.maxDate) : AFTER,
  };
  if (monthOf(today) === month) marks.today = dayIn(today);
  if (!fromDate) return marks;
  const start = seenFrom(month, fromDate);
  const end = seenFrom(month, toDate || fromDate);
  return start === AFTER || end === BEFORE ? marks : { ...marks, start, end };
}
