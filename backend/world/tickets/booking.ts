import { number, text, type Fields } from '../../http/fields';
import { refuse } from '../../http/refusal';
import type { World } from '../world';
import { giveCodes } from './codes';
import { record } from './history';
import { readMoment } from '../moments';
import { areaText } from '../company/places';
import { endsOf } from '../company/routes';
import { sellerText, worksFor, type Seller } from '../people/sellers';
import { clash } from './stretch';
import { blankTicket, customerText, hasSeat, type Ticket } from './tickets';
import { departureOf, routeOf, runs, seatsOn, writeTrip } from '../trips/trips';

const TAKEN = 'đã có khách trên chặng này, vui lòng chọn ghế khác';

/** Refuses the whole request when one of its tickets needs a seat that another one has. */
export function assertFree(world: World, wanted: readonly Ticket[], tickets: readonly Ticket[]) {
  const refused = wanted.find((ticket) => tickets.some((other) => clash(world, ticket, other)));
  if (refused) refuse(`Ghế ${refused.seatCode.split('|')[0]} ${TAKEN}`, 'SEAT_TAKEN');
}

/** Refuses the whole request when a ticket comes to a bus that does not run, or to a seat that the bus lacks. */
export function assertPlaces(world: World, tickets: readonly Ticket[]) {
  for (const ticket of tickets) {
    const departure = departureOf(ticket);
    if (!runs(world, departure)) refuse('Không tìm thấy chuyến', 'TRIP_NOT_FOUND');
    if (hasSeat(ticket) && !seatsOn(world, departure).includes(ticket.seatCode)) {
      refuse(`Xe không có ghế ${ticket.seatCode.split('|')[0]}`, 'SEAT_NOT_FOUND');
    }
  }
}

/** What clients hear: enough to know that they should read again. */
export const brief = ({ id, status, code, bookingCode, tripId }: Ticket) => ({
  Id: id,
  Status: status,
  Code: code,
  BookingCode: bookingCode,
  TripId: tripId,
});

/** Holds free seats for a seller: one ticket a seat, all of them or none. */
export function holdSeats(world: World, seller: Seller, asked: Fields): Ticket[] {
  const route = routeOf(world, number(asked.trip));
  const tripDate = readMoment(text(asked.trip_date));
  if (!route || !worksFor(seller, route.companyId)) return refuse('Không tìm thấy tuyến');
  const seats = text(asked.seats).split(',').filter(Boolean);
  if (seats.length === 0) return refuse('Chưa chọn ghế');

  const ends = endsOf(route);
  const fromId = number(asked.from) || ends.fromId;
  const toId = number(asked.to) || ends.toId;
  const customerInfo = customerText({ phone: text(asked.customer_phone), name: text(asked.customer_name) });
  const tickets = seats.map((seatCode): Ticket => ({
    ...blankTicket,
    id: world.nextId(),
    companyId: route.companyId,
    tripId: route.id,
    tripDate,
    seatCode,
    fromId,
    toId,
    fromArea: areaText(fromId),
    toArea: areaText(toId),
    pickupDate: readMoment(text(asked.pickup_date)) || tripDate,
    fare: number(asked.fare),
    customerInfo,
    agentId: seller.officeId,
    agentInfo: sellerText(world, seller),
    createdUser: seller.user.username,
    isPrgCreatedDate: world.clock.wall(),
    createdType: number(asked.created_type) || 1,
    ticketSource: number(asked.ticket_source),
  }));
  assertPlaces(world, tickets);
  assertFree(world, tickets, [...world.tickets, ...tickets]);

  writeTrip(world, departureOf({ tripId: route.id, tripDate }));
  if (customerInfo) giveCodes(world, tickets);
  world.tickets.push(...tickets);
  tickets.forEach((ticket) => record(world, seller, ticket));
  // The clients reload on changed bookings only, so a new one is told on both channels.
  world.channels.publish(route.companyId, 'booking:post', tickets.map(brief));
  world.channels.publish(route.companyId, 'booking:put', tickets.map(brief));
  return tickets;
}
