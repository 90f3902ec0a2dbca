import { number, text, type Fields } from '../http/fields';
import { charts, type Days } from '../report/charts';
import type { World } from '../world';
import { addDays } from '../world/clock';
import { figuresOf } from '../world/sales/figures';
import { chips, columns, lead, money, quantity, rows, section, tiles } from './parts';

/** Charts of the dashboards that are one number. */
const [REVENUE, TICKETS, BOOKINGS, FULLNESS] = [33, 14, 3, 23];
const [BY_ROUTE, BY_OFFICE] = [31, 25];

const periods: readonly [name: string, days: number][] = [
  ['Hôm nay', 1],
  ['7 ngày qua', 7],
  ['30 ngày qua', 30],
];

const valueOf = (chart: number, days: Days) => number(charts[chart]?.rows(days)[0]?.value);

/** The highest first, each as long as its part of the first one. */
function ranking(sums: Iterable<readonly [name: string, sum: number]>): string {
  const ranked = [...sums].filter(([, sum]) => sum > 0).sort(([, a], [, b]) => b - a);
  const highest = ranked[0]?.[1] ?? 1;
  return rows(ranked.map(([name, sum]) => ({ name, value: money(sum), share: sum / highest })));
}

const rowsOf = (chart: number, field: string, days: Days) =>
  (charts[chart]?.rows(days) ?? []).map((row) => [text(row.name), number(row[field])] as const);

const short = (date: string) => `${date.slice(8)}/${date.slice(5, 7)}`;

/** What a company has sold. The query chooses the days, and goes along to the others. */
export function figuresPage(world: World, companyId: number, query: Fields): string {
  const today = world.clock.day();
  const [, count] = periods.find(([, days]) => days === number(query.days)) ?? ['', 7];
  const days: Days = { world, companyId, from: addDays(today, 1 - count), to: today };
  const week = Array.from({ length: Math.max(count, 7) }, (_, index) => addDays(today, index + 1 - Math.max(count, 7)));
  const kept = Object.entries(query).map(([name, value]): [string, string] => [name, text(value)]);
  return [
    lead(
      `${count === 1 ? '' : `${short(days.from)} – `}${short(today)}/${today.slice(0, 4)}, đến ${world.clock.wall().slice(11, 16)}`,
    ),
    chips(
      periods.map(([name, length]) => ({
        name,
        href: `?${new URLSearchParams({ ...Object.fromEntries(kept), days: String(length) }).toString()}`,
        isShown: length === count,
      })),
    ),
    tiles(
      [REVENUE, TICKETS, BOOKINGS, FULLNESS].map((chart) => {
        const { label = '', units = [] } = charts[chart] ?? {};
        return [label, quantity(valueOf(chart, days), units[0]?.unit ?? '')] as const;
      }),
    ),
    section(
      'Doanh thu theo ngày',
      columns(week.map((date) => [short(date), valueOf(REVENUE, { ...days, from: date, to: date })] as const)),
    ),
    section('Doanh thu theo tuyến', ranking(rowsOf(BY_ROUTE, 'ticket_revenue', days))),
    section('Doanh thu theo nơi bán', ranking(rowsOf(BY_OFFICE, 'revenue', days))),
  ].join('');
}

const MONTH = 30;

/** What passengers booked on their own in the last month. */
export function passengerAppPage(world: World, companyId: number): string {
  const today = world.clock.day();
  const from = addDays(today, 1 - MONTH);
  const sales = figuresOf(world, from, today).filter((sale) => sale.companyId === companyId && sale.officeId === 0);
  const sumOf = (field: 'tickets' | 'bookings' | 'revenue', own = sales) =>
    own.reduce((sum, sale) => sum + sale[field], 0);
  const routes = world.routes.map(
    ({ id, name }) =>
      [
        name,
        sumOf(
          'revenue',
          sales.filter(({ departure }) => departure.routeId === id),
        ),
      ] as const,
  );
  return [
    lead(`${short(from)} – ${short(today)}/${today.slice(0, 4)}`),
    tiles([
      ['Lượt đặt qua ứng dụng', quantity(sumOf('bookings'))],
      ['Vé đã bán', quantity(sumOf('tickets'))],
      ['Doanh thu', money(sumOf('revenue'))],
      ['Vé mỗi lượt đặt', quantity(sumOf('tickets') / Math.max(sumOf('bookings'), 1))],
    ]),
    section('Tuyến được đặt nhiều nhất', ranking(routes)),
  ].join('');
}
