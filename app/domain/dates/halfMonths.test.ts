import { generatePeriods, getPreviousPeriod } from '.';

const span = ({ fromDate, toDate }: { fromDate: string; toDate: string }) => `${fromDate} ${toDate}`;

test.each([
  ['2024-03-15', '2024-02-16 2024-02-29'],
  ['2024-03-16', '2024-03-01 2024-03-15'],
  ['2024-01-10', '2023-12-16 2023-12-31'],
  ['2023-03-01', '2023-02-16 2023-02-28'],
])('before the half month of %s lies %s', (date, expected) => {
  expect(span(getPreviousPeriod(date))).toBe(expected);
});

test('a year of half months, the one under way first', () => {
  const periods = generatePeriods('2024-03-15');
  expect(periods).toHaveLength(24);
  expect(periods[0]).toEqual({ id: 0, name: 'Kỳ 1 - 03.2024', fromDate: '2024-03-01', toDate: '2024-03-15' });
  expect(periods[23]).toEqual({ id: 23, name: 'Kỳ 2 - 03.2023', fromDate: '2023-03-16', toDate: '2023-03-31' });
  expect(generatePeriods('2024-03-16')[0]?.name).toBe('Kỳ 2 - 03.2024');
});
