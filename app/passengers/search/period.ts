import { DateUtil } from '@/core/dates';
import type { ParamOf } from '@/core/navigation';
import type { DateWindow } from '@/domain/dates';

const DAYS = -3;

/** The dates of departure among which tickets are looked for. Where the company bounds them, these are the ones. */
export function searchPeriod({ countDate, countMonth }: ParamOf<'Search'>, { minDate, maxDate }: DateWindow) {
  if (minDate && maxDate) return { from: minDate, to: maxDate };
  const count = countMonth || countDate || DAYS;
  const unit = countMonth ? 'months' : 'days';
  return { from: DateUtil.getNext(count, unit), to: DateUtil.getNext(Math.abs(count), unit) };
}
