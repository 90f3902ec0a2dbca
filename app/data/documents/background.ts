import { oneByOne } from '@/core/latest/inTurn';
import { withinTime } from '@/platform/withinTime';

/** A service that hangs holds up no other work for longer. */
const PATIENCE = 10_000;

let last: Promise<unknown> = Promise.resolve();

/**
 * Lets documents follow their tickets though nobody waits for it. One piece of work after the other, for passengers may
 * share a document.
 */
export function inBackground<Result>(work: () => Promise<Result>): Promise<Result | undefined> {
  const own = oneByOne('documents', work);
  last = withinTime(own, PATIENCE);
  return own;
}

/** Until then documents may say what their tickets cost before. */
export const areUpToDate = () => last;
