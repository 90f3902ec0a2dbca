/*
 * Checks that figures of past days are worked out without adding tickets to the world, and that
 * the board of such a day agrees with them. A fresh backend with a set date runs for each test.
 * The figures are read straight from its world, the report and the board over HTTP.
 */
import { startBackend, type Backend } from '../../server';
import { client, tokenOf } from '../../testing/client';
import { figuresOf } from './figures';

let backend: Backend;

beforeEach(async () => {
  backend = await startBackend({ now: '2026-03-10 09:00' });
});
afterEach(() => backend.close());

/**
 * Seven days before the `now` of the backend.
 */
const LAST_WEEK = '2026-03-03';

const sumsOf = (from: string, to: string) =>
  figuresOf(backend.world, from, to).reduce(
    (sum, { booked, paid, tickets, bookings, revenue }) => ({
      seats: sum.seats + booked + paid,
      tickets: sum.tickets + tickets,
      bookings: sum.bookings + bookings,
      revenue: sum.revenue + revenue,
    }),
    { seats: 0, tickets: 0, bookings: 0, revenue: 0 },
  );

/** Sold seats of the first company, by route and time. */
const soldOn = (date: string) =>
  figuresOf(backend.world, date, date).reduce<Record<string, number>>((sold, figure) => {
    const { routeId, time } = figure.departure;
    const seats = figure.booked + figure.paid;
    const key = `${routeId} ${time}`;
    // Figures of one day also hold sales made on it for later departures. They have no seats and
    // would add keys with 0.
    return figure.companyId === 101 && seats > 0 ? { ...sold, [key]: (sold[key] ?? 0) + seats } : sold;
  }, {});

test('a report over thirteen months makes no ticket, and the board of an old day shows what it counted', async () => {
  const { world, url } = backend;
  const before = world.tickets.length;
  const call = client(url);
  const token = await tokenOf(call, 'manager.demo');
  const span = ['2025-02-10 00:00:00.000', '2026-03-10 23:59:59.999'];
  const where = { company_id: 101, filter_18940: span, filter_18942: ['KWB'] };
  const report = await call('GET', '/report/report/9278/query', { where, request_id: 12345 }, token);
  const [row] = report.at('records') as Record<string, number>[];
  expect(row?.['Ticket.total_booking']).toBeGreaterThan(10_000);
  expect(world.tickets).toHaveLength(before);

  // Both must be taken before the board is asked for: `figuresOf` counts an opened day by its
  // tickets, no longer by its computed sales.
  const counted = soldOn(LAST_WEEK);
  const sums = sumsOf('2026-02-25', LAST_WEEK);
  const board = await call('GET', '/opx/v1/trip/get_trips', { comp_id: 101, date: LAST_WEEK, type: 0 }, token);
  const trips = (board.body as { data: Record<string, unknown>[] }).data.filter(({ type }) => type === '2');
  const shown = trips.map((trip) => [
    `${String(trip.route_id)} ${String(trip.time)}`,
    Number(trip.total_booked_seats) + Number(trip.total_paid_seats),
  ]);
  expect(Object.fromEntries(shown)).toEqual(counted);
  // The range starts six days earlier because seats are sold ahead, and those sales count on their
  // own days.
  expect(sumsOf('2026-02-25', LAST_WEEK)).toEqual(sums);
});
