import { within, type DateRange } from './choice';
import type { DateWindow } from './window';

/** The part of a range that the company opens to its people; without one, the nearest day that it opens. */
export function clipRange(range: DateRange, today: string, { minDate, maxDate }: DateWindow = {}): DateRange {
  if (!range.fromDate) return range;
  const fromDate = within(range.fromDate, minDate);
  const toDate = within(range.toDate || range.fromDate, undefined, maxDate);
  if (fromDate <= toDate) return { fromDate, toDate: range.toDate && toDate };
  return { fromDate: within(today, minDate, maxDate), toDate: '' };
}
