import { SessionStore } from '@/data/stores';
import { RouteInfoUtil } from '@/domain/packed';
import type { TripTicket } from '@/domain/records';

/**
 * Where stretches are sold, the map shows the one of a ticket that was opened from elsewhere. The departures of that
 * stretch are read; the trip is one of them, and stays in sight until then.
 */
export function showStretchOf({ fromArea, toArea }: TripTicket) {
  const { isStageMode, trip } = SessionStore;
  if (!isStageMode) return;
  SessionStore.choose({ fromArea: RouteInfoUtil.getArea(fromArea), toArea: RouteInfoUtil.getArea(toArea) });
  if (!trip || SessionStore.trips.length > 0) return;
  SessionStore.setTrips([trip]);
  void SessionStore.fetchSession();
}
