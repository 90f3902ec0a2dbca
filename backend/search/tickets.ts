import { number, text, type Fields } from '../http/fields';
import { companyOf } from '../http/scope';
import type { UserCall } from '../http/service';
import type { Ticket } from '../world';
import { instantOf } from '../world/clock';
import { finalFare, nameOf, phoneOf } from '../world/tickets/tickets';
import { routeOf } from '../world/trips/trips';
import { findsCode, findsName, findsPhone } from './compare';

type Test = (ticket: Ticket, asked: string) => boolean;

/** What a parameter of the search asks of a ticket. One that is empty or missing asks nothing. */
const filters: Readonly<Record<string, Test>> = {
  start_date: ({ tripDate }, asked) => tripDate >= asked.slice(0, 16),
  end_date: ({ tripDate }, asked) => tripDate <= asked.slice(0, 16),
  is_show_on_bks: ({ isShowOnBks }, asked) => isShowOnBks === Number(asked),
  created_user: ({ createdUser }, asked) => createdUser === asked,
  agent_id: ({ agentId }, asked) => agentId === Number(asked),
  phone: ({ customerInfo }, asked) => findsPhone(phoneOf(customerInfo), asked),
  customer_name: ({ customerInfo }, asked) => findsName(nameOf(customerInfo), asked),
  code: ({ code }, asked) => findsCode(code, asked),
  booking_code: ({ bookingCode }, asked) => findsCode(bookingCode, asked),
};

/** The tickets that a keyword finds, a record for each; the answer is the list itself. */
export function findTickets({ world, query, caller }: UserCall): Fields[] {
  const companyId = companyOf(caller, query.comp_id);
  const asked = Object.entries(filters).flatMap(([name, fits]) => {
    const value = text(query[name]);
    return value === '' ? [] : [(ticket: Ticket) => fits(ticket, value)];
  });
  const found = world.tickets.filter((ticket) => ticket.companyId === companyId && asked.every((fits) => fits(ticket)));
  return found.map((ticket) => ({
    id: ticket.id,
    status: ticket.status,
    bus_operator_status: number(ticket.busOperatorStatus),
    customer_id: phoneOf(ticket.customerInfo),
    customer_name: nameOf(ticket.customerInfo),
    customer_phone: phoneOf(ticket.customerInfo),
    trip_id: ticket.tripId,
    trip_name: routeOf(world, ticket.tripId)?.name,
    from_id: ticket.fromId,
    to_id: ticket.toId,
    // Unlike the operator system, this service sends real moments.
    trip_date: new Date(instantOf(ticket.tripDate)).toISOString(),
    fare: finalFare(ticket),
    seat_code: ticket.seatCode,
    code: ticket.code,
    booking_code: ticket.bookingCode,
  }));
}
