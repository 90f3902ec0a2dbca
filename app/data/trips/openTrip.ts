import { DialogAlertHolder } from '@/core/dialogs';
import { DateUtil } from '@/core/dates';
import type { CallFlags } from '@/core/http';
import { alertText } from '@/core/texts';
import { SessionStore, TicketStore } from '@/data/stores';
import { RouteInfoUtil, type Area } from '@/domain/packed';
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

/** The stops that something names by their ids. They count only where stretches are sold. */
export const stopsOf =
  ({ fromId, toId }: { fromId: string; toId: string }): NonNullable<WantedTrip['stopsOn']> =>
  (route) => {
    const stops = SessionStore.isStageMode ? RouteInfoUtil.getRoutes(route.routeInfo) : [];
    const stop = (wanted: string) => stops.find(({ id }) => id === wanted);
    return { from: stop(fromId), to: stop(toId) };
  };

/**
 * "no_route": the user may not sell the route, and everything stays as it was. "no_trip": no such departure is on
 * offer. "overtaken": the user has chosen something else meanwhile.
 */
export type SessionTrip =
  { trip: TripRecord } | { trip?: undefined; reason: 'no_route' | 'no_trip' | 'failed' | 'overtaken' };

const isDate = (text: string) => DateUtil.convert(text, 'YYYY-MM-DD') === text;

let turn = 0;

/** Goes to a trip that something else names: a ticket that was found, an online order, a notice. */
export async function openSessionTrip(wanted: WantedTrip, flags: CallFlags = {}): Promise<SessionTrip> {
  const { routeId, date, time } = wanted;
  if (!isDate(date)) return { reason: 'no_trip' };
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
  SessionStore.setSession({ refreshing: true, isNamed: true, date, route, trip: planned, fromArea, toArea });
  const isLoaded = await load();
  if (own !== turn || SessionStore.date !== date || SessionStore.route?.id !== routeId) return { reason: 'overtaken' };
  if (!isLoaded) return { reason: 'failed' };
  const trip = SessionStore.trips.find((one) => one.baseId === routeId && one.date === date && one.time === time);
  if (!trip) return { reason: 'no_trip' };
  SessionStore.setTrip(trip);
  return { trip };
}

/** Tells the user that a trip is not theirs to see. One that failed to load has said so itself. */
export function tellUnreachable(opened: SessionTrip) {
  if (opened.trip || (opened.reason !== 'no_route' && opened.reason !== 'no_trip')) return;
  DialogAlertHolder.alert(...alertText('permission_ticket'));
}

/** Goes from a trip that another list shows to the sale of its seats, from end to end where stretches are sold. */
export async function openForSale({ baseId: routeId, date, time, routeInfo }: TripRecord): Promise<boolean> {
  TicketStore.reset();
  const stops = RouteInfoUtil.getRoutes(routeInfo);
  const ends = { from: stops[0], to: stops.at(-1) };
  const opened = await openSessionTrip({ routeId, date, time, stopsOn: () => (SessionStore.isStageMode ? ends : {}) });
  tellUnreachable(opened);
  return opened.trip !== undefined;
}
