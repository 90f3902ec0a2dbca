import { FormatUtil, NumberUtil } from '.';

test.each([
  [0, '0'],
  ['', '0'],
  ['đồng', '0'],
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
