import dayjs, { type ManipulateType } from 'dayjs';
import 'dayjs/locale/vi';
import { strings } from '@/core/texts';
import { lunarLabel } from './lunar';
import { read, readWith } from './parse';

const DATE = 'YYYY-MM-DD';

/** "days", "months" or "years" */
export type DateUnit = Extract<ManipulateType, 'days' | 'months' | 'years'>;

const localDate = /\d{4}-\d{2}-\d{2}/;
const serverDate = /\d{2}-\d{2}-\d{4}/;

/** The three parts the other way round. */
const turned = (text: string, separator: string) => text.split('-').slice(0, 3).reverse().join(separator);

const pad = (number: number) => String(number).padStart(2, '0');
const dateText = (date: Date) => `${date.getFullYear()}-${pad(date.getMonth() + 1)}-${pad(date.getDate())}`;

const daysAgo = (date: string) => dayjs().startOf('day').diff(readWith(date, DATE).startOf('day'), 'day');
const monthName = () => strings('text_month').toLowerCase();
const yearName = () => strings('text_year').toLowerCase();

/** Dates are the text "YYYY-MM-DD", in the device's time zone. */
export const DateUtil = {
  convert: (value: string, format?: string) => read(value, format).format(DATE),
  /** For the screen: "DD/MM/YYYY". */
  convertLocal: (date: string) => (localDate.test(date) ? turned(date, '/') : ''),
  /** For the services: "DD-MM-YYYY". */
  convertServer: (date: string) => (localDate.test(date) ? turned(date, '-') : date),
  /** From the services. */
  convertServer1: (date: string) => (serverDate.test(date) ? turned(date, '-') : ''),

  getUnix: () => Math.floor(Date.now() / 1000),
  getCurrentUnix: () => dayjs().startOf('day').unix(),
  getCurrent: () => dateText(new Date()),
  getPrevious: (amount: number, unit: DateUnit) => dayjs().subtract(amount, unit).format(DATE),
  getNext: (amount: number, unit: DateUnit) => dayjs().add(amount, unit).format(DATE),
  unix: (date: string, format = DATE) => readWith(date, format).unix(),
  millisecond: (date: string, format = DATE) => readWith(date, format).valueOf(),

  add: (date: string, amount: number, unit: DateUnit) => readWith(date, DATE).add(amount, unit).format(DATE),
  subtract: (date: string, amount: number, unit: DateUnit) => readWith(date, DATE).subtract(amount, unit).format(DATE),
  diff: (a: string, b: string, unit: DateUnit = 'days') => readWith(a, DATE).diff(readWith(b, DATE), unit),
  /** The days between two dates, without these. */
  array(from: string, to: string): string[] {
    const end = readWith(to, DATE);
    const days: string[] = [];
    for (let day = readWith(from, DATE).add(1, 'day'); day.isBefore(end); day = day.add(1, 'day')) {
      days.push(day.format(DATE));
    }
    return days;
  },
  /** 0 is Sunday. */
  day: (date: string, format = DATE) => readWith(date, format).day(),
  lunar: (date: string) => lunarLabel(readWith(date, DATE).toDate(), -new Date().getTimezoneOffset() / 60),
  transDate: (timestamp: string) =>
    dayjs(/Z|[+-]\d\d:?\d\d$/.test(timestamp) ? timestamp : `${timestamp}Z`).format('HH:mm [ngày] DD/MM/YYYY'),

  isToday: (date: string) => daysAgo(date) === 0,
  /** True for the day before today, which "text_tomorrow" names. */
  isTomorrow: (date: string) => daysAgo(date) === 1,
  getFullString(date: string): string {
    if (!date) return '';
    const [weekday = '', day, month, year] = readWith(date, DATE).locale('vi').format('dddd/DD/MM/YYYY').split('/');
    const ago = daysAgo(date);
    const named = ago === 0 ? strings('text_today') : ago === 1 ? strings('text_tomorrow') : '';
    const shown = named || weekday.charAt(0).toUpperCase() + weekday.slice(1);
    return `${shown}, ${day} ${monthName()} ${month} ${yearName()} ${year}`;
  },
  getHalfString(date: string): string {
    if (!date) return '';
    const [day, month, year] = readWith(date, DATE).format('DD/MM/YYYY').split('/');
    return `${day} ${monthName()} ${month}, ${year}`;
  },
};
