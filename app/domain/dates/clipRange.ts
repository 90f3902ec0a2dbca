import { within, type DateRange } from './choice';
import { isBetweenDate, type DateWindow } from './window';

/** The part of a range that the company opens to its people; without one, the nearest day that it opens. */
export function clipRange(range: DateRange, today: string, { minDate, maxDate }: DateWindow = {}): DateRange {
  if (!range.fromDate || !range.toDate || !minDate || !maxDate) return range;
  const fromDate = within(range.fromDate, minDate);
  const toDate = within(range.toDate, undefined, maxDate);
  if (fromDate <= toDate) return { fromDate, toDate };
  return { fromDate: isBetweenDate(today, { minDate, maxDate }) ? today : maxDate, toDate: '' };
}
