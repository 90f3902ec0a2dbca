/*
 * Lists what a company runs on a day and tells the history of one trip. The list has a record for
 * each route with its timetable, followed by the trips written for that date. Tickets are matched
 * to a trip by departure, not by a trip id. The handlers that write trips answer through
 * tripRecord too, so their answers have the same shape as the list.
 */
import { number, text, type Fields } from '../http/fields';
import { refuse } from '../http/refusal';
import { companyOf } from '../http/scope';
import type { UserCall } from '../http/service';
import type { Route, Trip, World } from '../world';
import { plainFares } from '../world/company/fares';
import { readDate } from '../world/moments';
import { worksFor } from '../world/people/sellers';
import { openDay } from '../world/seeds/days';
import { routeEnds, routeText } from '../world/company/routes';
import { seatsIn } from '../world/company/seatPlans';
import { BOOKED, isPaid, type Ticket } from '../world/tickets/tickets';
import { tripHistory } from '../world/trips/history';
import { departureOf, isSame, planOfRoute, scheduleOf, timesOn } from '../world/trips/trips';

/** A route with its timetable: some departures come as records of their own, the rest as a list of times. */
function routeRecord(world: World, route: Route, date: string): Fields {
  const { fromId, toId, fromArea, toArea } = routeEnds(route);
  const plan = planOfRoute(world, route);
  const times = timesOn(world, route, date);
  // Schedule entries count only for times that run on this date. With departures at 07:00 and
  // 08:30 and an entry for 07:00 alone, DefaultTeamInfo holds 07:00 and Info is "08:30~". If each
  // time has an entry, Info is a single "~".
  const planned = Object.entries(scheduleOf(world, route, date)).filter(([time]) => times.includes(time));
  const schedule = Object.fromEntries(planned);
  return {
    Id: route.id,
    Code: route.code,
    Type: 1,
    Name: route.name,
    Description: route.description ?? null,
    Date: `${date}T00:00:00.000Z`,
    Time: null,
    FromArea: fromArea,
    ToArea: toArea,
    FromId: fromId,
    ToId: toId,
    TotalSeats: String(seatsIn(plan)),
    RouteInfo: routeText(route),
    FareInfo: plainFares(route),
    MealInfo: null,
    DisplayOrder: route.order,
    SeatTemplateId: route.planId,
    SeatTemplateInfo: plan,
    RouteId: route.id,
    IsCustomerTrip: 1,
    IsCommodityTrip: 0,
    BusinessType: route.businessType ?? 1,
    DefaultTeamInfo: JSON.stringify(schedule),
    Info: `${times.filter((time) => !schedule[time]).join('~')}~`,
  };
}

/** Names a departure of any day. */
export const tripCodeOf = ({ code }: Route, time: string) => `${code}-${time.replace(':', '')}`;

/** Written trips come in the spelling of a younger service than routes do. */
export function tripRecord(route: Route, trip: Trip, tickets: readonly Ticket[]): Fields {
  // The route's areas stand in where the trip's own are empty. The caller must pass this trip's
  // tickets alone, because both counts run over the list as given. Two values are cut from packed
  // strings: the template id is what precedes the first "~" of the plan, and the license is the
  // third field of the vehicle, or empty if there are fewer.
  const { fromId, toId, fromArea, toArea } = routeEnds(route);
  return {
    id: trip.id,
    code: tripCodeOf(route, trip.time),
    type: '2',
    name: trip.name,
    note: trip.note,
    description: trip.description,
    date: trip.date,
    time: trip.time,
    from_area: trip.fromArea || fromArea,
    to_area: trip.toArea || toArea,
    from_id: fromId,
    to_id: toId,
    base_id: String(route.id),
    route_id: route.id,
    route_info: routeText(route),
    fare_info: plainFares(route),
    display_order: route.order,
    total_seats: seatsIn(trip.plan),
    total_booked_seats: tickets.filter(({ status }) => status === BOOKED).length,
    total_paid_seats: String(tickets.filter(isPaid).length),
    seat_template_id: trip.plan.split('~')[0],
    seat_template_info: trip.plan,
    vehicle_info: trip.vehicle,
    license: trip.vehicle.split('|')[2] ?? '',
    team_info: trip.team,
    closed_status: trip.closedStatus,
    status_info: trip.statusInfo,
    is_customer_trip: trip.isCustomerTrip,
    is_commodity_trip: trip.isCommodityTrip,
    is_enhanced: trip.isEnhanced,
    is_contracted_bus: trip.isContractedBus,
    contracted_bus_from: trip.contractedBusFrom,
    contracted_bus_to: trip.contractedBusTo,
    contracted_bus_note: trip.contractedBusNote,
    contracted_bus_money: trip.contractedBusMoney,
    revenues_info: trip.revenuesInfo,
    pay_info: trip.payInfo,
    is_sell_online: trip.isSellOnline,
    business_type: route.businessType ?? 1,
  };
}

/** The routes of a day, and the trips on which somebody wrote something. */
export function day({ world, query, caller }: UserCall) {
  const companyId = companyOf(caller, query.comp_id);
  const date = readDate(text(query.date));
  const routes = world.routes.filter((route) => route.companyId === companyId);
  const records = routes.map((route) => routeRecord(world, route, date));
  // Routes alone are wanted here, so the day is not opened and no tickets are searched.
  if (text(query.type) === '1') return { data: records };

  // Has to come before tickets and trips are read: the filter below copies the list and would miss
  // tickets added afterwards.
  openDay(world, date);
  // Narrowing to the day once spares each trip a search through all tickets; isSame then settles
  // the exact departure.
  const tickets = world.tickets.filter(({ tripDate }) => tripDate.startsWith(date));
  const trips = world.trips.flatMap((trip) => {
    // The search runs over the routes already chosen by company, which keeps out trips of other
    // companies. A trip of another date or company yields an empty list, and flatMap drops it.
    const route = trip.date === date && routes.find(({ id }) => id === trip.routeId);
    if (!route) return [];
    return [
      tripRecord(
        route,
        trip,
        tickets.filter((ticket) => isSame(departureOf(ticket), trip)),
      ),
    ];
  });
  return { data: [...records, ...trips] };
}

/** Who wrote what on a trip. */
export function history({ world, query, caller }: UserCall) {
  const trip = world.trips.find(({ id }) => id === number(query.id));
  // An unknown id and a trip of a company the caller does not work for get the same answer, so the
  // reply does not tell which it was.
  if (!trip || !worksFor(caller, trip.companyId)) return refuse('Không tìm thấy chuyến');
  return { data: { history: tripHistory(world, trip.id) } };
}
