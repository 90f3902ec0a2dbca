import { JsonUtil } from '@/core/json';
import { remembered } from '@/core/packed';
import type { TripRecord } from '@/domain/records';

const ROUTE = 1;
const TRIP = 2;

export interface DayRights {
  /** For staff of the maker, and for users who may sell every route */
  seesAllRoutes: boolean;
  /** The agent's own routes: a list of ids, or a text that holds them. Nothing allows all. */
  allowedRoutes: unknown;
  seesDeparted: boolean;
}

export interface Day {
  /** The routes that the user may sell, in the company's order */
  routes: TripRecord[];
  /** The departures of these routes, or of some of them, by time: real ones and those only in the timetable */
  tripsOf: (routeIds?: readonly string[]) => TripRecord[];
}

/** "112" does not let anybody sell route 12. */
function isAllowed({ seesAllRoutes, allowedRoutes }: DayRights): (route: TripRecord) => boolean {
  const given = String(allowedRoutes ?? '').trim();
  if (seesAllRoutes || !given) return () => true;
  const ids = new Set(given.match(/\d+/g));
  return ({ id }) => ids.has(id);
}

interface Schedule {
  TotalSeats?: number | string;
  SeatTemplateInfo?: string;
  VehicleInfo?: string;
}

interface Departure {
  time: string;
  schedule?: Schedule | null;
}

/** Routes keep their timetable for months, and the day is read all day long. */
const timetables = remembered((childInfo) => {
  const entries = JsonUtil.parseJsonString(childInfo) as Record<string, Schedule | null> | null;
  const schedules = new Map(Object.entries(entries ?? {}));
  return remembered((kidInfo): Departure[] => {
    const times = new Set([...schedules.keys(), ...kidInfo.split('~')]);
    times.delete('');
    return Array.from(times, (time) => ({ time, schedule: schedules.get(time) }));
  });
}, 1000);

const planned = {
  type: TRIP,
  closeStatus: 0,
  infoStatus: 1,
  description: '',
  childInfo: '',
  isVirtual: true,
};

/** A departure that the server has no trip for yet, made from what all those of its route share. */
function plannedTrip(shared: TripRecord, id: string, { time, schedule }: Departure): TripRecord {
  const trip = { ...shared };
  trip.id = id;
  trip.time = time;
  trip.totalSeats = Number(schedule?.TotalSeats) || shared.totalSeats;
  trip.templateInfo = schedule?.SeatTemplateInfo || shared.templateInfo;
  trip.vehicleInfo = schedule?.VehicleInfo ?? '';
  return trip;
}

/** Trips that leave at the same time, and the id that the planned ones among them are given. */
interface Slot {
  id: string;
  trips: TripRecord[];
}

const secondsOf = (time: string) => (Number(time.slice(0, 2)) * 60 + Number(time.slice(3, 5))) * 60;

/** Thousands of trips come into order by their few hundred times. */
function timeSlots(now: number) {
  const midnight = new Date(now).setHours(0, 0, 0, 0) / 1000;
  const slots = new Map<string, Slot>();
  return {
    at(time: string): Slot {
      const known = slots.get(time);
      if (known) return known;
      const slot = { id: String(midnight + secondsOf(time)), trips: [] };
      slots.set(time, slot);
      return slot;
    },
    inOrder(): TripRecord[] {
      const all: TripRecord[] = [];
      for (const time of [...slots.keys()].sort()) all.push(...(slots.get(time)?.trips ?? []));
      return all;
    },
  };
}

/** What a company's day looks like to one user. */
export function buildDay(records: readonly TripRecord[], rights: DayRights, date: string, now: number): Day {
  const routes = records
    .filter(({ type }) => type === ROUTE)
    .filter(isAllowed(rights))
    .sort((a, b) => a.displayOrder - b.displayOrder);

  function tripsOf(routeIds: readonly string[] = routes.map(({ id }) => id)): TripRecord[] {
    const offered = routes.filter(({ id }) => routeIds.includes(id));
    const written = new Map(offered.map(({ id }) => [id, new Set<string>()]));
    const slots = timeSlots(now);

    for (const trip of records) {
      const times = trip.type === TRIP ? written.get(trip.baseId) : undefined;
      times?.add(trip.time);
      if (times && (trip.closeStatus < 1 || rights.seesDeparted)) slots.at(trip.time).trips.push(trip);
    }
    for (const route of offered) {
      const times = written.get(route.id);
      const shared = { ...route, ...planned, date, baseId: route.id };
      for (const departure of timetables(route.childInfo)(route.kidInfo)) {
        if (times?.has(departure.time)) continue;
        const { id, trips } = slots.at(departure.time);
        trips.push(plannedTrip(shared, id, departure));
      }
    }
    return slots.inOrder();
  }

  return { routes, tripsOf };
}
