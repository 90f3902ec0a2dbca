import { list, number, text, type Fields } from '../http/fields';
import type { Departure, Route, Trip, World } from '../world';
import { readDate } from '../world/moments';
import { figuresOf } from '../world/sales/figures';
import { datesOf } from '../world/sales/salesOn';
import { seatKeysIn } from '../world/company/seatPlans';
import { CANCELLED, departuresOn, departureTrip } from '../world/trips/trips';
import type { Query } from './question';

/** The seats of one departure. */
export interface Seats {
  route: Route;
  trip: Trip;
  /** Offered for sale. */
  total: number;
  booked: number;
  paid: number;
}

const positions = (packed = '') => packed.split('~').filter(Boolean);

/** The seats of the bus, without those that its template closes and nothing opens again. */
function sellableSeats(world: World, { plan, vehicle }: Pick<Trip, 'plan' | 'vehicle'>): number {
  const template = world.plans.find(({ id }) => plan.startsWith(`${id}~`));
  const bus = world.vehicles.find(({ id }) => vehicle.startsWith(`1~${id}|`));
  const opened = [template, bus].flatMap((one) => positions(one?.unlockPositions));
  const closed = positions(template?.lockPositions).filter((position) => !opened.includes(position));
  return seatKeysIn(plan).filter((key) => !closed.some((position) => key.endsWith(`|${position}`))).length;
}

const nameOf = ({ routeId, date, time }: Departure) => `${routeId} ${date} ${time}`;

/** Trips with their sizes. Over a year a timetable says the same each day, so that it is asked once. */
function tripsByName(world: World) {
  const withSize = (trip: Trip) => ({ trip, size: sellableSeats(world, trip) });
  const written = new Map(world.trips.map((trip) => [nameOf(trip), trip]));
  const planned = new Map<string, ReturnType<typeof withSize>>();
  return (route: Route, departure: Departure) => {
    const own = written.get(nameOf(departure));
    if (own) return withSize(own);
    const name = `${route.id} ${departure.time}`;
    const known = planned.get(name) ?? withSize(departureTrip(world, route, departure));
    planned.set(name, known);
    return { trip: { ...known.trip, date: departure.date }, size: known.size };
  };
}

/**
 * The departures of a company, with their seats as its boards count them: a cancelled trip offers those alone that it has
 * sold.
 */
export function seatsOf(world: World, companyId: number, from: string, to = from): Seats[] {
  const sold = new Map<string, Pick<Seats, 'booked' | 'paid'>>();
  for (const { departure, booked, paid } of figuresOf(world, from, to)) {
    const known = sold.get(nameOf(departure)) ?? { booked: 0, paid: 0 };
    sold.set(nameOf(departure), { booked: known.booked + booked, paid: known.paid + paid });
  }
  const tripOf = tripsByName(world);
  const departures = datesOf(world, from, to).flatMap((date) =>
    world.routes
      .filter((route) => route.companyId === companyId)
      .flatMap((route) => departuresOn(world, route, date).map((departure) => ({ route, departure }))),
  );
  return departures.map(({ route, departure }) => {
    const { trip, size } = tripOf(route, departure);
    const { booked, paid } = sold.get(nameOf(departure)) ?? { booked: 0, paid: 0 };
    return { route, trip, total: trip.statusInfo === CANCELLED ? booked + paid : size, booked, paid };
  });
}

/** The database behind the reports writes sums as texts. */
function sums(seats: readonly Seats[]): Fields {
  const sum = (count: (one: Seats) => number) => seats.reduce((total, one) => total + count(one), 0);
  const [total, booked, paid] = [sum((one) => one.total), sum((one) => one.booked), sum((one) => one.paid)];
  const columns = { seats: total, sold_seats: booked + paid, available_seats: total - booked - paid };
  return Object.fromEntries(
    Object.entries({ ...columns, booked_seats: booked, paid_seats: paid }).map(([name, value]) => [
      `Trip.sum_total_${name}`,
      String(value),
    ]),
  );
}

const dayOf = (filter: unknown) => readDate(text(list(filter)[0]));

/** The seats of a day in total, */
export const seatsInTotal: Query = ({ world, companyId, where }) => [
  sums(seatsOf(world, companyId, dayOf(where.filter_2732))),
];

/** by route, */
export const seatsByRoute: Query = ({ world, companyId, where }) => {
  const seats = seatsOf(world, companyId, dayOf(where.filter_65));
  return [...new Set(seats.map(({ route }) => route))].map((route) => {
    const own = seats.filter((one) => one.route === route);
    return {
      'Trip.name': route.name,
      'Trip.route_id': route.id,
      'Trip.total_trips': String(own.length),
      ...sums(own),
    };
  });
};

/** and by departure of one route. */
export const seatsByDeparture: Query = ({ world, companyId, where }) =>
  seatsOf(world, companyId, dayOf(where.filter_67))
    .filter(({ route }) => route.id === number(list(where.filter_68)[0]))
    .map((one) => ({ 'Trip.time': one.trip.time, 'Trip.is_enhance': one.trip.isEnhanced, ...sums([one]) }));
