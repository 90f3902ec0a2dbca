/*
 * Works out the figures behind a company's charts from the world's sales, trips, vehicles and
 * reviews. The table at the end maps a chart type's number to its label, its units and a function
 * that turns a span of days into rows. Small helpers fetch the sales or trips of those days, and
 * the charts sum or group what they return. Charts that share a helper agree with one another, so
 * a change to a helper reaches several of them. Nothing is stored here: rows are computed anew for
 * each call.
 */
import type { Fields } from '../http/fields';
import type { World } from '../world';
import { ratingOf } from '../world/reviews/reviews';
import { figuresOf } from '../world/sales/figures';
import { salesOn } from '../world/sales/salesOn';
import { CANCELLED, routeOf } from '../world/trips/trips';
import { seatsOf, type Seats } from './seats';

/** A company's days, of which a chart tells something. */
export interface Days {
  world: World;
  companyId: number;
  /**
   * Both days are written as "2026-03-10", which can be compared as text.
   */
  from: string;
  to: string;
}

interface Unit {
  /**
   * Names the field of a row that this unit describes, so it must match what `rows` returns:
   * "ticket_revenue" in type 31, for example.
   */
  key: string;
  unit: string;
  label: string;
}

interface ChartType {
  label: string;
  description?: string;
  units: readonly Unit[];
  rows: (days: Days) => readonly Fields[];
}

/**
 * Types 30 and 33 add up these sales, while 22, 25 and 31 group them, so their ticket totals agree
 * as long as all start from here.
 */
const salesOf = ({ world, companyId, from, to }: Days) =>
  figuresOf(world, from, to).filter((figure) => figure.companyId === companyId);

/**
 * Does not look at the status of a trip; `runsOf` leaves out the cancelled ones.
 */
const tripsOf = ({ world, companyId, from, to }: Days) => seatsOf(world, companyId, from, to);

/** Those that drove or will. */
const runsOf = (days: Days) => tripsOf(days).filter(({ trip }) => trip.statusInfo !== CANCELLED);

function sum<Item>(items: readonly Item[], count: (item: Item) => number): number {
  return items.reduce((total, item) => total + count(item), 0);
}

const revenueOf = (days: Days) => sum(salesOf(days), ({ revenue }) => revenue);

/**
 * A trip for which no sales are found counts as 0.
 */
const parcelsOn = ({ world }: Days, { route, trip }: Seats) => salesOn(world, route, trip)?.parcels ?? 0;
const parcelsOf = (days: Days) => sum(runsOf(days), (run) => parcelsOn(days, run));

/** In per cent, with two decimals at most. */
const share = (part: number, whole: number) => (whole > 0 ? Math.round((part / whole) * 10_000) / 100 : 0);
/**
 * Adds up the seats before dividing, so bigger buses weigh more: 10 of 20 and 40 of 40 seats give
 * 50 of 60, or 83.33, not the mean of 50 and 100.
 */
const fill = (trips: readonly Seats[]) =>
  share(
    sum(trips, ({ booked, paid }) => booked + paid),
    sum(trips, ({ total }) => total),
  );

/**
 * Groups come in the order in which their names first appear, and items keep their order within a
 * group.
 */
function grouped<Item>(items: readonly Item[], nameOf: (item: Item) => string): [name: string, own: Item[]][] {
  const groups = new Map<string, Item[]>();
  for (const item of items) {
    const own = groups.get(nameOf(item));
    // The list in the map is extended in place, so it need not be set again.
    if (own) own.push(item);
    else groups.set(nameOf(item), [item]);
  }
  return [...groups];
}

/** The packed seat template says what kind of bus it is. */
const kindOf = ({ trip }: Seats) => trip.plan.split('~')[1]?.split('|')[5] ?? '';

/**
 * Sorts the largest first: with 5 in `a` and 9 in `b` the result is 4, which puts `b` ahead. The
 * fields have no known type, hence the conversion.
 */
const first = (field: string) => (a: Fields, b: Fields) => Number(b[field]) - Number(a[field]);

/** By the kind of bus that the route has by day. */
function revenueByKind(days: Days): Fields[] {
  const { routes, plans } = days.world;
  // Maps each route to the name of its plan. Routes whose plan is not found share the empty name,
  // so their revenue still shows up in the chart.
  const kinds = new Map(routes.map(({ id, planId }) => [id, plans.find((plan) => plan.id === planId)?.name ?? '']));
  return grouped(salesOf(days), ({ departure }) => kinds.get(departure.routeId) ?? '')
    .map(([name, own]) => ({ name, value: sum(own, ({ revenue }) => revenue) }))
    .sort(first('value'));
}

