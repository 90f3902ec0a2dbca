import { figuresOf } from '../world/sales/figures';
import { daysOf, type Query } from './question';

/** How many bookings the company got through the maker's channel. Clients ask for no other one. */
export const onlineBookings: Query = ({ world, companyId, where }) => {
  const booked = figuresOf(world, ...daysOf(where.filter_18940))
    .filter((figure) => figure.companyId === companyId && figure.officeId === 0)
    .reduce((sum, { bookings }) => sum + bookings, 0);
  return [{ 'Ticket.total_booking': booked }];
};
