/*
 * Answers two reads about a company's trips: the rules by which one departure is sold online, and
 * the tree of elements shown on a ticket. The first finds the route, holds the caller against its
 * company and hands the route with the departure's trip to sellingRules. The second takes nothing
 * from the world: it builds the tree from a constant table, and the company in scope decides which
 * leaves are shown.
 */
import { number, text } from '../http/fields';
import { notFound } from '../http/refusal';
import { companyOf } from '../http/scope';
import type { UserCall } from '../http/service';
import { HOANG_LAN } from '../world/company/companies';
import { sellingRules } from '../world/company/selling';
import { readDate } from '../world/moments';
import { worksFor } from '../world/people/sellers';
import { departureTrip, routeOf } from '../world/trips/trips';

/** How a trip is sold to online customers. Unlike other answers this one is not wrapped. */
export function selling({ world, query, caller }: UserCall) {
  const route = routeOf(world, number(query.route_id));
  if (!route || !worksFor(caller, route.companyId)) return notFound('Không tìm thấy tuyến');
  // Seconds are cut off, so 07:00:00 and 07:00 name the same departure.
  const departure = { routeId: route.id, date: readDate(text(query.date)), time: text(query.time).slice(0, 5) };
  return { configs: sellingRules(route, departureTrip(world, route, departure)), sellingConfigType: 'CONFIG' };
}

const elements = {
  place: ['SeatCode', 'PickUp', 'DropOff', 'StageCode'],
  marks: ['IssuedUser', 'Departed', 'Arrived', 'BookByAppTX', 'TicketWithVoucher', 'TicketWithDiscount', 'EatingFare'],
  money: ['Price', 'Serial', 'TicketCode', 'PaymentOffice'],
  customer: ['Customer', 'SeatCount', 'Phone', 'CallerPhone', 'CustomerBookingHistory'],
  notes: ['TicketNote', 'TicketSNote', 'SeatLockedBy', 'UserActions'],
};

/** The second company shows little on a seat. */
const few = ['SeatCode', 'Customer', 'SeatCount', 'Phone'];

/** What a company shows of its tickets: a tree whose leaves are the elements. */
export function layout({ caller, query }: UserCall) {
  const isFull = companyOf(caller, query.company_id) === HOANG_LAN;
  // Both kinds of company get the same leaves, and is_show alone differs: Phone is shown to
  // either, Price just where isFull holds.
  const leaf = (component: string) => ({ component, properties: { is_show: isFull || few.includes(component) } });
  const children = Object.entries(elements).map(([name, components]) => ({ name, children: components.map(leaf) }));
  return {
    data: [
      { name: 'Mẫu trống', is_default: 0, is_selected: 0, children: [] },
      { name: 'Sơ đồ ghế', is_default: 1, is_selected: 1, children },
    ],
  };
}
