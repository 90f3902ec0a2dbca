import { SessionStore } from '@/data/stores';
import type { Area } from '@/domain/packed';
import type { TripRecord, TripTicket } from '@/domain/records';
import { stretchToShow } from '@/domain/seats';

/** The departures between two stops are read; the trip is one of them, and stays in sight until then. */
export function showStops(trip: TripRecord, fromArea: Area, toArea: Area) {
  SessionStore.choose({ fromArea, toArea });
  if (SessionStore.trips.length > 0) return;
  SessionStore.setTrips([trip]);
  void SessionStore.fetchSession();
}

/** Where stretches are sold, the map shows the one of a ticket that was opened from elsewhere. */
export function showStretchOf(ticket: TripTicket) {
  const { isStageMode, trip } = SessionStore;
  if (!isStageMode || !trip) return;
  const { from, to } = stretchToShow(ticket, trip);
  showStops(trip, from, to);
  // It is no ticket of this stretch then, but one of the full route.
  if (from.id !== ticket.fromId || to.id !== ticket.toId) SessionStore.assign({ isFromArea: false, isToArea: false });
}
