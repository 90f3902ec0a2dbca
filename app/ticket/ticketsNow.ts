import { SessionStore, TicketStore } from '@/data/stores';
import type { TripTicket } from '@/domain/records';
import type { TicketsOfTrip } from '@/domain/seats';
import { isSameTrip, type TripIdentity } from '@/domain/trips';
import { dropGone } from '@/trip/gone';

/** The seat map below a form may have gone on to another departure. */
async function readTickets(trip: TripIdentity): Promise<TicketsOfTrip | undefined> {
  if (!isSameTrip(trip, SessionStore.trip)) return TicketStore.followTrip(trip);
  return (await TicketStore.reload()) === 'loaded' ? TicketStore : undefined;
}

/**
 * The tickets of an open form as they are by now, after a colleague has changed them. Those that have left the trip are
 * missing, and the user is told. Nothing comes back when they cannot be read.
 */
export async function ticketsNow(
  trip: TripIdentity,
  tickets: readonly TripTicket[],
): Promise<readonly TripTicket[] | undefined> {
  const onTrip = await readTickets(trip);
  if (!onTrip) return undefined;
  dropGone(trip, onTrip);
  const byId = new Map(onTrip.tickets.map((ticket) => [ticket.id, ticket]));
  return tickets.flatMap(({ id }) => byId.get(id) ?? []);
}
