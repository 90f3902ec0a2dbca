import dayjs from 'dayjs';
import { readDate, timeText, unixOf } from './parse';

const TIME = 'HH:mm';

export type TimeUnit = 'minutes' | 'hours';

/** Times of day are the text "HH:mm", in the device's time zone. */
export const TimeUtil = {
  convert: (value: string, format?: string) => timeText(readDate(value, format)),
  isBetweenInclusive: (time: string, from: string, to: string) => from <= time && time <= to,
  /** Hours ahead of UTC; a fraction where the zone has one. */
  getTimezone: () => -new Date().getTimezoneOffset() / 60,
  getUnix: () => unixOf(new Date()),
  /** The start of the minute that runs now. */
  getCurrentUnix: () => Math.floor(Date.now() / 60_000) * 60,
  getCurrent: () => timeText(new Date()),
  unix: (time: string, format = TIME) => unixOf(readDate(time, format)),
  add: (time: string, amount: number, unit: TimeUnit) =>
    timeText(dayjs(readDate(time, TIME)).add(amount, unit).toDate()),
  subtract: (time: string, amount: number, unit: TimeUnit) => TimeUtil.add(time, -amount, unit),
  diff: (a: string, b: string, unit: TimeUnit = 'minutes') => dayjs(readDate(a, TIME)).diff(readDate(b, TIME), unit),
};
