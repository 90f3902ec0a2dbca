import type { World } from '../world';
import { isLive, type Ticket } from './tickets';

/** A booking gets its codes once somebody travels or pays; its tickets share them. */
export function giveCodes(world: World, tickets: Ticket[]) {
  const uncoded = tickets.filter((ticket) => isLive(ticket) && (!ticket.code || !ticket.bookingCode));
  if (uncoded.length === 0) return;
  const codes = world.nextCodes(uncoded[0]?.companyId ?? 0);
  for (const ticket of uncoded) {
    ticket.code ||= codes.code;
    ticket.bookingCode ||= codes.bookingCode;
    ticket.totalTicket = uncoded.length;
  }
}
