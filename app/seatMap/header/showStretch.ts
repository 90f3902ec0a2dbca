import { SessionStore } from '@/data/stores';
import type { TripTicket } from '@/domain/records';
import { stretchToShow } from '@/domain/seats';

/**
 * Where stretches are sold, the map shows the one of a ticket that was opened from elsewhere. The departures of that
 * stretch are read; the trip is one of them, and stays in sight until then.
 */
export function showStretchOf(ticket: TripTicket) {
  const { isStageMode, trip } = SessionStore;
  if (!isStageMode || !trip) return;
  const { from, to } = stretchToShow(ticket, trip);
  SessionStore.choose({ fromArea: from, toArea: to });
  // It is no ticket of this stretch then, but one of the full route.
  if (from.id !== ticket.fromId || to.id !== ticket.toId) SessionStore.assign({ isFromArea: false, isToArea: false });
  if (SessionStore.trips.length > 0) return;
  SessionStore.setTrips([trip]);
  void SessionStore.fetchSession();
}
