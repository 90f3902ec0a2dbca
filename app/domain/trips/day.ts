import { JsonUtil } from '@/core/json';
import { packedIn, remembered } from '@/core/packed';
import { CloseStatus, InfoStatus, type TripRecord } from '@/domain/records';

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
  /**
   * The departures of these routes, or of some of them, by time: real ones and those only in the timetable, which may be
   * wanted of fewer routes
   */
  tripsOf: (routeIds?: readonly string[], plannedOn?: readonly string[]) => TripRecord[];
}

/** "112" does not let anybody sell route 12. */
function isAllowed({ seesAllRoutes, allowedRoutes }: DayRights): (route: TripRecord) => boolean {
  const given = String(allowedRoutes ?? '').trim();
  if (seesAllRoutes || !given) return () => true;
  const ids = new Set(given.match(/\d+/g));
  return ({ id }) => ids.has(id);
}

interface Departure {
  time: string;
  /** 0 and "" leave it at what the route says */
  totalSeats: number;
  templateInfo: string;
  vehicleInfo: string;
}

function readDeparture(time: string, schedule: unknown): Departure {
  const { TotalSeats, SeatTemplateInfo, VehicleInfo } = JsonUtil.recordIn(schedule);
  return {
    time,
    totalSeats: Number(TotalSeats) || 0,
    templateInfo: packedIn(SeatTemplateInfo),
    vehicleInfo: packedIn(VehicleInfo),
  };
}

/** Routes keep their timetable for months, and the day is read all day long. */
const timetables = remembered((childInfo) => {
  const schedules = new Map(Object.entries(JsonUtil.recordIn(childInfo)));
  return remembered((kidInfo): Departure[] => {
    const times = new Set([...schedules.keys(), ...kidInfo.split('~')]);
    times.delete('');
    return Array.from(times, (time) => readDeparture(time, schedules.get(time)));
  });
}, 1000);

const planned = {
  type: TRIP,
  closeStatus: CloseStatus.NOT_DEPARTED,
  infoStatus: InfoStatus.PLANNED,
  description: '',
  childInfo: '',
  isVirtual: true,
};

const plannedOfRoute = new WeakMap<TripRecord, TripRecord>();

/** What all departures of a route have in common that the server has no trips for yet. */
function plannedOf(route: TripRecord): TripRecord {
  const known = plannedOfRoute.get(route);
  if (known) return known;
  // Thousands of copies are made of these, and engines copy records fast only when all were built alike.
  const made = JSON.parse(JSON.stringify({ ...route, ...planned, baseId: route.id })) as TripRecord;
  plannedOfRoute.set(route, made);
  return made;
}

/** A departure that the server has no trip for yet, made from what all those of its route share. */
function plannedTrip(route: TripRecord, id: string, date: string, departure: Departure): TripRecord {
  const trip = { ...route };
  trip.id = id;
  trip.date = date;
  trip.time = departure.time;
  trip.totalSeats = departure.totalSeats || route.totalSeats;
  trip.templateInfo = departure.templateInfo || route.templateInfo;
  trip.vehicleInfo = departure.vehicleInfo;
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

  function tripsOf(routeIds?: readonly string[], plannedOn?: readonly string[]): TripRecord[] {
    const offered = routeIds ? routes.filter(({ id }) => routeIds.includes(id)) : routes;
    const written = new Map(offered.map(({ id }) => [id, new Set<string>()]));
    const slots = timeSlots(now);

    for (const trip of records) {
      const times = trip.type === TRIP ? written.get(trip.baseId) : undefined;
      times?.add(trip.time);
      const isOpen = trip.closeStatus < CloseStatus.DEPARTED || rights.seesDeparted;
      if (times && isOpen) slots.at(trip.time).trips.push(trip);
    }
    for (const route of plannedOn ? offered.filter(({ id }) => plannedOn.includes(id)) : offered) {
      const times = written.get(route.id);
      const common = plannedOf(route);
      for (const departure of timetables(route.childInfo)(route.kidInfo)) {
        if (times?.has(departure.time)) continue;
        const { id, trips } = slots.at(departure.time);
        trips.push(plannedTrip(common, id, date, departure));
      }
    }
    return slots.inOrder();
  }

  return { routes, tripsOf };
}
