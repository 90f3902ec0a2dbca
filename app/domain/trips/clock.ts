import { DateUtil, TimeUtil } from '@/core/dates';
import type { TripRecord } from '@/domain/records';

type Departure = Pick<TripRecord, 'date' | 'time'>;

const MINUTE = 60_000;

/** A moment as the date "YYYY-MM-DD" and time "HH:mm" that a clock on the wall shows. */
export function wallClock(now: number): Departure {
  const moment = new Date(now).toISOString();
  return { date: DateUtil.convert(moment), time: TimeUtil.convert(moment) };
}

/** Whole minutes since a trip left by its timetable; negative before. */
export function minutesSinceDeparture({ date, time }: Departure, now: number): number {
  const departure = DateUtil.millisecond(`${date} ${time}`, 'YYYY-MM-DD HH:mm');
  return Math.floor(now / MINUTE) - Math.floor(departure / MINUTE);
}

/** A trip leaves at the start of its minute. */
export const isPastDeparture = ({ date, time }: Departure, now: number) =>
  DateUtil.millisecond(`${date} ${time}`, 'YYYY-MM-DD HH:mm') < Math.floor(now / 1000) * 1000;
