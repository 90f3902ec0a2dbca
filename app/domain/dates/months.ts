const pad = (number: number) => String(number).padStart(2, '0');

/** A month is the text "YYYY-MM"; between two of them lies a number of months. */
const count = (month: string) => Number(month.slice(0, 4)) * 12 + Number(month.slice(5, 7)) - 1;
const named = (months: number) => `${String(Math.floor(months / 12)).padStart(4, '0')}-${pad((months % 12) + 1)}`;

export const monthOf = (date: string) => date.slice(0, 7);
export const addMonths = (month: string, amount: number) => named(count(month) + amount);

/** All months from one to another, both included. */
export function monthsBetween(from: string, to: string): string[] {
  const first = count(from);
  return Array.from({ length: Math.max(0, count(to) - first + 1) }, (_, index) => named(first + index));
}

const lengths = [31, 28, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31];

export function daysIn(month: string): number {
  const index = Number(month.slice(5, 7)) - 1;
  if (index !== 1) return lengths[index] ?? 31;
  const year = Number(month.slice(0, 4));
  return year % 400 === 0 || (year % 4 === 0 && year % 100 !== 0) ? 29 : 28;
}

/** How many days of its first week a month leaves to the month before. Weeks start on Monday. */
export function daysBefore(month: string): number {
  const first = new Date(0);
  first.setUTCFullYear(Number(month.slice(0, 4)), Number(month.slice(5, 7)) - 1, 1);
  return (first.getUTCDay() + 6) % 7;
}

export const weeksIn = (month: string) => Math.ceil((daysBefore(month) + daysIn(month)) / 7);

/** The weeks of months that follow each other: centuries of them are counted while a calendar opens. */
export function weeksOf(months: readonly string[]): number[] {
  let before = daysBefore(months[0] ?? '');
  return months.map((month) => {
    const days = before + daysIn(month);
    before = days % 7;
    return Math.ceil(days / 7);
  });
}

export const dayOf = (month: string, day: number) => `${month}-${pad(day)}`;
