import { FormatUtil } from '@/core/numbers';

/**
 * Amounts are typed in thousands: a first digit counts as thousands, and each further one takes the place of the
 * first zero that was not typed. `previous` is the amount that the field showed before the key; a key that is no digit
 * leaves it as it is.
 */
export function toCurrency(typed: number, previous = 0): number {
  if (typed <= previous) return typed;
  if (typed >= 1 && typed <= 999) return typed * 1000;
  const digit = typed - previous * 10;
  if (digit < 1 || digit > 9) return typed;
  if (previous < 100_000) return previous % 1000 === 0 ? previous * 10 + digit * 1000 : typed;
  const zeros = /0*$/.exec(String(previous))?.[0].length ?? 0;
  return zeros > 0 ? previous + digit * 10 ** (Math.min(zeros, 3) - 1) : typed;
}

/** An amount in a field. A fraction would show a comma, and reading its digits back would multiply the amount. */
export const shownAmount = (amount: number) => FormatUtil.formatNumberShortCurrency(Math.round(amount));

/** The amount after a key press in a field that showed `previous`. */
export const typedAmount = (text: string, previous: number) =>
  toCurrency(
    FormatUtil.formatShortCurrencyToNumber(text),
    FormatUtil.formatShortCurrencyToNumber(shownAmount(previous)),
  );
