import { startBackend, type Backend } from '../server';
import { client, tokenOf, type Client } from '../testing/client';

let backend: Backend;
let call: Client;
const log = jest.fn();

beforeAll(async () => {
  backend = await startBackend({ now: '2026-03-10 09:00', log });
  call = client(backend.url);
});
afterAll(() => backend.close());

const TODAY = '2026-03-10';
const today = [`${TODAY} 00:00:00.000`, `${TODAY} 23:59:59.999`];

test('a report answers for the company of the caller alone, and an unknown one is named in the log', async () => {
  const token = await tokenOf(call, 'manager.demo');
  const ask = (id: string, company: number) =>
    call('GET', `/report/report/${id}/query`, { where: { company_id: company, filter_18940: today } }, token);

  expect((await ask('9278', 101)).at('records.0')).toEqual({ 'Ticket.total_booking': expect.any(Number) });
  expect((await ask('9278', 202)).status).toBe(403);
  expect((await ask('1', 101)).status).toBe(404);
  expect(log).toHaveBeenCalledWith('No report "1"');
});

test('the seats of a day are the same in total, by route and by departure, whatever happened to its trips', async () => {
  const token = await tokenOf(call, 'manager.demo');
  const read = async (id: string, filters: object) => {
    const where = { company_id: 101, ...filters };
    const answer = await call('GET', `/report/report/${id}/query`, { where }, token);
    return answer.at('records') as Record<string, string | number>[];
  };
  const sum = (rows: Record<string, string | number>[], name: string) =>
    rows.reduce((total, row) => total + Number(row[`Trip.sum_total_${name}`]), 0);
  const all = async () => {
    const routes = await read('4266', { filter_65: TODAY });
    const trips = await Promise.all(
      routes.map((route) => read('4267', { filter_67: TODAY, filter_68: route['Trip.route_id'] })),
    );
    return [await read('6436', { filter_2732: today }), routes, trips.flat()].map((rows) =>
      ['seats', 'sold_seats', 'available_seats', 'booked_seats', 'paid_seats'].map((name) => sum(rows, name)),
    );
  };
  const [total = [], routes, trips] = await all();
  expect([routes, trips]).toEqual([total, total]);

  const steer = (name: string, asked: object) => call('POST', `/control/${name}`, asked);
  await steer('sell', { case: 'today', seats: ['B01', 'B02'] });
  await steer('cancel', { case: 'today', seats: ['B01'] });
  const [seats = 0, sold = 0, free = 0, booked = 0, paid = 0] = total;
  expect(await all()).toEqual(Array(3).fill([seats, sold + 1, free - 1, booked + 1, paid]));

  // A cancelled trip offers no more than it has sold.
  await steer('trip', { case: 'today', status_info: 3 });
  const [cancelled = []] = await all();
  expect(cancelled[1]).toBe(sold + 1);
  expect(cancelled[0]).toBeLessThan(seats);
  expect(cancelled[0]).toBe((cancelled[1] ?? 0) + (cancelled[2] ?? 0));
});
