import { finalFare, nameOf, phoneOf, type Ticket } from '../tickets/tickets';
import { departureOf, routeOf } from '../trips/trips';
import type { World } from '../world';

const bookingOf = ({ tickets }: World, { id, bookingCode }: Ticket) =>
  tickets.filter((one) => one.id === id || (bookingCode !== '' && one.bookingCode === bookingCode));

/** What a notice says about a ticket and those that it is about too: its whole booking, unless told. */
export function noticeOfTicket(world: World, ticket: Ticket, tickets: readonly Ticket[] = bookingOf(world, ticket)) {
  const { date, time } = departureOf(ticket);
  const total = tickets.reduce((sum, one) => sum + finalFare(one), 0);
  return {
    trip_id: ticket.tripId,
    trip_name: routeOf(world, ticket.tripId)?.name,
    trip_date: date,
    trip_time: time,
    from_id: ticket.fromId,
    to_id: ticket.toId,
    customer_phone: phoneOf(ticket.customerInfo),
    customer_name: nameOf(ticket.customerInfo),
    amount: total,
    total_amount: total,
    tickets: tickets.map(({ code, bookingCode, seatCode, firstUserUpdated, agentId, paymentInfo }) => ({
      Code: code,
      BookingCode: bookingCode,
      SeatCode: seatCode,
      FirstUserUpdated: firstUserUpdated,
      AgentId: agentId,
      PaymentInfo: paymentInfo,
    })),
  };
}
