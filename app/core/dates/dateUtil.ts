import dayjs from 'dayjs';
import 'dayjs/locale/vi';
import { capitalizeFirstLetter } from '@/core/text';
import { strings } from '@/core/texts';
import { lunarLabel } from './lunar';
import { dateText, readDate, unixOf } from './parse';

const DATE = 'YYYY-MM-DD';

export type DateUnit = 'days' | 'months' | 'years';

const localDate = /\d{4}-\d{2}-\d{2}/;
const serverDate = /\d{2}-\d{2}-\d{4}/;

/** The three parts the other way round. */
const turned = (text: string, separator: string) => text.split('-').slice(0, 3).reverse().join(separator);

/** Months and years end on the last day where the target month is shorter. */
const shift = (date: Date, amount: number, unit: DateUnit) => dateText(dayjs(date).add(amount, unit).toDate());

const nextDay = (date: Date) => new Date(date.getFullYear(), date.getMonth(), date.getDate() + 1);

const monthName = () => strings('text_month').toLowerCase();
const yearName = () => strings('text_year').toLowerCase();

/** Dates are the text "YYYY-MM-DD", in the device's time zone. */
export const DateUtil = {
  convert: (value: string, format?: string) => dateText(readDate(value, format)),
  /** For the screen: "DD/MM/YYYY". */
  convertLocal: (date: string) => (localDate.test(date) ? turned(date, '/') : ''),
  /** For the services: "DD-MM-YYYY". */
  convertServer: (date: string) => (localDate.test(date) ? turned(date, '-') : date),
  /** From the services. */
  convertServer1: (date: string) => (serverDate.test(date) ? turned(date, '-') : ''),

  getUnix: () => unixOf(new Date()),
  getCurrentUnix: () => unixOf(new Date(new Date().setHours(0, 0, 0, 0))),
  getCurrent: () => dateText(new Date()),
  /** This moment as the services take it: "YYYY-MM-DD HH:mm:ss". */
  getMoment: () => dayjs().format('YYYY-MM-DD HH:mm:ss'),
  getPrevious: (amount: number, unit: DateUnit) => shift(new Date(), -amount, unit),
  getNext: (amount: number, unit: DateUnit) => shift(new Date(), amount, unit),
  unix: (date: string, format = DATE) => unixOf(readDate(date, format)),
  millisecond: (date: string, format = DATE) => readDate(date, format).getTime(),

  add: (date: string, amount: number, unit: DateUnit) => shift(readDate(date, DATE), amount, unit),
  subtract: (date: string, amount: number, unit: DateUnit) => shift(readDate(date, DATE), -amount, unit),
  diff: (a: string, b: string, unit: DateUnit = 'days') => dayjs(readDate(a, DATE)).diff(readDate(b, DATE), unit),
  /** The days between two dates, without these. */
  array(from: string, to: string): string[] {
    const end = readDate(to, DATE);
    const days: string[] = [];
    for (let day = nextDay(readDate(from, DATE)); day < end; day = nextDay(day)) days.push(dateText(day));
    return days;
  },
  /** In full, as within a sentence: "thứ ba". */
  getWeekday: (date: string) => dayjs(readDate(date, DATE)).locale('vi').format('dddd'),
  /** 0 is Sunday. */
  day: (date: string, format = DATE) => readDate(date, format).getDay(),
  lunar: (date: string) => lunarLabel(readDate(date, DATE), -new Date().getTimezoneOffset() / 60),
  transDate: (timestamp: string) => dayjs(readDate(timestamp, undefined, 'utc')).format('HH:mm [ngày] DD/MM/YYYY'),

  isToday: (date: string) => DateUtil.convert(date, DATE) === DateUtil.getCurrent(),
  /** True for the day before today, which "text_tomorrow" names. */
  isTomorrow: (date: string) => DateUtil.convert(date, DATE) === DateUtil.getPrevious(1, 'days'),
  getFullString(date: string): string {
    const moment = dayjs(readDate(date, DATE));
    if (!moment.isValid()) return '';
    const [weekday, day, month, year] = moment.locale('vi').format('dddd/DD/MM/YYYY').split('/');
    const named =
      (DateUtil.isToday(date) && strings('text_today')) || (DateUtil.isTomorrow(date) && strings('text_tomorrow'));
    return `${named || capitalizeFirstLetter(weekday)}, ${day} ${monthName()} ${month} ${yearName()} ${year}`;
  },
  getHalfString(date: string): string {
    const [day, month, year] = DateUtil.convertLocal(DateUtil.convert(date, DATE)).split('/');
    return year ? `${day} ${monthName()} ${month}, ${year}` : '';
  },
};
