import { elapsed } from '@/core/dates';
import { surfaceNow } from '@/ui/overlay';

/** So soon after a tap, in milliseconds, and so near to it, another one is the second half of a double tap. */
const SOON = 350;
const NEAR = 30;

let first = { x: 0, y: 0, at: -Infinity, surface: '' };

/**
 * A screen opens at once, and its main button often lies where the one was that opened it: the second half of a double
 * tap on "pay" would take the money unseen. A dialog closes as quickly, and what lay below it would get that half. It
 * was meant for what stood there before. `isSingle` is known of some taps.
 */
export function isMeantForFormer(x: number, y: number, isSingle = false): boolean {
  const tap = { x, y, at: elapsed(), surface: surfaceNow() };
  const isSecond = !isSingle && tap.at - first.at < SOON && Math.hypot(x - first.x, y - first.y) < NEAR;
  if (isSecond && tap.surface !== first.surface) return true;
  first = tap;
  return false;
}
