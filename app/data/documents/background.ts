import { inTurn } from '@/core/latest/inTurn';

let underWay: Promise<unknown> = Promise.resolve();

/**
 * Lets documents follow their tickets though nobody waits for it. One piece of work after the other, for passengers may
 * share a document.
 */
export function inBackground<Result>(name: string, work: () => Promise<Result>): Promise<Result | undefined> {
  const own = inTurn('documents', name, work);
  underWay = Promise.allSettled([underWay, own]);
  return own;
}

/** Until then documents may say what their tickets cost before. */
export const areUpToDate = () => underWay;
