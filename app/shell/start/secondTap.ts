import { AppSession } from '@/core/session';

/** So soon after a tap, in milliseconds, and so near to it, another one is the second half of a double tap. */
const SOON = 350;
const NEAR = 30;

let first = { x: 0, y: 0, at: 0, route: '' };

/**
 * A screen opens at once, and its main button often lies where the one was that opened it: the second half of a double
 * tap on "pay" would take the money unseen. It was meant for the screen before. `isSingle` is known of some taps.
 */
export function isMeantForFormer(x: number, y: number, isSingle = false): boolean {
  const tap = { x, y, at: Date.now(), route: AppSession.currentRouteName };
  const isSecond = !isSingle && tap.at - first.at < SOON && Math.hypot(x - first.x, y - first.y) < NEAR;
  if (isSecond && tap.route !== first.route) return true;
  first = tap;
  return false;
}
