import { DateUtil } from '@/core/dates';
import type { BookingWindow } from './records';

const DATE = /^\d{4}-\d{2}-\d{2}/;

/** The day at the beginning of a date, as "DD/MM/YYYY"; nothing for what is no date. */
export const dayText = (date?: string | null) => DateUtil.convertLocal(DATE.exec(date ?? '')?.[0] ?? '');

/** In Unix seconds; not a number without a date. */
const instant = (time: string, date?: string | null) =>
  DATE.test(date ?? '') ? DateUtil.unix(`${time} ${date}`, 'HH:mm YYYY-MM-DD') : NaN;

/** The first instants of the first and the last minute in which passengers may book. */
export const bookingWindow = (window: BookingWindow = {}) => ({
  start: instant(window.start_booking_time || '00:00', window.start_booking_date),
  end: instant(window.end_booking_time || '23:59', window.end_booking_date),
});

/** Whether passengers may book now, in Unix seconds. A window that is open at one side is none. */
export function isRunning(window: BookingWindow | undefined, now: number): boolean {
  const { start, end } = bookingWindow(window);
  return start <= now && now <= end;
}
