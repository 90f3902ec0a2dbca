import { changeOf, toPercent } from '@/core/numbers';

/** How a figure has moved since the half month before. */
export interface Movement {
  /** In per cent, never negative */
  change: number;
  isUp: boolean;
}

/** Without the half month before there is nothing to tell. A figure that stayed the same has not gone up. */
export const movementOf = (now: number, before: number | undefined): Movement | undefined =>
  before === undefined ? undefined : { change: changeOf(now, before), isUp: toPercent(now) > toPercent(before) };
