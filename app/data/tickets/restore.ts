import { isInDoubt, quiet } from '@/core/http';
import { KWBOpx } from '@/core/services';
import { AppSession, sameCompany } from '@/core/session';
import { events } from '@/data/events';
import { inBackground } from '@/data/documents';
import { TicketStore } from '@/data/stores';
import type { TripRecord, TripTicket } from '@/domain/records';
import { freeingWrites, journeyFields, restoreEntries, type Destination } from '@/domain/tickets';
import { renewDocument } from './renewDocument';
import { sendTickets } from './send';
import { destinationOf, holdSeats, isOwnHold, updateTickets } from './writes';

/**
 * Frees a seat that was held for nothing, if need be once the services can be reached again. Its version goes along: a
 * ticket that was restored all the same, though nobody heard of it, stays.
 */
async function letGo(held: TripTicket): Promise<void> {
  const isCurrent = sameCompany();
  const canceller = { user: AppSession.userInfo, userName: AppSession.userUsername, now: Date.now() };
  const reply = await sendTickets<unknown>({
    send: () => KWBOpx.putTicket({ tickets: freeingWrites([held], canceller) }, quiet),
    find: () => undefined,
    tell: () => undefined,
  });
  if (reply.ok) void TicketStore.reloadTicket();
  if (!isInDoubt(reply)) return;
  const stop = events.on('SOCKET_RECONNECTED', () => {
    stop();
    if (isCurrent()) void letGo(held);
  });
}

/** Holds the seat between the stops where the ticket will travel. */
async function holdFor(cancelled: TripTicket, destination: Destination): Promise<TripTicket | undefined> {
  const { trip, seat } = destination;
  const { from_id: fromId, from_area: fromArea, to_area: toArea } = journeyFields(cancelled, destination);
  const hold = await holdSeats(trip, [seat], { fromArea, toArea });
  if (hold.kind !== 'written') return undefined;
  if (hold.isReloaded) return hold.tickets[0];
  // The map shows another trip by now, or could not be read.
  const onTrip = await TicketStore.followTrip(trip);
  return onTrip?.tickets.find((ticket) => ticket.seatInfo === seat && ticket.fromId === fromId && isOwnHold(ticket));
}

/**
 * Gives a cancelled ticket a new seat: one is held, takes over its data, and the cancelled ticket leaves its list. What
 * cannot be finished leaves no seat behind. Tells whether it is done; the user has read why not.
 */
export async function restoreTicket(cancelled: TripTicket, trip: TripRecord, seat: string): Promise<boolean> {
  const destination = destinationOf(cancelled, trip, seat);
  const held = await holdFor(cancelled, destination);
  if (!held) return false;
  const outcome = await updateTickets(restoreEntries(cancelled, held, destination));
  if (outcome.kind !== 'written') {
    await letGo(held);
    return false;
  }
  void inBackground(() => renewDocument(cancelled, held, destination));
  return true;
}
