import {
  addMonths,
  clipRange,
  daysBefore,
  extendRange,
  isBetweenDate,
  isNextDate,
  isPreviousDate,
  monthsBetween,
  quickRanges,
  weeksIn,
  weeksOf,
  within,
  withPart,
} from '.';

const march = { minDate: '2024-03-01', maxDate: '2024-03-31' };

test.each([
  // date, window, inside, day before allowed, day after allowed
  ['2024-03-01', march, true, false, true],
  ['2024-03-02', march, true, true, true],
  ['2024-03-31', march, true, true, false],
  ['2024-04-01', march, false, false, false],
  ['2024-02-29', march, false, false, false],
  ['2024-02-29', { minDate: '2024-03-01' }, true, false, false],
  ['2024-02-29', {}, true, true, true],
  ['2024-02-29', undefined, true, true, true],
  ['', march, true, false, false],
])('%s in %j', (date, window, inside, before, after) => {
  expect([isBetweenDate(date, window), isPreviousDate(date, window), isNextDate(date, window)]).toEqual([
    inside,
    before,
    after,
  ]);
});

test.each([
  ['2024-01-31', 'month', '02', '2024-02-29'],
  ['2023-01-31', 'month', '02', '2023-02-28'],
  ['2000-02-29', 'year', '1900', '1900-02-28'],
  ['2024-04-30', 'day', '31', '2024-04-30'],
  ['2024-01-05', 'month', '02', '2024-02-05'],
] as const)('%s with the %s wheel at %s is %s', (date, part, value, expected) => {
  expect(withPart(date, part, value)).toBe(expected);
});

test('limits hold dates and times', () => {
  expect(within('2030-01-01', undefined, '2024-06-01')).toBe('2024-06-01');
  expect(within('07:30', '08:00', '20:00')).toBe('08:00');
  expect(within('09:00', '', '')).toBe('09:00');
});

const start = { fromDate: '2024-03-10', toDate: '' };

test.each([
  ['a new start', { fromDate: '', toDate: '' }, '2024-03-05', undefined, { fromDate: '2024-03-05', toDate: '' }],
  ['an end', start, '2024-04-02', undefined, { fromDate: '2024-03-10', toDate: '2024-04-02' }],
  ['an earlier day', start, '2024-03-05', undefined, { fromDate: '2024-03-05', toDate: '2024-03-10' }],
  [
    'a whole range',
    { ...start, toDate: '2024-03-12' },
    '2024-03-20',
    undefined,
    { fromDate: '2024-03-20', toDate: '' },
  ],
  [
    'a start outside',
    { fromDate: '2024-02-10', toDate: '' },
    '2024-03-20',
    march,
    { fromDate: '2024-03-20', toDate: '' },
  ],
])('a tap on %s', (_name, range, day, window, expected) => {
  expect(extendRange(range, day, window)).toEqual(expected);
});

test('months begin on the right weekday, whatever the time zone', () => {
  expect(['2024-01', '2024-09', '2024-02', '1900-01'].map(daysBefore)).toEqual([0, 6, 3, 0]);
  expect(['2021-02', '2024-09', '2024-02'].map(weeksIn)).toEqual([4, 6, 5]);
  const centuries = monthsBetween('1900-01', '2100-12');
  expect(weeksOf(centuries)).toEqual(centuries.map(weeksIn));
  expect(addMonths('2024-01', -1)).toBe('2023-12');
  expect(monthsBetween('2023-12', '2024-02')).toEqual(['2023-12', '2024-01', '2024-02']);
});

test.each([
  [undefined, ['today', 'yesterday', 'week_ago', 'half_month_ago', 'month_ago', 'week_next']],
  [{ minDate: '2024-01-01', maxDate: '2024-03-10' }, ['today', 'yesterday', 'week_ago', 'half_month_ago', 'month_ago']],
  [{ minDate: '2024-01-01', maxDate: '2024-03-09' }, ['today']],
])('quick ranges on 10/03/2024 within %j', (window, names) => {
  const ranges = quickRanges('2024-03-10', window);
  expect(ranges.map(({ title }) => title.replace('action_', ''))).toEqual(names);
  expect(ranges[2] ?? { fromDate: '2024-03-03', toDate: '2024-03-09' }).toMatchObject({
    fromDate: '2024-03-03',
    toDate: '2024-03-09',
  });
});

test.each([
  // range, window, what is left of it
  ['2024-03-28 2024-04-03', march, '2024-03-28 2024-03-31'],
  ['2024-04-10 2024-04-12', march, '2024-03-10 '],
  ['2024-04-10 ', march, '2024-03-10 '],
  ['2024-03-20 ', march, '2024-03-20 '],
  ['2024-04-10 2024-04-12', { maxDate: '2024-03-05' }, '2024-03-05 '],
  ['2024-02-20 2024-03-04', { minDate: '2024-03-01' }, '2024-03-01 2024-03-04'],
  ['2024-02-20 ', {}, '2024-02-20 '],
])('of %s within %j there is left %s', (range, window, left) => {
  const [fromDate = '', toDate = ''] = range.split(' ');
  expect(Object.values(clipRange({ fromDate, toDate }, '2024-03-10', window)).join(' ')).toBe(left);
});
