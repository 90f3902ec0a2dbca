import { incidents } from './incidents';
import { onlineBookings, onlineRevenue, onlineTickets } from './onlineSales';
import type { Query } from './question';
import { seatsByDeparture, seatsByRoute, seatsInTotal } from './seats';

/** The reports that clients ask for, by number. */
export const queries: Readonly<Record<string, Query>> = {
  4119: onlineTickets,
  4266: seatsByRoute,
  4267: seatsByDeparture,
  4536: onlineRevenue,
  6436: seatsInTotal,
  8617: incidents,
  9278: onlineBookings,
};
