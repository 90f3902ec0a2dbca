import { SessionStore } from '@/data/stores';
import { RouteInfoUtil } from '@/domain/packed';
import type { TripTicket } from '@/domain/records';

/** Where stretches are sold, the map shows the one of a ticket that was opened from elsewhere. */
export function showStretchOf({ fromArea, toArea }: TripTicket) {
  const { isStageMode, route, trip } = SessionStore;
  if (!isStageMode || !route) return;
  SessionStore.choose({ fromArea: RouteInfoUtil.getArea(fromArea), toArea: RouteInfoUtil.getArea(toArea) });
  // The trip goes there, as its ticket shows: it stays in sight also where the others cannot be read now.
  if (trip && SessionStore.trips.length === 0) SessionStore.setTrips([trip]);
}
