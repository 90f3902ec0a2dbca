import { finalFare, nameOf, phoneOf, type Ticket } from '../tickets/tickets';
import { departureOf, routeOf } from '../trips/trips';
import type { World } from '../world';

/** What a notice says about the tickets of one booking. */
export function noticeOfTicket(world: World, ticket: Ticket) {
  const { date, time } = departureOf(ticket);
  const booking = world.tickets.filter(
    (one) => one.id === ticket.id || (ticket.bookingCode !== '' && one.bookingCode === ticket.bookingCode),
  );
  const total = booking.reduce((sum, one) => sum + finalFare(one), 0);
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
    tickets: booking.map(({ code, bookingCode, seatCode, firstUserUpdated, agentId, paymentInfo }) => ({
      Code: code,
      BookingCode: bookingCode,
      SeatCode: seatCode,
      FirstUserUpdated: firstUserUpdated,
      AgentId: agentId,
      PaymentInfo: paymentInfo,
    })),
  };
}
