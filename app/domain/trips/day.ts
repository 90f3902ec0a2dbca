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

/** Routes keep their timetable for months, and the day is read all day long. */
const scheduleOf = remembered((childInfo) => {
  const schedule = JsonUtil.parseJsonString(childInfo) as Record<string, Schedule | null> | null;
  return new Map(Object.entries(schedule ?? {}));
}, 1000);
const furtherTimes = remembered((kidInfo) => kidInfo.split('~'), 1000);

/** A departure that the server has no trip for yet, made from what all those of its route share. */
function plannedTrip(shared: TripRecord, id: string, time: string, schedule?: Schedule | null): TripRecord {
  const trip = { ...shared };
  trip.id = id;
  trip.time = time;
  trip.totalSeats = Number(schedule?.TotalSeats) || shared.totalSeats;
  trip.templateInfo = schedule?.SeatTemplateInfo || shared.templateInfo;
  trip.vehicleInfo = schedule?.VehicleInfo ?? '';
  return trip;
}

const planned = {
  type: TRIP,
  closeStatus: 0,
  infoStatus: 1,
  description: '',
  childInfo: '',
  isVirtual: true,
};

/** Trips that leave at the same time; their time of day also serves the planned ones as an id. */
interface Slot {
  id: string;
  trips: TripRecord[];
}

const secondsOf = (time: string) => (Number(time.slice(0, 2)) * 60 + Number(time.slice(3, 5))) * 60;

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
    inOrder: () => [...slots.keys()].sort().flatMap((time) => slots.get(time)?.trips ?? []),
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
    const taken = new Map(offered.map(({ id }) => [id, new Set([''])]));
    const slots = timeSlots(now);

    for (const trip of records) {
      const times = trip.type === TRIP ? taken.get(trip.baseId) : undefined;
      times?.add(trip.time);
      if (times && (trip.closeStatus < 1 || rights.seesDeparted)) slots.at(trip.time).trips.push(trip);
    }
    for (const route of offered) {
      const times = taken.get(route.id);
      const shared = { ...route, ...planned, date, baseId: route.id };
      const plan = (time: string, schedule?: Schedule | null) => {
        if (times?.has(time)) return;
        times?.add(time);
        const { id, trips } = slots.at(time);
        trips.push(plannedTrip(shared, id, time, schedule));
      };
      scheduleOf(route.childInfo).forEach((schedule, time) => plan(time, schedule));
      furtherTimes(route.kidInfo).forEach((time) => plan(time));
    }
    return slots.inOrder();
  }

  return { routes, tripsOf };
}
