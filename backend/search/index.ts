import type { Service } from '../http/service';
import { bookingPage, countBookings } from './onlineBookings';
import { findTickets } from './tickets';

export const searchService: Service = {
  prefix: '/search',
  signedIn: {
    'GET /qktrip/code': findTickets,
    'GET /daterange': bookingPage,
    'GET /daterange/count': countBookings,
  },
};
