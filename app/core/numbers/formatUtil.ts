import { UNKNOWN } from './rates';

type Value = number | string | null | undefined;

const SHORT_UNITS: [number, string][] = [
  [1e9, 'G'],
  [1e6, 'M'],
  [1e3, 'K'],
];

/** At most three decimals. Fifteen digits hide that 1.0005 is stored slightly below its half. */
function thousandths(value: number) {
  if (Number.isInteger(value)) return value;
  return (Math.sign(value) * Math.round(Number((Math.abs(value) * 1000).toPrecision(15)))) / 1000;
}

/** Not the formatter of the platform: on phones each of its calls costs more than drawing the text. */
function group(value: number, thousands: string, decimals: string) {
  const [whole = '', fraction] = String(thousandths(value)).split('.');
  return whole.replace(/\B(?=(\d{3})+$)/g, thousands) + (fraction ? decimals + fraction : '');
}

export const FormatUtil = {
  /** Money: 1500000 is 1.500.000. A price that could not be read is not 0. */
  formatNumberShortCurrency(value: Value) {
    if (Number.isNaN(value)) return UNKNOWN;
    return group(Number(value) || 0, '.', ',');
  },

  /** The amount in a money input. Only digits count, a sign or a decimal comma does not. */
  formatShortCurrencyToNumber(value: Value) {
    return Number(String(value ?? '').replace(/\D/g, ''));
  },

  /** For cards and charts: 1250000 is 1.3M. */
  formatNumber(value: number) {
    if (Number.isNaN(value)) return UNKNOWN;
    const amount = Math.round(Math.abs(value) * 100) / 100;
    const [size, unit] = SHORT_UNITS.find(([least]) => amount >= least) ?? [1, ''];
    const short = unit ? (amount / size).toFixed(1).replace(/\.0$/, '') : String(amount);
    return (value < 0 ? '-' : '') + short + unit;
  },

  formatPercent(value: Value) {
    return group(Math.max(Number(value) || 0, 0), ',', '.');
  },
};
