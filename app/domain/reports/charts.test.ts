import {
  barsOfChart,
  chosenDays,
  daysBeforeRange,
  daysNow,
  numberOfChart,
  offeredRanges,
  slicesOfChart,
  stacksOfChart,
  storedDays,
  timeUntil,
  type ChartRows,
} from '.';

const chart = (...values: unknown[]): ChartRows => ({
  rows: values.map((value, index) => ({ name: `r${index}`, value })),
  units: [],
});

test.each([
  // now, before, value, change, trend
  [[500], [0], 500, 0, 'new'],
  [[250], [200], 250, 25, 'up'],
  [[150], [200], 150, -25, 'down'],
  [[4], [3], 4, 33.33, 'up'],
  [[13.5], [1], 13.5, 1250, 'up'],
  [[100], [60, 40], 100, 0, 'same'],
  [[0], [0], 0, 0, undefined],
  [['12', '', undefined, 'x'], [], 12, 0, 'new'],
])('%j after %j', (now, before, value, change, trend) => {
  expect(numberOfChart(chart(...now), chart(...before))).toEqual({ value, change, trend });
});

test('a row whose own column is 0 shows its general value', () => {
  const rows = [{ revenue: 0, value: 7 }, { revenue: '5', value: 7 }, { value: 1 }];
  expect(numberOfChart({ rows, units: [] }, chart(), { metric: 'revenue' }).value).toBe(13);
});

test.each([
  [
    [10, 10, 10, 10, 10],
    [20, 20, 20, 20, 20],
  ],
  [Array(7).fill(10), [14, 14, 14, 14, 14, 29]],
  [
    [0, 0],
    [0, 0],
  ],
  [[], []],
])('the slices of %j take %j per cent', (values, shares) => {
  const slices = slicesOfChart(chart(...values), {}, 'Khác');
  expect(slices.map(({ share }) => share)).toEqual(shares);
  expect(slices[5]?.name).toBe(shares.length > 5 ? 'Khác' : undefined);
});

test('after ten bars all others are one', () => {
  const bars = barsOfChart(chart(...Array.from({ length: 12 }, (_, index) => 12 - index)), {}, 'Khác');
  expect(bars).toHaveLength(11);
  expect(bars.at(-1)).toEqual({ name: 'Khác', value: 3 });
  const named = { rows: [{ office: 'VP Đà Lạt', revenue: 3 }], units: [] };
  expect(barsOfChart(named, { metric: 'revenue', name: 'office' }, '')).toEqual([{ name: 'VP Đà Lạt', value: 3 }]);
});

test('stacks keep every row, name days as people do, and count 0 for what is missing', () => {
  const rows = [
    { name: '2024-05-14', a: 1, b: '2' },
    { name: 'T5/2024', b: 3 },
  ];
  expect(stacksOfChart({ rows, units: [] }, ['a', 'b'])).toEqual([
    { name: '14/05/2024', values: [1, 2] },
    { name: 'T5/2024', values: [0, 3] },
  ]);
});

test.each([
  ['2024-05-08', '2024-05-14', '2024-05-01', '2024-05-07'],
  ['2024-05-14', '2024-05-14', '2024-05-13', '2024-05-13'],
  ['2024-03-01', '2024-03-02', '2024-02-28', '2024-02-29'],
])('%s to %s compares with %s to %s', (fromDate, toDate, first, last) => {
  expect(daysBeforeRange({ fromDate, toDate })).toEqual({ fromDate: first, toDate: last });
});

const TODAY = '2024-05-14';
const week = { fromDate: '2024-05-07', toDate: '2024-05-13' };

test.each([
  [{}, ['action_today', 'action_week_ago', 'action_month_ago']],
  [{ minDate: '2024-05-01', maxDate: TODAY }, ['action_today', 'action_week_ago']],
  // A range that begins on the first allowed day is not offered.
  [{ minDate: '2024-05-07', maxDate: TODAY }, ['action_today']],
  [{ minDate: '2024-01-01', maxDate: '2024-05-10' }, []],
])('within %j there are offered %j', (window, titles) => {
  expect(offeredRanges(TODAY, window).map(({ title }) => title)).toEqual(titles);
});

test.each([
  // stored, calendar, what is shown, marked
  [undefined, {}, `${TODAY},`, 'action_today'],
  [undefined, { minDate: '2024-01-01', maxDate: '2024-05-10' }, '2024-05-10,', undefined],
  ['2024-05-07,2024-05-13', {}, '2024-05-07,2024-05-13', undefined],
  ['2024-05-14,', {}, '2024-05-14,', undefined],
  ['NaN-NaN-NaN,', {}, `${TODAY},`, 'action_today'],
  ['2024-05-07,Invalid Date', {}, `${TODAY},`, 'action_today'],
  ['2024-02-31,', {}, `${TODAY},`, 'action_today'],
  ['undefined,undefined', {}, `${TODAY},`, 'action_today'],
  ['2024-04-20,2024-05-03', { minDate: '2024-05-01', maxDate: TODAY }, '2024-05-01,2024-05-03', undefined],
  ['2024-04-20,', { minDate: '2024-05-01', maxDate: TODAY }, `${TODAY},`, undefined],
])('the stored range %s within %j shows %s', (stored, window, shown, title) => {
  const days = daysNow(storedDays(stored), TODAY, window);
  expect([`${days.fromDate},${days.toDate}`, days.title]).toEqual([shown, title]);
});

test('a range with a name moves on at midnight, whether it was pressed or picked in the calendar', () => {
  const picked = chosenDays(week, offeredRanges(TODAY));
  expect(picked.title).toBe('action_week_ago');
  expect(daysNow(picked, '2024-05-15')).toMatchObject({ fromDate: '2024-05-08', toDate: '2024-05-14' });
  expect(daysNow(storedDays(), '2024-05-15')).toMatchObject({ fromDate: '2024-05-15', title: 'action_today' });
});

test.each([
  ['2024-05-14T08:30', '2024-05-14T06:10', '2g20ph'],
  ['2024-05-15T07:00', '2024-05-14T22:45', '8g15ph'],
  ['2024-05-14T06:10', '2024-05-14T06:10', '0g0ph'],
  ['2024-05-14T06:10', '2024-05-14T06:10:01', undefined],
])('the bus of %s leaves at %s in %s', (departure, now, left) => {
  expect(timeUntil(Date.parse(departure), Date.parse(now))).toBe(left);
});
