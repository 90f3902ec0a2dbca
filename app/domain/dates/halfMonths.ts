import { addMonths, dayOf, daysIn, monthOf } from './months';

/** "16.03.2024" */
export const dotted = (date: string) => date.split('-').reverse().join('.');

/** One half of a month, by which the work of a company is judged. */
export interface HalfMonthPeriod {
  /** Counts back from the newest one on offer, which is 0 */
  id: number;
  /** "Kỳ 2 - 12.2023" */
  name: string;
  fromDate: string;
  toDate: string;
}

const FIRST_ENDS = 15;
/** A year of them is on offer. */
const OFFERED = 24;

const halfOf = (date: string) => (Number(date.slice(8, 10)) > FIRST_ENDS ? 1 : 0);

/** The period so many steps after the one that holds the date. */
function periodFrom(date: string, steps: number): Pick<HalfMonthPeriod, 'fromDate' | 'toDate'> {
  const halves = halfOf(date) + steps;
  const month = addMonths(monthOf(date), Math.floor(halves / 2));
  return halves % 2 === 0
    ? { fromDate: dayOf(month, 1), toDate: dayOf(month, FIRST_ENDS) }
    : { fromDate: dayOf(month, FIRST_ENDS + 1), toDate: dayOf(month, daysIn(month)) };
}

export const getPeriod = (date: string) => periodFrom(date, 0);
export const getPreviousPeriod = (date: string) => periodFrom(date, -1);
export const getNextPeriod = (date: string) => periodFrom(date, 1);

/** "Kỳ 2 - 12.2023" for any day of it. */
export function periodName(date: string): string {
  const [year, month] = date.split('-');
  return `Kỳ ${halfOf(date) + 1} - ${month}.${year}`;
}

/** The periods on offer, from the one that holds the date back. */
export const generatePeriods = (date: string): HalfMonthPeriod[] =>
  Array.from({ length: OFFERED }, (_, id) => {
    const period = periodFrom(date, -id);
    return { id, name: periodName(period.fromDate), ...period };
  });
