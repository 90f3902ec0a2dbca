import type { Service } from '../http/service';
import { bookingPage, countBookings } from './onlineBookings';

export const searchService: Service = {
  prefix: '/search',
  signedIn: {
    'GET /daterange': bookingPage,
    'GET /daterange/count': countBookings,
  },
};
