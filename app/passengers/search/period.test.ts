import { searchPeriod } from './period';

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 2, 10, 9) }));
afterEach(() => jest.useRealTimers());

test.each([
  ['three days around today', {}, {}, '2026-03-07', '2026-03-13'],
  ['as many days as the record says', { countDate: -5 }, {}, '2026-03-05', '2026-03-15'],
  ['one day ahead', { countDate: 2 }, {}, '2026-03-12', '2026-03-12'],
  ['months', { countMonth: -1, countDate: -5 }, {}, '2026-02-10', '2026-04-10'],
  ["the company's bounds", {}, { minDate: '2026-01-01', maxDate: '2026-05-01' }, '2026-01-01', '2026-05-01'],
  ['one bound alone', {}, { minDate: '2026-03-09' }, '2026-03-07', '2026-03-13'],
])('tickets are looked for within %s', (_name, param, bounds, from, to) => {
  expect(searchPeriod(param, bounds)).toEqual({ from, to });
});
