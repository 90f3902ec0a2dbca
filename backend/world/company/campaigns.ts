import type { Fields } from '../../http/fields';

/** A discount for a single departure, as its client described it. */
export type Campaign = Fields & { id: number; type: number; trip_id: number };
