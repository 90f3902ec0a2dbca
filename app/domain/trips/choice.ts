import { DateUtil } from '@/core/dates';
import { RouteInfoUtil } from '@/domain/packed';
import type { StageRecord, TripRecord } from '@/domain/records';
import { minutesSinceDeparture, wallClock } from './clock';

const CANCELLED = 3;

interface AreaGroup {
  details?: { trip_id?: string | number }[] | null;
}

/** The routes that are sold together with one: those of the first area group that has it. */
export function routesSoldWith(routeId: string, groups: unknown): string[] {
  const ids = (Array.isArray(groups) ? (groups as (AreaGroup | null)[]) : []).map((group) =>
    (group?.details ?? []).map(({ trip_id }) => String(trip_id)),
  );
  return ids.find((group) => group.includes(routeId)) ?? [routeId];
}

/** The route to work on after a reload. In stage selling the stops decide, so none is chosen by itself. */
export function chooseRoute(
  routes: readonly TripRecord[],
  chosen: TripRecord | undefined,
  isStageMode: boolean,
  defaultRouteId?: string,
): TripRecord | undefined {
  const wanted = routes.find(({ id }) => id === (chosen ? chosen.id : defaultRouteId));
  if (isStageMode) return chosen && wanted;
  return wanted ?? routes[0];
}

/** Where a round trip goes on: the day after, on the way back where there is such a route. */
export const returnJourney = (
  date: string,
  route: TripRecord | undefined,
  routes: readonly TripRecord[],
) => ({
  date: DateUtil.add(date, 1, 'days'),
  route: route && routes.find(({ fromId, toId }) => fromId === route.toId && toId === route.fromId),
});

/** Whether a trip can be sold from one stop to another. */
export function runsBetween(
  { routeInfo }: Pick<TripRecord, 'routeInfo'>,
  fromId: string,
  toId: string,
): boolean {
  const stops = RouteInfoUtil.getRoutes(routeInfo);
  const from = stops.findIndex(({ id }) => id === fromId);
  return from >= 0 && stops.slice(from + 1).some(({ id }) => id === toId);
}

/** The same departure, though its record may have been written since: a planned one has no id to go by. */
const isReloaded = (
  trip: Pick<TripRecord, 'baseId' | 'id' | 'time'>,
  before: Pick<TripRecord, 'baseId' | 'id' | 'time'>,
) =>
  trip.baseId === before.baseId && ((trip.id !== '' && trip.id === before.id) || trip.time === before.time);

/** The trips that reach the chosen start stop, with the time at which they do. */
export const withStageTimes = (trips: readonly TripRecord[], stages: readonly StageRecord[]): TripRecord[] =>
  trips.flatMap((trip) => {
    const stage = stages.find((entry) => isReloaded(trip, entry));
    const { pickUpDate, pickUpTime } = stage ?? {};
    return pickUpDate && pickUpTime ? [{ ...trip, pickUpDate, pickUpTime }] : [];
  });

/** Today's list begins with the trip that leaves next; those of earlier today stand behind the last one. */
export function fromNow(trips: readonly TripRecord[], date: string, now: number): TripRecord[] {
  const clock = wallClock(now);
  const next = date === clock.date ? trips.findIndex(({ time }) => time >= clock.time) : 0;
  const isLater = trips.some(({ time }) => time > clock.time);
  return next > 0 && isLater ? [...trips.slice(next), ...trips.slice(0, next)] : [...trips];
}

/** The trip to show after a reload: the chosen one as it is now, else the next to leave. */
export function chooseTrip(
  trips: readonly TripRecord[],
  chosen: TripRecord | undefined,
  now: number,
): TripRecord | undefined {
  const open = trips.filter(({ infoStatus }) => infoStatus !== CANCELLED);
  const same = chosen && open.find((trip) => isReloaded(trip, chosen));
  const [first] = open;
  return same ?? (first && minutesSinceDeparture(first, now) > 0 ? open.at(-1) : first);
}

/** The board's trip after a reload. Who may not see departed trips goes on to the next of its route. */
export function followTrip(
  trips: readonly TripRecord[],
  target: TripRecord,
  seesDeparted: boolean,
  now: number,
): TripRecord {
  const same = trips.find((trip) => isReloaded(trip, target));
  if (same || seesDeparted) return same ?? target;
  const { time: current } = wallClock(now);
  return trips.find(({ baseId, time }) => baseId === target.baseId && time > current) ?? target;
}
