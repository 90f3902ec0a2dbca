import { DateUtil } from '@/core/dates';
import {
  clipRange,
  isBetweenDate,
  quickRanges,
  type DateRange,
  type DateWindow,
  type QuickRange,
} from '@/domain/dates';

const titles: ReadonlySet<string> = new Set(['action_today', 'action_week_ago', 'action_month_ago']);

/** Days that somebody wants to see. Those with a title move on with each day. */
export interface ChosenDays extends DateRange {
  title?: QuickRange['title'];
}

/** What is offered beside the calendar; unlike elsewhere, today only where it may be looked at. */
export const offeredRanges = (today: string, window?: DateWindow): QuickRange[] =>
  quickRanges(today, window).filter(({ title, fromDate }) => titles.has(title) && isBetweenDate(fromDate, window));

/** A choice in the calendar may be one of the offered ranges. */
export const chosenDays = (range: DateRange, offered: readonly QuickRange[]): ChosenDays =>
  offered.find(({ fromDate, toDate }) => fromDate === range.fromDate && toDate === range.toDate) ?? range;

/** The choice as it is now: a stored or old one may hold days that the user may not look at any more. */
export const daysNow = (chosen: ChosenDays, today: string, window?: DateWindow): ChosenDays =>
  offeredRanges(today, window).find(({ title }) => title === chosen.title) ??
  clipRange({ fromDate: chosen.fromDate || today, toDate: chosen.toDate }, today, window);

/** "2024-05-01,2024-05-07", or "2024-05-14," for a single day. */
export const daysText = ({ fromDate, toDate }: DateRange) => `${fromDate},${toDate}`;

const isDay = (date: string) => date !== '' && DateUtil.convert(date, 'YYYY-MM-DD') === date;

/** Without a stored range that can be read it is today, and follows the days. */
export function storedDays(text = ''): ChosenDays {
  const [fromDate = '', toDate = ''] = text.split(',');
  const isReadable = isDay(fromDate) && (toDate === '' || isDay(toDate));
  return isReadable ? { fromDate, toDate } : { fromDate: '', toDate: '', title: 'action_today' };
}

/** As many days, right before. */
export function daysBeforeRange({ fromDate, toDate }: DateRange): DateRange {
  const count = Math.abs(DateUtil.diff(toDate, fromDate)) + 1;
  return { fromDate: DateUtil.subtract(fromDate, count, 'days'), toDate: DateUtil.subtract(fromDate, 1, 'days') };
}
