/*
 * Checks that the charts of a week add up to the same totals, and that dashboards stay with the
 * company that made them. Both tests go through HTTP against one backend with a set clock, each
 * with the token of another user and company.
 */
import { startBackend, type Backend } from '../server';
import { client, tokenOf, type Client } from '../testing/client';

let backend: Backend;
let call: Client;

beforeAll(async () => {
  backend = await startBackend({ now: '2026-03-10 09:00' });
  call = client(backend.url);
});
afterAll(() => backend.close());

/**
 * Midnight at UTC+7 in milliseconds, the form in which charts take their days: 2026-03-10 starts
 * at 17:00 UTC on the 9th.
 */
const startOf = (date: string) => Date.parse(`${date}T00:00:00+07:00`);

interface Dashboard {
  id: number;
  Charts: { id: number; type: number }[];
}

test('the charts of a week agree with one another and with the seats of its days', async () => {
  const token = await tokenOf(call, 'manager.demo');
  const [dashboard] = (await call('GET', '/report/dashboard', { company_id: 101 }, token)).body as Dashboard[];
  // Finds the chart by its type but asks for its data by id, then adds the named columns over all
  // rows. Single figures arrive as text, hence `Number`.
  const sumOf = async (type: number, ...columns: string[]) => {
    const { id } = dashboard?.Charts.find((chart) => chart.type === type) ?? {};
    const range = { company_id: 101, from_date: startOf('2026-03-04'), to_date: startOf('2026-03-10') };
    const rows = (await call('GET', `/report/chart/${id}/data`, range, token)).at('data') as Record<string, unknown>[];
    return rows.reduce((sum, row) => sum + columns.reduce((total, column) => total + Number(row[column]), 0), 0);
  };
  const total = await sumOf(30, 'value');
  const tickets = await sumOf(33, 'value');
  expect(tickets).toBeGreaterThan(0);
  expect(total).toBe(tickets + (await sumOf(29, 'value')));
  // Equal sums show that grouping by route loses no revenue and counts none twice.
  expect(await sumOf(31, 'ticket_revenue', 'good_revenue')).toBe(total);
  expect([await sumOf(25, 'revenue'), await sumOf(22, 'value')]).toEqual([tickets, tickets]);

  // The callbacks are async, so this is a list of promises, awaited together below. Each asks the
  // report for one whole day, and the seven days match the range of the charts.
  const days = ['04', '05', '06', '07', '08', '09', '10'].map(async (day) => {
    const where = { company_id: 101, filter_2732: [`2026-03-${day} 00:00:00.000`, `2026-03-${day} 23:59:59.999`] };
    const answer = await call('GET', '/report/report/6436/query', { where }, token);
    const [row] = answer.at('records') as Record<string, unknown>[];
    return Number(row?.['Trip.sum_total_sold_seats']);
  });
  const seats = (await Promise.all(days)).reduce((sum, sold) => sum + sold, 0);
  expect(await sumOf(14, 'value')).toBe(seats);
});

test('a company without a dashboard keeps what it makes, for itself alone', async () => {
  const token = await tokenOf(call, 'admin.kwb');
  const list = async () => (await call('GET', '/report/dashboard', { company_id: 202 }, token)).body as Dashboard[];
  // Starting from an empty list lets the later check name the complete content.
  expect(await list()).toEqual([]);
  const made = await call('POST', '/report/dashboard?company_id=202', { name: 'ORN', position: 1 }, token);
  const chart = { dashboard_id: made.at('id'), name: 'Tổng số vé bán', type: 14, status: 1, chart_type: 'number' };
  const added = await call('POST', '/report/chart?company_id=202', chart, token);
  expect(await list()).toEqual([{ id: made.at('id'), name: 'ORN', position: 1, Charts: [added.body] }]);

  const other = await tokenOf(call, 'manager.demo');
  const range = { company_id: 101, from_date: startOf('2026-03-10'), to_date: startOf('2026-03-10') };
  // This user may see company 101, so the company check passes; the chart belongs to 202 and is
  // simply not found there.
  expect((await call('GET', `/report/chart/${String(added.at('id'))}/data`, range, other)).status).toBe(404);
});
