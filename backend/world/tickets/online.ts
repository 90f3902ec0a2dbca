import type { Fields } from '../../http/fields';
import { announceTickets } from '../notices/notices';
import type { World } from '../world';
import type { Seller } from '../people/sellers';
import { holdSeats } from './booking';
import { CANCELLED, isLive, type Ticket } from './tickets';
import { changeTickets } from './ticketChanges';
import { hasAccount } from '../people/people';
import { userOf } from '../people/users';

/** Offices sell under smaller numbers, drivers under 600. */
export const isOnline = ({ ticketSource }: Ticket) => ticketSource >= 200 && ticketSource !== 600;

/** A passenger who books, changes or cancels without an office. */
export function passenger(world: World, companyId: number): Seller {
  const holder = world.people.find(hasAccount);
  if (!holder) throw new Error('A world without users');
  return { user: { ...userOf(holder), username: 'KWB', isStaff: false }, companyId, officeId: 0 };
}

/** The tickets with which the bookings begin that wait for the office, the oldest booking first. */
export const waitingBookings = ({ tickets }: World) =>
  tickets
    .filter((ticket) => isOnline(ticket) && isLive(ticket) && !ticket.isOpxConfirmed && !ticket.soldDate)
    .filter(({ customerStatus }) => customerStatus === 0)
    .filter(({ bookingCode }, index, all) => all.findIndex((one) => one.bookingCode === bookingCode) === index)
    .sort((a, b) => a.isPrgCreatedDate.localeCompare(b.isPrgCreatedDate));

/** The tickets of an online booking. */
export const ticketsOfBooking = (world: World, code: string) =>
  world.tickets.filter(({ bookingCode }) => bookingCode !== '' && bookingCode === code);

/** Whatever the passenger changes, the office has to confirm again. */
export const changeOnline = (world: World, tickets: readonly Ticket[], changes: object) =>
  changeTickets(
    world,
    passenger(world, tickets[0]?.companyId ?? 0),
    tickets.map(({ id }) => ({ ...changes, id, is_opx_confirmed: 0 })),
  );

export const cancelBooking = (world: World, seller: Seller, tickets: readonly Ticket[], reason: string) =>
  changeTickets(
    world,
    seller,
    tickets.map(({ id }) => ({ id, status: CANCELLED, cancel_type: '1', cancel_info: reason })),
  );

/** A passenger books seats, and the company hears of it. */
export function bookOnline(world: World, companyId: number, asked: Fields, customer: Fields): Ticket[] {
  const held = holdSeats(world, passenger(world, companyId), { ...asked, ticket_source: 200 });
  const booked = changeOnline(world, held, { customer });
  announceTickets(world, 'pay_at_operator', booked);
  return booked;
}

/** A passenger gives up a booking, and the company hears of it. */
export function giveUpOnline(world: World, tickets: readonly Ticket[], reason: string): Ticket[] {
  const cancelled = cancelBooking(world, passenger(world, tickets[0]?.companyId ?? 0), tickets, reason);
  announceTickets(world, 'cancelled_ticket', cancelled);
  return cancelled;
}
