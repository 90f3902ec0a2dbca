import { addDays } from '../clock';

/** Half months since the year 0. */
export function halfMonthOf(date: string): number {
  const [year = 0, month = 1, day = 1] = date.split('-').map(Number);
  return (year * 12 + month - 1) * 2 + (day > 15 ? 1 : 0);
}

const startOf = (halfMonth: number) => {
  const months = Math.floor(halfMonth / 2);
  const month = String((months % 12) + 1).padStart(2, '0');
  return `${Math.floor(months / 12)}-${month}-${halfMonth % 2 === 0 ? '01' : '16'}`;
};

/** Its first and its last day. */
export const daysOfHalf = (halfMonth: number) => [startOf(halfMonth), addDays(startOf(halfMonth + 1), -1)] as const;
