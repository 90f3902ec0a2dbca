import { changeOf, FormatUtil, NumberUtil, toPercent } from '.';

test.each([
  [0, '0'],
  ['', '0'],
  ['đồng', '0'],
  [NaN, '–'],
  [undefined, '0'],
  [-2500, '-2.500'],
  [-250000, '-250.000'],
  ['1500', '1.500'],
  [1234.5678, '1.234,568'],
  [1.0005, '1,001'],
  [-0.0001, '0'],
])('money %s is shown as %s', (value, text) => {
  expect(FormatUtil.formatNumberShortCurrency(value)).toBe(text);
});

test.each([
  ['1.500.000 đ', 1500000],
  [-5, 5],
  ['', 0],
])('the money input %s holds %s', (text, amount) => {
  expect(FormatUtil.formatShortCurrencyToNumber(text)).toBe(amount);
});

test.each([
  [0.004, '0'],
  [12.345, '12.35'],
  [999, '999'],
  [999.996, '1K'],
  [-2500, '-2.5K'],
  [999950, '1000K'],
  [1150000, '1.1M'],
  [1250000, '1.3M'],
  [1e9, '1G'],
  [NaN, '–'],
])('%s is shortened to %s', (value, text) => {
  expect(FormatUtil.formatNumber(value)).toBe(text);
});

test.each([
  [-3, '0'],
  ['12.5', '12.5'],
  [1234.5678, '1,234.568'],
])('the rate %s is shown as %s', (value, text) => {
  expect(FormatUtil.formatPercent(value)).toBe(text);
});

test('both ends can be drawn', () => {
  const drawn = new Set(Array.from({ length: 200 }, () => NumberUtil.getRandomIntInclusive(0.5, 3.5)));
  expect([...drawn].sort()).toEqual([1, 2, 3]);
});

test.each([
  [0, 0],
  [1 / 3, 33.33],
  [123 / 480, 25.63],
  [1000 / 5001, 20],
  [1.00005, 100.01],
])('the share %s is %s per cent', (share, percent) => {
  expect(toPercent(share)).toBe(percent);
});

test.each([
  [1200000, 1000000, 20],
  [0, 1000000, 100],
  [112345, 100000, 12.35],
  [0.05, 0.06, 16.67],
  [5, 0, 500],
  [0.06, undefined, 6],
  [0, 0, 0],
])('%s after %s is a change by %s per cent', (now, before, change) => {
  expect(changeOf(now, before)).toBe(change);
});
