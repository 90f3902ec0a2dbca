import { DateUtil } from '@/core/dates';

const EVERY_DAY = 127;

/** Weekday masks count from Sunday. */
export function isOnWeekday(date: string, restricted: unknown, mask: string | number | undefined): boolean {
  if (!restricted || Number(mask) === EVERY_DAY) return true;
  return (Number(mask) & (1 << DateUtil.day(date))) !== 0;
}

/** A window may cross midnight: from 22:00 to 02:00. */
export function isInWindow(time: string, from = '00:00', to = '23:59'): boolean {
  return to < from ? from <= time || time <= to : from <= time && time <= to;
}
