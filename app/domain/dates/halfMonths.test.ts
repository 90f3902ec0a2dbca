/*
 * Pins the half-month periods at their edges: the 15th against the 16th, the turn of a year, and
 * February with 28 or 29 days. One table moves a step either way; the last test walks a whole year
 * back.
 */
import { generatePeriods, getNextPeriod, getPeriod, getPreviousPeriod } from '.';

const span = ({ fromDate, toDate }: { fromDate: string; toDate: string }) => `${fromDate} ${toDate}`;

test.each([
  ['2024-02-20', '2024-02-01 2024-02-15', '2024-02-16 2024-02-29', '2024-03-01 2024-03-15'],
  ['2024-03-15', '2024-02-16 2024-02-29', '2024-03-01 2024-03-15', '2024-03-16 2024-03-31'],
  ['2024-03-16', '2024-03-01 2024-03-15', '2024-03-16 2024-03-31', '2024-04-01 2024-04-15'],
  ['2024-01-10', '2023-12-16 2023-12-31', '2024-01-01 2024-01-15', '2024-01-16 2024-01-31'],
  ['2023-12-20', '2023-12-01 2023-12-15', '2023-12-16 2023-12-31', '2024-01-01 2024-01-15'],
  ['2023-03-05', '2023-02-16 2023-02-28', '2023-03-01 2023-03-15', '2023-03-16 2023-03-31'],
])('the half month of %s, and those before and after it', (date, before, own, after) => {
  // For 2024-03-15 the step back gives -1 halves: rounding down lands in February, and the odd
  // remainder picks its second half.
  expect([getPreviousPeriod(date), getPeriod(date), getNextPeriod(date)].map(span)).toEqual([before, own, after]);
});

test('a year of half months, the one under way first', () => {
  const periods = generatePeriods('2024-03-15');
  expect(periods).toHaveLength(24);
  expect(periods[0]).toEqual({ id: 0, name: 'Kỳ 1 - 03.2024', fromDate: '2024-03-01', toDate: '2024-03-15' });
  // 23 halves back from March 2024 is 12 months down, second half.
  expect(periods[23]).toEqual({ id: 23, name: 'Kỳ 2 - 03.2023', fromDate: '2023-03-16', toDate: '2023-03-31' });
  expect(generatePeriods('2024-03-16')[0]?.name).toBe('Kỳ 2 - 03.2024');
});
