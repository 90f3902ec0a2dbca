/*
 * Checks the chart's arithmetic without drawing it: which half months are shown, how they are
 * labelled and where the points fall.
 */
import { chartPeriods, chartPoints, periodLabel } from './scoreLine';

// The second case crosses a year, where the month must go back from 01 to 12 and only the last
// label names the year.
test.each([
  [
    '2024-03-16',
    ['2024-01-01', '2024-01-16', '2024-02-01', '2024-02-16', '2024-03-01', '2024-03-16'],
    ['Kỳ 1 Th01', 'Kỳ 2 Th01', 'Kỳ 1 Th02', 'Kỳ 2 Th02', 'Kỳ 1 Th03', 'Kỳ 2 03.2024'],
  ],
  [
    '2024-01-01',
    ['2023-10-16', '2023-11-01', '2023-11-16', '2023-12-01', '2023-12-16', '2024-01-01'],
    ['Kỳ 2 Th10', 'Kỳ 1 Th11', 'Kỳ 2 Th11', 'Kỳ 1 Th12', 'Kỳ 2 Th12', 'Kỳ 1 01.2024'],
  ],
])('the chart that ends with %s', (date, periods, labels) => {
  expect(chartPeriods(date)).toEqual(periods);
  // Index 5 is the last of the six periods, the one labelled with its year.
  expect(periods.map((period, index) => periodLabel(period, index === 5).join(' '))).toEqual(labels);
});

/**
 * Six values make columns of 100, so the middles lie at 50, 150 and so on; 120 - 20 leaves 100 for
 * the highest value.
 */
const room = { width: 600, height: 120, top: 20 };

test('each value stands above its own label, also where one is not known', () => {
  // With 10 as the highest, 2 lies at 120 - 0.2 * 100 = 100 and 10 itself at 20. The gap keeps its
  // column, so 4 still stands at 250.
  const points = chartPoints([2, undefined, 4, 3, 5, 10], room);
  expect(points.map((point) => point?.x)).toEqual([50, undefined, 250, 350, 450, 550]);
  expect(points.map((point) => point?.y)).toEqual([100, undefined, 80, 90, 70, 20]);
});

// The pair of 8s is not marked because 12 is higher, and a row of zeros has no highest value at
// all.
test.each([
  [[2, 15, 4, 3, 5, 12], [1]],
  [[2, 8, 8, 3, 5, 12], [5]],
  [[0, 0, 0, 0, 0, 0], []],
])('of %j the values at %j stand below their points', (values, below) => {
  const points = chartPoints(values, room);
  expect(points.flatMap((point, index) => (point?.isHighest ? [index] : []))).toEqual(below);
  expect(points.every((point) => point && point.y <= room.height)).toBe(true);
});
