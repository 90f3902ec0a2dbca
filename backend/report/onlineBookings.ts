import { isOnline } from '../world/tickets/online';
import { spanOf, type Query } from './question';

/** How many bookings the company got through the maker's channel. */
export const onlineBookings: Query = ({ world, companyId, where }) => {
  const [from, to] = spanOf(where.filter_18940);
  const booked = world.tickets.filter(
    (ticket) =>
      ticket.companyId === companyId &&
      isOnline(ticket) &&
      ticket.isPrgCreatedDate >= from &&
      ticket.isPrgCreatedDate <= to,
  );
  return [{ 'Ticket.total_booking': new Set(booked.map(({ bookingCode }) => bookingCode)).size }];
};
