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

const today = ['2026-03-10 00:00:00.000', '2026-03-10 23:59:59.999'];

test('a report answers for the company of the caller alone, and an unknown one is named in the log', async () => {
  const token = await tokenOf(call, 'manager.demo');
  const ask = (id: string, company: number) =>
    call('GET', `/report/report/${id}/query`, { where: { company_id: company, filter_18940: today } }, token);

  expect((await ask('9278', 101)).at('records.0')).toEqual({ 'Ticket.total_booking': expect.any(Number) });
  expect((await ask('9278', 202)).status).toBe(403);
  expect((await ask('1', 101)).status).toBe(404);
  expect(log).toHaveBeenCalledWith('No report "1"');
});
