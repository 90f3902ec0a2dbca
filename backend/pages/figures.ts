/*
 * Sums up sales for two pages: a company's figures over a chosen period, and what passengers
 * booked themselves over the last 30 days. The first takes its numbers from the report charts by
 * chart number, the second adds up the sales figures directly. In both, the period ends today and
 * includes both its ends. The results pass through the helpers of parts, which format and escape
 * them.
 */
import { number, text, type Fields } from '../http/fields';
import { charts, type Days } from '../report/charts';
import type { World } from '../world';
import { addDays } from '../world/clock';
import { figuresOf } from '../world/sales/figures';
import { routeOf } from '../world/trips/trips';
import { chips, columns, lead, money, quantity, rows, section, tiles } from './parts';

/** Charts of the dashboards that are one number. */
const [REVENUE, TICKETS, BOOKINGS, FULLNESS] = [33, 14, 3, 23];
const [BY_ROUTE, BY_OFFICE] = [31, 25];

/**
 * Takes the first row of a chart. A chart that does not exist, or one without rows, hands
 * undefined to number.
 */
const valueOf = (chart: number, days: Days) => number(charts[chart]?.rows(days)[0]?.value);

/** The highest first, each as long as its part of the first one. */
function ranking(sums: Iterable<readonly [name: string, sum: number]>): string {
  // Sums of zero or less are left out, so the divisor below is above zero. Sums of 300 and 150 get
  // the shares 1 and 0.5.
  const ranked = [...sums].filter(([, sum]) => sum > 0).sort(([, a], [, b]) => b - a);
  const highest = ranked[0]?.[1] ?? 1;
  return rows(ranked.map(([name, sum]) => ({ name, value: money(sum), share: sum / highest })));
}

const rowsOf = (chart: number, field: string, days: Days) =>
  (charts[chart]?.rows(days) ?? []).map((row) => [text(row.name), number(row[field])] as const);

/**
 * Turns "2026-03-10" into "10/03".
 */
const short = (date: string) => `${date.slice(8)}/${date.slice(5, 7)}`;

const WEEK = 7;
const MONTH = 30;

const periods: readonly [name: string, days: number][] = [
  ['Hôm nay', 1],
  ['7 ngày qua', WEEK],
  ['30 ngày qua', MONTH],
];

/** The query goes along to the other periods: it may hold the sign-in. */
function periodChips(query: Fields, shown: number): string {
  // Each value becomes text, as URLSearchParams needs. The new number of days is spread in last,
  // so it replaces the one that the query already had.
  const kept = Object.fromEntries(Object.entries(query).map(([name, value]) => [name, text(value)]));
  return chips(
    periods.map(([name, count]) => ({
      name,
      href: `?${new URLSearchParams({ ...kept, days: String(count) }).toString()}`,
      isShown: count === shown,
    })),
  );
}

/** What a company has sold, in the period that the query chooses. */
export function figuresPage(world: World, companyId: number, query: Fields): string {
  // Only the periods on offer count: days=5, or no days at all, shows the 7 days.
  const count = periods.find(([, days]) => days === number(query.days))?.[1] ?? WEEK;
  const to = world.clock.day();
  // One is taken off because today counts too: 7 days up to 10 March begin on 4 March.
  const from = addDays(to, 1 - count);
  const days: Days = { world, companyId, from, to };
  // A single day would make a poor chart, so there are at least 7 columns, and these may begin
  // before the period of the totals. Counting runs back from today, hence the reverse to put the
  // oldest day first.
  const revenues = Array.from({ length: Math.max(count, WEEK) }, (_, ago) => {
    const date = addDays(to, -ago);
    return [short(date), valueOf(REVENUE, { ...days, from: date, to: date })] as const;
  }).reverse();
  const totals = [REVENUE, TICKETS, BOOKINGS, FULLNESS].map((chart) => {
    const { label = '', units = [] } = charts[chart] ?? {};
    return [label, quantity(valueOf(chart, days), units[0]?.unit)] as const;
  });
  return [
    lead(`${from === to ? '' : `${short(from)} – `}${short(to)}, đến ${world.clock.wall().slice(11, 16)}`),
    periodChips(query, count),
    tiles(totals),
    section('Doanh thu theo ngày', columns(revenues)),
    section('Doanh thu theo tuyến', ranking(rowsOf(BY_ROUTE, 'ticket_revenue', days))),
    section('Doanh thu theo nơi bán', ranking(rowsOf(BY_OFFICE, 'revenue', days))),
  ].join('');
}

/** What passengers booked on their own in the last month. */
export function passengerAppPage(world: World, companyId: number): string {
  const to = world.clock.day();
  const from = addDays(to, 1 - MONTH);
  // Sales with office 0 are the ones counted as booked by passengers; those of other offices stay
  // out.
  const sales = figuresOf(world, from, to).filter((sale) => sale.companyId === companyId && sale.officeId === 0);
  const sumOf = (field: 'tickets' | 'bookings' | 'revenue') => sales.reduce((sum, sale) => sum + sale[field], 0);
  const byRoute = new Map<string, number>();
  for (const { departure, revenue } of sales) {
    // Departures of one route add up under its name. Routes that are not found share the empty
    // name.
    const name = routeOf(world, departure.routeId)?.name ?? '';
    byRoute.set(name, (byRoute.get(name) ?? 0) + revenue);
  }
  // Tickets per booking divide by at least 1, so a month without bookings shows 0 instead of NaN.
  // Five tickets in two bookings give 2,5.
  return [
    lead(`${short(from)} – ${short(to)}`),
    tiles([
      ['Lượt đặt qua ứng dụng', quantity(sumOf('bookings'))],
      ['Vé đã bán', quantity(sumOf('tickets'))],
      ['Doanh thu', money(sumOf('revenue'))],
      ['Vé mỗi lượt đặt', quantity(sumOf('tickets') / Math.max(sumOf('bookings'), 1))],
    ]),
    section('Tuyến được đặt nhiều nhất', ranking(byRoute)),
  ].join('');
}
