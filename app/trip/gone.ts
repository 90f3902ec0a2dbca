import { Toast } from '@/core/dialogs';
import { strings } from '@/core/texts';
import { SessionStore, TicketStore } from '@/data/stores';
import type { TripTicket } from '@/domain/records';
import { goneTickets, type TicketsOfTrip } from '@/domain/seats';
import { isSameTrip, tripOfTicket, type TripIdentity } from '@/domain/trips';
import { seatCodes } from './actions/summary';

/** What a colleague has taken off a trip is no longer selected either, and the user is told. */
export function dropGone(trip: TripIdentity, onTrip: TicketsOfTrip) {
  const gone = goneTickets(TicketStore.selected, onTrip, trip);
  if (gone.length === 0) return;
  TicketStore.letGo(new Set(gone.map(({ id }) => id)));
  Toast.show(`${strings('toast_gone_ticket')}: ${seatCodes(gone.map(({ seatInfo }) => seatInfo))}`);
}

/** Reloads bring the tickets of the trip shown. A selected one that travels elsewhere is looked up on its own trip. */
export async function followElsewhere(ticket: TripTicket) {
  const trip = tripOfTicket(ticket);
  if (isSameTrip(trip, SessionStore.trip)) return;
  const onTrip = await TicketStore.followTrip(trip);
  if (onTrip) dropGone(trip, onTrip);
}
