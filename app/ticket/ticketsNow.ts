import { Toast } from '@/core/dialogs';
import { strings } from '@/core/texts';
import { SessionStore, TicketStore } from '@/data/stores';
import type { TripTicket } from '@/domain/records';
import type { TicketsOfTrip } from '@/domain/seats';
import { isHeld } from '@/domain/tickets';
import { isSameTrip, type TripIdentity } from '@/domain/trips';
import { seatCodes } from '@/trip/actions/summary';
import { dropGone } from '@/trip/gone';

/** The seat map below a form may have gone on to another departure. */
async function readTickets(trip: TripIdentity): Promise<TicketsOfTrip | undefined> {
  if (!isSameTrip(trip, SessionStore.trip)) return TicketStore.followTrip(trip);
  return (await TicketStore.reload()) === 'loaded' ? TicketStore : undefined;
}

/** The next press on the form would give the seat to its own passenger, or to nobody. */
function withoutSold(
  now: readonly TripTicket[],
  opened: readonly TripTicket[],
  isOwnSale: (ticket: TripTicket) => boolean,
) {
  const held = new Set(opened.filter(isHeld).map(({ id }) => id));
  const sold = now.filter((ticket) => held.has(ticket.id) && !isHeld(ticket) && !isOwnSale(ticket));
  if (sold.length === 0) return now;
  TicketStore.letGo(new Set(sold.map(({ id }) => id)));
  Toast.show(`${strings('error_valid_ticket')}: ${seatCodes(sold.map(({ seatInfo }) => seatInfo))}`);
  return now.filter((ticket) => !sold.includes(ticket));
}

/**
 * The tickets of an open form as they are by now, after a colleague has changed them. Those that have left the trip are
 * missing, and so are seats that were only held and have been sold since, unless by the form itself; the user is told.
 * Nothing comes back when they cannot be read.
 */
export async function ticketsNow(
  trip: TripIdentity,
  tickets: readonly TripTicket[],
  isOwnSale: (ticket: TripTicket) => boolean = () => false,
): Promise<readonly TripTicket[] | undefined> {
  const onTrip = await readTickets(trip);
  if (!onTrip) return undefined;
  dropGone(trip, onTrip);
  const byId = new Map(onTrip.tickets.map((ticket) => [ticket.id, ticket]));
  return withoutSold(
    tickets.flatMap(({ id }) => byId.get(id) ?? []),
    tickets,
    isOwnSale,
  );
}
