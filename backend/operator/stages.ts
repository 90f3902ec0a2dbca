/*
 * Finds the departures of one company and day that serve two stops in the given order, and tells
 * when each reaches the first stop and how many seats it has sold. Departures come from the
 * timetable as well as from written trips, so a row may have no trip id.
 */
import { number, text } from '../http/fields';
import { companyOf } from '../http/scope';
import type { UserCall } from '../http/service';
import { instantOf, wallOf } from '../world/clock';
import { readDate } from '../world/moments';
import { openDay } from '../world/seeds/days';
import { minutesTo } from '../world/company/routes';
import { BOOKED, type Ticket } from '../world/tickets/tickets';
import { departureOf, departuresOn, isSame, writtenTrip } from '../world/trips/trips';

const sold = (tickets: readonly Ticket[]) => tickets.filter(({ status }) => status >= BOOKED && status !== 3).length;

/** The departures that go from one stop to another, with the moment at which each reaches the first. */
export function stages({ world, query, caller }: UserCall) {
  const companyId = companyOf(caller, query.company_id);
  const date = readDate(text(query.date));
  const at = (route: { stops: readonly { placeId: number }[] }, id: unknown) =>
    route.stops.findIndex(({ placeId }) => placeId === number(id));
  const routes = world.routes.filter((route) => {
    const from = at(route, query.from_id);
    // An absent stop has index -1, which would pass as lying before a stop at index 2, hence the
    // test for from >= 0. An absent to_id fails by itself, since -1 is not above from.
    return route.companyId === companyId && from >= 0 && from < at(route, query.to_id);
  });
  // Stands before the filter below, which copies the list: tickets added later would not be
  // counted.
  openDay(world, date);
  const tickets = world.tickets.filter(({ tripDate }) => tripDate.startsWith(date));
  const found = routes.flatMap((route) => {
    return departuresOn(world, route, date).map((departure) => {
      const { time } = departure;
      const leaves = instantOf(`${date} ${time}`);
      // The pickup may fall on the day after trip_date: 23:30 plus 60 minutes gives 00:30 of the
      // next day.
      const pickup = wallOf(leaves + minutesTo(route, number(query.from_id)) * 60_000);
      return {
        id: writtenTrip(world, departure)?.id ?? null,
        route_id: route.id,
        trip_date: date,
        trip_time: time,
        pickup_date: pickup.slice(0, 10),
        pickup_time: pickup.slice(11, 16),
        total_booked_seats: sold(tickets.filter((ticket) => isSame(departureOf(ticket), departure))),
      };
    });
  });
  return { data: { stages: found } };
}
