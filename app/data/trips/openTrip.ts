import type { CallFlags } from '@/core/http';
import { SessionStore } from '@/data/stores';
import type { Area } from '@/domain/packed';
import type { TripRecord } from '@/domain/records';

export interface WantedTrip {
  routeId: string;
  date: string;
  time: string;
  /** The two stops, where the company sells stretches. */
  from?: Area;
  to?: Area;
  /** Finds them on the route, for callers that know no more than ids. */
  stopsOn?: (route: TripRecord) => Pick<WantedTrip, 'from' | 'to'>;
}

/**
 * "no_route": the user may not sell the route, and everything stays as it was. "no_trip": no such departure is on
 * offer. "overtaken": the user has chosen something else meanwhile.
 */
export type SessionTrip =
  { trip: TripRecord } | { trip?: undefined; reason: 'no_route' | 'no_trip' | 'failed' | 'overtaken' };

let turn = 0;

/** Goes to a trip that something else names: a ticket that was found, an online order, a notice. */
export async function openSessionTrip(wanted: WantedTrip, flags: CallFlags = {}): Promise<SessionTrip> {
  const { routeId, date, time } = wanted;
  turn += 1;
  const own = turn;
  const load = async () => (await SessionStore.fetchSession(flags)) === 'loaded';

  if (!SessionStore.loaded && !(await load())) return { reason: 'failed' };
  if (own !== turn) return { reason: 'overtaken' };
  const route = SessionStore.routes.find(({ id }) => id === routeId);
  if (!route) return { reason: 'no_route' };

  const { from: fromArea, to: toArea } = wanted.stopsOn?.(route) ?? wanted;
  // The trip as the timetable has it holds the place until the real one is there.
  const planned: TripRecord = { ...route, id: '', type: 2, baseId: routeId, date, time, isVirtual: true };
  SessionStore.setSession({ refreshing: true, date, route, trip: planned, fromArea, toArea });
  const isLoaded = await load();
  if (own !== turn || SessionStore.date !== date || SessionStore.route?.id !== routeId) return { reason: 'overtaken' };
  if (!isLoaded) return { reason: 'failed' };
  const trip = SessionStore.trips.find((one) => one.baseId === routeId && one.date === date && one.time === time);
  if (!trip) return { reason: 'no_trip' };
  SessionStore.setTrip(trip);
  return { trip };
}
