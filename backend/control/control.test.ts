import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { startBackend, type Backend } from '../server';
import { client, tokenOf, type Client } from '../testing/client';

let backend: Backend;
let call: Client;

beforeEach(async () => {
  backend = await startBackend({ now: '2026-03-10 09:00' });
  call = client(backend.url);
});
afterEach(() => backend.close());

test('the handbook in the read-me is the one that the back end gives', async () => {
  const handbook = await (await fetch(`${backend.url}/control`)).text();
  const readMe = readFileSync(join(__dirname, '..', 'README.md'), 'utf8');
  expect(readMe.includes(handbook.replaceAll(backend.url, 'http://127.0.0.1:4000').trim())).toBe(true);
});

test('the next call of a path is answered, dropped or given a null, the one after it is itself again', async () => {
  const token = await tokenOf(call, 'manager.demo');
  const path = '/opx/v1/resource/person';
  const read = () => call('GET', path, { company_id: 101 }, token);
  await call('POST', '/control/next', { path, status: 500, body: { message: 'Bận' } });
  expect([(await read()).status, (await read()).status]).toEqual([500, 200]);
  await call('POST', '/control/next', { path: '/opx/*', drop: true });
  await expect(read()).rejects.toThrow();
  await call('POST', '/control/next', { path, nullInList: true });
  expect([(await read()).at('data.1'), (await read()).at('data.1.id')]).toEqual([null, 6002]);
});

test('a slow read answers late with what was true when it was asked', async () => {
  const token = await tokenOf(call, 'manager.demo');
  const trip = { trip: 12, date: '07:00 20-03-2026' };
  const count = async () => (await call('GET', '/opx/v1/booking/tickets', trip, token)).at('data.tickets.length');
  await call('POST', '/control/next', { path: '/opx/v1/booking/tickets', delay: 300 });
  const slow = count();
  await new Promise((resolve) => setTimeout(resolve, 100));
  await call('POST', '/opx/v1/booking/offline', { trip: 12, trip_date: trip.date, seats: 'A01|1|1|1' }, token);
  expect([await count(), await slow]).toEqual([1, 0]);
});

test('requests are read back without their tokens and passwords', async () => {
  const token = await tokenOf(call, 'manager.demo');
  await call('GET', '/account/v1/user', { access_token: token }, token);
  const received = JSON.stringify((await call('GET', '/control/requests')).body);
  expect(received).toContain('manager.demo');
  expect([received.includes('demo1234'), received.includes(String(token))]).toEqual([false, false]);
});

test('the customer pays an order: one ticket alone, then the rest by one transfer that each of them names', async () => {
  const token = await tokenOf(call, 'manager.demo');
  await call('POST', '/control/sell', { seats: ['B01', 'B02', 'B03'], name: 'Lê An', phone: '0901' });
  const tickets = backend.world.tickets.slice(-3);
  for (const ticket of tickets) ticket.fare = 320_000;
  const ids = tickets.map(({ id }) => id);
  const order = await call('POST', '/gate/v1/order', { ticket_ids: ids.join(',') }, token);
  expect(order.at('data.payment.bank_code')).toBe('VIETINBANK');
  const paid = () => tickets.map(({ paymentInfo }) => paymentInfo.split('|')[6] ?? '');
  await call('POST', '/control/transfer', { ticket: ids[0] });
  expect(paid()).toEqual(['320000', '', '']);
  await call('POST', '/control/transfer');
  expect(paid()).toEqual(['320000', '640000', '640000']);
});

test('what clients tell outside addresses is kept; a picture can be seen', async () => {
  const form = new FormData();
  form.append('entry.1', 'Khóa ghế');
  form.append('image', '/9j/4A==');
  await fetch(`${backend.url}/sinks/entries`, { method: 'POST', body: JSON.stringify({ text: 'Đã khóa' }) });
  const reply = await fetch(`${backend.url}/sinks/pictures`, { method: 'POST', body: form });
  const { data } = (await reply.json()) as { data: { image: { url: string } } };
  expect((await fetch(data.image.url)).headers.get('content-type')).toBe('image/jpeg');
  expect((await call('GET', '/control/sinks')).body).toMatchObject([
    { address: '/sinks/entries', body: { text: 'Đã khóa' } },
    { address: '/sinks/pictures', body: { 'entry.1': 'Khóa ghế', image: '/9j/4A==' } },
  ]);
});
