import type { Fields } from '../../http/fields';

/** A discount for a single departure, as its client described it. */
export type TripDiscount = Fields & { id: number; type: number; trip_id: number };
