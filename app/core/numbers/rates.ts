/**
 * A share as the percentage that is shown and compared with limits: two decimals, halves upward. Fifteen digits hide that
 * some shares are stored slightly below their half.
 */
export const toPercent = (share: number) => Math.round(Number((share * 10_000).toPrecision(15))) / 100;

/** By how many per cent a figure has moved, in either direction; what was not there before counts whole. */
export const changeOf = (now: number, before = 0) =>
  toPercent(before > 0 ? Math.abs(now - before) / before : Math.max(now, 0));

/** A figure that could not be read is no 0. */
export const UNKNOWN = '–';
