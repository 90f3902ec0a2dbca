/*
 * Builds the HTML bodies of a start page and of a customer list from the state of the world at the
 * time of the call. Both keep to the company id that the caller hands in. Customers are not stored
 * anywhere here: tickets are grouped by phone number on each call, ranked by what was paid,
 * searched, and then cut to a short list. The helpers from parts escape the texts they are given,
 * while the search field, put together by hand, escapes its own value.
 */
import { seatsOf } from '../report/seats';
import type { World } from '../world';
import { writtenDate } from '../world/moments';
import { hasAccount, type Holder } from '../world/people/people';
import { rolesOf } from '../world/people/roles';
import { isOf } from '../world/people/users';
import { BOOKED, byPhone, finalFare, isLive, isPaid, nameOf, phoneOf, type Ticket } from '../world/tickets/tickets';
import { CANCELLED } from '../world/trips/trips';
import { escape } from './layout';
import { money, quantity, rows, section, tiles } from './parts';

/** The buses that leave next, and those who work in the offices. */
export function startPage(world: World, { companyId }: Holder): string {
  // Characters 11 to 15 of a wall time such as "2026-03-10 09:00" are "09:00". Trip times are
  // compared with it as text, which gives the order of the day only while hours have two digits.
  const [today, now] = [world.clock.day(), world.clock.wall().slice(11, 16)];
  // Cancelled trips go first, so the tiles, the passenger count and the list of departures all
  // leave them out.
  const trips = seatsOf(world, companyId, today).filter(({ trip }) => trip.statusInfo !== CANCELLED);
  const next = trips.filter(({ trip }) => trip.time >= now).sort((a, b) => a.trip.time.localeCompare(b.trip.time));
  const staff = world.people.filter(hasAccount).filter(isOf(companyId));
  const sold = trips.reduce((sum, { booked, paid }) => sum + booked + paid, 0);
  return [
    tiles([
      ['Chuyến hôm nay', quantity(trips.length)],
      ['Chưa xuất bến', quantity(next.length)],
      ['Khách hôm nay', quantity(sold)],
      ['Xe của công ty', quantity(world.vehicles.filter((bus) => bus.companyId === companyId).length)],
    ]),
    section(
      'Sắp xuất bến',
      rows(
        next.slice(0, 6).map(({ route, trip, booked, paid, total }) => ({
          name: `${trip.time} ${route.name}`,
          value: `${booked + paid}/${total} ghế`,
          note: trip.vehicle.split('|')[2] || 'Chưa gán xe',
        })),
      ),
    ),
    section(
      'Nhân viên văn phòng',
      rows(
        staff.map(({ name, phone, officeId, account }) => {
          const office = world.offices.find(({ id }) => id === officeId);
          // Roles come before the office. An office id that matches no office adds nothing, so the
          // note has no dangling separator.
          const places = [...rolesOf(account.roleIds), ...(office ? [office] : [])];
          return { name, value: '', note: places.map((place) => place.name).join(' • '), side: phone };
        }),
      ),
    ),
  ].join('');
}

interface Customer {
  phone: string;
  name: string;
  tickets: readonly Ticket[];
  spent: number;
}

/** Whom the tickets of a company know, the best customers first. */
function customersOf(world: World, companyId: number): Customer[] {
  // Tickets without a phone number are dropped, since they would all fall into one group under the
  // empty number and look like a single customer.
  const isKnown = (ticket: Ticket) =>
    ticket.companyId === companyId && isLive(ticket) && phoneOf(ticket.customerInfo) !== '';
  // The name is the one on the last ticket of the group. Live tickets all count as held by the
  // customer, but only paid ones add to the sum that decides the order.
  return Array.from(byPhone(world.tickets.filter(isKnown)), ([phone, tickets]) => ({
    phone,
    name: nameOf(tickets.at(-1)?.customerInfo ?? ''),
    tickets,
    spent: tickets.filter(isPaid).reduce((sum, ticket) => sum + finalFare(ticket), 0),
  })).sort((a, b) => b.spent - a.spent);
}

function customerRow({ phone, name, tickets, spent }: Customer) {
  const held = tickets.filter(({ status }) => status === BOOKED).length;
  // map has made a new array, so sorting in place leaves the customer's own tickets in their
  // order, on which the choice of the name depends.
  const [last = ''] = tickets
    .map(({ tripDate }) => tripDate)
    .sort()
    .reverse();
  return {
    name: name || 'Khách chưa có tên',
    value: money(spent),
    note: `${phone} • ${tickets.length} vé${held > 0 ? `, ${held} giữ chỗ` : ''}`,
    side: writtenDate(last),
  };
}

const LONGEST_LIST = 25;
const SEARCH = 'Tên hoặc số điện thoại';

/** Those who travel with the company, or whom of them somebody looks for. */
export function customersPage(world: World, companyId: number, wanted: string): string {
  const sought = wanted.trim().toLowerCase();
  // An empty search finds everybody, because each text includes the empty one. Name and phone are
  // joined by a space, so a search may also span the end of one and the start of the other.
  const found = customersOf(world, companyId).filter(({ name, phone }) =>
    `${name} ${phone}`.toLowerCase().includes(sought),
  );
  const field = `<input type="search" name="q" value="${escape(wanted)}" placeholder="${SEARCH}" aria-label="${SEARCH}">`;
  // Only the rows are cut to the limit. The heading counts everyone found: with 40 matches it says
  // 40 above 25 rows.
  const list = rows(found.slice(0, LONGEST_LIST).map(customerRow));
  return `<form>${field}<button>Tìm</button></form>${section(quantity(found.length, 'khách hàng'), list)}`;
}
