import { withinTime } from '@/platform/withinTime';

const PATIENCE = 4000;

/**
 * An answer that the start can do without, or nothing when it does not come soon: a phone may call a dead line
 * connected, and whoever has worked on it before gets in all the same.
 */
export const ifSoon = <Answer>(answer: Promise<Answer>) => withinTime(answer, PATIENCE);
