import dayjs from 'dayjs';
import { read, readWith } from './parse';

const TIME = 'HH:mm';

/** Times of day are the text "HH:mm", in the device's time zone. */
export const TimeUtil = {
  convert: (value: string, format?: string) => read(value, format).format(TIME),
  isBetweenInclusive: (time: string, from: string, to: string) => from <= time && time <= to,
  /** Hours ahead of UTC; a fraction where the zone has one. */
  getTimezone: () => -new Date().getTimezoneOffset() / 60,
  getUnix: () => Math.floor(Date.now() / 1000),
  /** The start of the minute that runs now. */
  getCurrentUnix: () => Math.floor(Date.now() / 60_000) * 60,
  getCurrent: () => dayjs().format(TIME),
  unix: (time: string, format = TIME) => readWith(time, format).unix(),
  add: (time: string, amount: number, unit: 'minutes' | 'hours') => readWith(time, TIME).add(amount, unit).format(TIME),
  subtract: (time: string, amount: number, unit: 'minutes' | 'hours') =>
    readWith(time, TIME).subtract(amount, unit).format(TIME),
  diff: (a: string, b: string, unit: 'minutes' | 'hours' = 'minutes') =>
    readWith(a, TIME).diff(readWith(b, TIME), unit),
};
