import { JsonUtil } from '@/core/json';
import { remembered } from '@/core/packed';
import { RouteInfoUtil, type Area } from '@/domain/packed';
import type { StageRecord, TripRecord } from '@/domain/records';
import { isCancelledTrip } from '@/domain/tickets';
import { findAgain, wallClock, type Day } from '@/domain/trips';

type Moment = Pick<TripRecord, 'date' | 'time'>;

const isBefore = (a: Moment, b: Moment) => `${a.date} ${a.time}` < `${b.date} ${b.time}`;

/** What is to come stands first; the departures of today that have left follow behind. */
export function nextFirst(trips: readonly TripRecord[], now: number): TripRecord[] {
  const clock = wallClock(now);
  const next = trips.findIndex((trip) => !isBefore(trip, clock));
  const isToday = trips[0]?.date === clock.date && trips.some((trip) => isBefore(clock, trip));
  return isToday ? [...trips.slice(next), ...trips.slice(0, next)] : [...trips];
}

/**
 * Keeps the chosen trip; else the next one to leave, or the last when all have left. Cancelled trips are not chosen, but
 * one that was opened as such stays.
 */
export function chooseTrip(
  trips: readonly TripRecord[],
  chosen: TripRecord | undefined,
  now: number,
  mayBeCancelled = false,
) {
  const selectable = trips.filter((trip) => !isCancelledTrip(trip));
  const [first] = selectable;
  const next = first && isBefore(first, wallClock(now)) ? selectable.at(-1) : first;
  return (chosen && findAgain(mayBeCancelled ? trips : selectable, chosen)) ?? next;
}

/** The next departure of a route. */
export const nextOnRoute = (trips: readonly TripRecord[], routeId: string, now: number) =>
  trips.find((trip) => trip.baseId === routeId && isBefore(wallClock(now), trip));

/** Routes that are sold as one with the given route. */
export function routesSoldWith(routeId: string, groups: unknown): string[] {
  const lists = JsonUtil.recordsIn(groups).map(({ details }) =>
    JsonUtil.recordsIn(details).map(({ trip_id }) => String(trip_id)),
  );
  return [routeId, ...(lists.find((ids) => ids.includes(routeId)) ?? [])];
}

const forPassengers = ({ isCustomerTrip }: TripRecord) => isCustomerTrip;

export const departuresOn = (day: Day, routeIds: readonly string[]) => day.tripsOf(routeIds).filter(forPassengers);

/**
 * Departures that go from one stop to a later one, with the moment at which each reaches the first. A written trip has
 * stops of its own, whatever became of its route's.
 */
export function departuresBetween(day: Day, from: Area, to: Area, stages: readonly StageRecord[]): TripRecord[] {
  const goes = remembered((routeInfo: string) => {
    const stops = RouteInfoUtil.getRoutes(routeInfo).map(({ id }) => id);
    const start = stops.indexOf(from.id);
    return start >= 0 && start < stops.lastIndexOf(to.id);
  });
  const routeIds = day.routes.filter(({ routeInfo }) => goes(routeInfo)).map(({ id }) => id);
  const departures = day.tripsOf(undefined, routeIds).filter(forPassengers);
  return departures.flatMap((trip) => {
    const stage = stages.find(
      ({ baseId, id, time }) => baseId === trip.baseId && ((id !== '' && id === trip.id) || time === trip.time),
    );
    const { pickUpDate, pickUpTime } = stage ?? {};
    const reaches = goes(trip.routeInfo) && pickUpDate && pickUpTime;
    return reaches ? [{ ...trip, pickUpStopId: from.id, pickUpDate, pickUpTime }] : [];
  });
}
