import { onlineBookings } from './onlineBookings';
import type { Query } from './question';

/** The reports that clients ask for, by number. */
export const queries: Readonly<Record<string, Query>> = {
  9278: onlineBookings,
};