function revenueByRoute(days: Days): Fields[] {
  // Parcels come from trips that were not cancelled and tickets from sales, so the two are grouped
  // apart and joined by route name. Routes of the same name fall together.
  const parcels = new Map(
    grouped(runsOf(days), ({ route }) => route.name).map(([name, own]) => [
      name,
      sum(own, (run) => parcelsOn(days, run)),
    ]),
  );
  const tickets = new Map(
    grouped(salesOf(days), ({ departure }) => routeOf(days.world, departure.routeId)?.name ?? '').map(([name, own]) => [
      name,
      sum(own, ({ revenue }) => revenue),
    ]),
  );
  // Takes the names from both maps, so a route with only parcels or only tickets still gets a row,
  // with 0 for the other.
  return [...new Set([...tickets.keys(), ...parcels.keys()])]
    .map((name) => ({ name, ticket_revenue: tickets.get(name) ?? 0, good_revenue: parcels.get(name) ?? 0 }))
    .sort((a, b) => b.ticket_revenue + b.good_revenue - a.ticket_revenue - a.good_revenue);
}

const ONLINE = 'Tolvan';

function revenueByOffice(days: Days): Fields[] {
  // Sales whose office is not found are gathered under one name instead of being dropped, which
  // keeps the sum equal to the ticket revenue.
  const nameOf = (officeId: number) => days.world.offices.find(({ id }) => id === officeId)?.name ?? ONLINE;
  return grouped(salesOf(days), ({ officeId }) => nameOf(officeId))
    .map(([name, own]) => ({ name, revenue: sum(own, ({ revenue }) => revenue) }))
    .sort(first('revenue'));
}

/** One number; the database behind writes it as a text. */
const figure = (label: string, unit: string, count: (days: Days) => number, description?: string): ChartType => ({
  label,
  description,
  units: [{ key: 'value', unit, label }],
  // Always a single row, named after the first day; a count of 12 goes out as "12".
  rows: (days) => [{ name: days.from, value: String(count(days)) }],
});

/** What a fifth of those who book on their own do for the first time. */
const newCustomers = (days: Days) => Math.round(sum(salesOf(days), (sale) => (sale.officeId ? 0 : sale.bookings)) / 5);

/**
 * Counts buses that have at least one driver now; the chosen days play no part.
 */
const busesOf = ({ world, companyId }: Days) =>
  world.vehicles.filter((bus) => bus.companyId === companyId && bus.driverIds.length > 0).length;

/** What clients know as chart types, by number. */
export const charts: Readonly<Record<string, ChartType>> = {
  14: figure(
    'Tổng số vé bán',
    'vé',
    (days) => sum(tripsOf(days), ({ booked, paid }) => booked + paid),
    'Số ghế đã đặt và đã thanh toán trên các chuyến khởi hành trong thời gian được chọn',
  ),
  3: figure('Tổng số đơn hàng', 'đơn', (days) => sum(salesOf(days), ({ bookings }) => bookings)),
  33: figure('Doanh thu vé', 'đ', revenueOf, 'Tiền vé đã thu trong thời gian được chọn'),
  29: figure('Doanh thu hàng', 'đ', parcelsOf),
  30: figure('Tổng doanh thu', 'đ', (days) => revenueOf(days) + parcelsOf(days), 'Doanh thu vé và hàng'),
  23: figure('Tỷ lệ lấp đầy trung bình', '%', (days) => fill(tripsOf(days)), 'Số ghế đã bán / Tổng số ghế mở bán'),
  22: {
    label: 'Tỷ lệ doanh thu theo loại xe',
    units: [{ key: 'value', unit: 'đ', label: 'Doanh thu' }],
    rows: revenueByKind,
  },
  21: {
    label: 'Tỷ lệ lấp đầy theo loại xe',
    units: [{ key: 'value', unit: '%', label: 'Lấp đầy' }],
    // Uses the same trips and the same calculation as type 23, but for each kind of bus.
    rows: (days) =>
      grouped(tripsOf(days), kindOf)
        .map(([name, own]) => ({ name, value: fill(own) }))
        .sort(first('value')),
  },
  17: figure('Tổng số chuyến', 'chuyến', (days) => runsOf(days).length),
  16: figure('Lượt chạy trung bình mỗi xe', 'lượt', (days) => {
    // Without buses the answer is 0, as a division would give no usable number. Otherwise 7 runs
    // on 3 buses give 2.33.
    const buses = busesOf(days);
    return buses > 0 ? Math.round((runsOf(days).length / buses) * 100) / 100 : 0;
  }),
  19: figure('Số lượng khách hàng mới', 'khách', newCustomers),
  26: figure(
    'Mức độ hài lòng khách hàng',
    '',
    ({ world, companyId, to }) =>
      ratingOf(world.reviews.filter((review) => review.companyId === companyId && review.at.slice(0, 10) <= to))
        .overall,
    'Điểm trung bình của các đánh giá tính đến hết thời gian được chọn',
  ),
  31: {
    label: 'Xếp hạng Tổng doanh thu hàng và vé theo tuyến',
    units: [
      { key: 'ticket_revenue', unit: 'đ', label: 'Vé' },
      { key: 'good_revenue', unit: 'đ', label: 'Hàng' },
    ],
    rows: revenueByRoute,
  },
  25: {
    label: 'Xếp hạng Tổng doanh thu vé theo văn phòng, đại lý',
    units: [{ key: 'revenue', unit: 'đ', label: 'Doanh thu' }],
    rows: revenueByOffice,
  },
};
