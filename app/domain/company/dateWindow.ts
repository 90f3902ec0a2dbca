import { DateUtil, type DateUnit } from '@/core/dates';
import type { DateWindow } from '@/domain/dates';
import type { SearchRange } from './types';

const FIRST = '1900-01-01';
const LAST = '2100-12-31';

const units: ReadonlyMap<string, [days: number, unit: DateUnit]> = new Map([
  ['day', [1, 'days']],
  ['week', [7, 'days']],
  ['month', [1, 'months']],
  ['year', [1, 'years']],
]);

/** "30 days", counted from today. */
function relative(text: string, today: string, direction: 1 | -1): string {
  const [count = '', name = ''] = text.split(' ');
  const unit = units.get(name.toLowerCase().replace(/s$/, ''));
  return unit && /^\d+$/.test(count) ? DateUtil.add(today, direction * Number(count) * unit[0], unit[1]) : '';
}

/** "01/05/2024", when there is such a day. */
function absolute(text: string): string {
  if (!/^\d\d\/\d\d\/\d{4}$/.test(text)) return '';
  const date = text.split('/').reverse().join('-');
  return DateUtil.add(date, 0, 'days') === date ? date : '';
}

/** The dates that the company lets its users look at; empty when the limits are missing or leave no span. */
export function dateWindow(range: SearchRange, today: string): DateWindow {
  const bound = (name: keyof SearchRange, direction: 1 | -1) => {
    const text = String(range[name] ?? '');
    return absolute(text) || relative(text, today, direction);
  };
  const from = bound('min_time', -1);
  const to = bound('max_time', 1);
  if (!from && !to) return {};
  const minDate = from || FIRST;
  const maxDate = to || LAST;
  return minDate < maxDate ? { minDate, maxDate } : {};
}
