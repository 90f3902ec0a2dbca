import { startBackend, type Backend } from '../server';
import { client, tokenOf, type Client } from '../testing/client';

let backend: Backend;
let call: Client;
let manager: unknown;
let seller: unknown;

beforeEach(async () => {
  backend = await startBackend({ now: '2026-03-10 09:00' });
  call = client(backend.url);
  [manager, seller] = await Promise.all([tokenOf(call, 'manager.demo'), tokenOf(call, 'seller.demo')]);
});
afterEach(() => backend.close());

const [A, B, C, D] = [3061, 3062, 3063, 3001];
const seat = (code: string, column = 1) => `${code}|1|1|${column}`;

/** A quiet day far ahead on the route whose stops are A, B, C and D. */
const hold = (seats: string, stretch: object = {}, token = manager) =>
  call(
    'POST',
    '/opx/v1/booking/offline',
    { trip: 12, trip_date: '07:00 20-03-2026', seats, type: 1, ...stretch },
    token,
  );

const change = (tickets: object[], token = manager) => call('PUT', '/opx/v1/booking', { tickets }, token);

const read = async (id: unknown, day = '07:00 20-03-2026', trip = 12) => {
  const answer = await call('GET', '/opx/v1/booking/tickets', { trip, date: day }, manager);
  return (answer.at('data.tickets') as Record<string, unknown>[]).find((ticket) => ticket.id === id);
};

test('two sellers who hold the same seat: one gets it, the other a reason, and nothing of the request is kept', async () => {
  const answers = await Promise.all([
    hold(`${seat('A01')},${seat('A02', 3)}`),
    hold(`${seat('A03', 5)},${seat('A01')}`, {}, seller),
  ]);
  expect(answers.map(({ status }) => status).sort()).toEqual([200, 400]);
  expect(answers.find(({ status }) => status === 400)?.at('error.message')).toMatch('Ghế A01');
  const tickets = await call('GET', '/opx/v1/booking/tickets', { trip: 12, date: '07:00 20-03-2026' }, manager);
  expect(tickets.at('data.tickets.length')).toBe(2);
});

test.each([
  ['the same stretch', [B, D], false],
  ['one that begins inside', [C, D], false],
  ['one that reaches into it', [A, C], false],
  ['one that ends where it begins', [A, B], true],
])('a seat sold from B to D and %s', async (_case, [from, to], isFree) => {
  const admin = await tokenOf(call, 'admin.kwb');
  const ask = (ends: object) => hold(seat('A01'), { trip: 501, trip_date: '08:00 20-03-2026', ...ends }, admin);
  expect((await ask({ from: B, to: D })).status).toBe(200);
  expect((await ask({ from, to })).status).toBe(isFree ? 200 : 400);
});

test('a held ticket is booked, has no code and does not read as printed', async () => {
  const held = await hold(seat('A01'), {}, seller);
  expect(held.at('data.tickets.0')).toMatchObject({
    status: 1,
    code: '',
    printStatus: 1,
    rowVersion: '1',
    createdUser: 'seller.demo',
    agentId: 1102,
    tripDate: '2026-03-20T07:00:00.000Z',
    fromArea: '1~3001|1|BXMD|Bến xe Miền Đông mới',
  });
});

test('the first write with a customer gives one code to the whole request; confirming gives none', async () => {
  const held = await hold(`${seat('A01')},${seat('A02', 3)}`);
  const ids = [held.at('data.tickets.0.id'), held.at('data.tickets.1.id')];
  const confirmed = await change(ids.map((id) => ({ id, row_version: '1', is_opx_confirmed: 1, print_status: 0 })));
  expect(confirmed.at('data.ticket_detail.0.Code')).toBe('');

  const customer = { phone: '0901234567', name: 'Lê | An' };
  const booked = await change(ids.map((id) => ({ id, row_version: 2, customer, snote: 'x' })));
  const [code, bookingCode] = [booked.at('data.ticket_detail.0.Code'), booked.at('data.ticket_detail.0.BookingCode')];
  expect(booked.at('data.ticket_detail.1')).toMatchObject({ Code: code, BookingCode: bookingCode });
  expect([String(code).length <= 6, String(bookingCode).length > 6]).toEqual([true, true]);
  expect(await read(ids[0])).toMatchObject({ code, customerInfo: '1|1|1234567|Lê   An|0901234567||||', sNote: 'x' });

  const [third] = [await hold(seat('A04', 1).replace('|1|1|1', '|1|2|1'))];
  const joined = await change([{ id: third.at('data.tickets.0.id'), customer, code, booking_code: bookingCode }]);
  expect(joined.at('data.ticket_detail.0')).toMatchObject({ Code: code, BookingCode: bookingCode });
});

test('a stale row version refuses every entry of the request', async () => {
  const held = await hold(`${seat('A01')},${seat('A02', 3)}`);
  const [first, second] = [held.at('data.tickets.0.id'), held.at('data.tickets.1.id')];
  await change([{ id: second, row_version: '1', note: 'colleague' }], seller);
  const late = await change([
    { id: first, row_version: '1', note: 'mine' },
    { id: second, row_version: '1', note: 'mine' },
  ]);
  expect([late.status, late.at('error.codeError')]).toEqual([400, 'STALE_ROW_VERSION']);
  expect([(await read(first))?.note, (await read(second))?.note]).toEqual(['', 'colleague']);
});

test('a ticket moves to another trip, frees its seat and cannot move onto a taken one', async () => {
  const held = await hold(`${seat('A01')},${seat('A02', 3)}`);
  const [first, second] = [held.at('data.tickets.0.id'), held.at('data.tickets.1.id')];
  expect((await change([{ id: first, seat: seat('A02', 3) }])).status).toBe(400);

  const away = { trip_id: 12, trip_date: '2026-03-21 08:30', seat: 'A05|1|2|3' };
  expect((await change([{ id: first, ...away }])).status).toBe(200);
  expect(await read(first, '08:30 21-03-2026')).toMatchObject({ seatCode: 'A05|1|2|3', rowVersion: '2' });
  expect((await change([{ id: second, seat: seat('A01') }])).status).toBe(200);
  expect((await hold(seat('A02', 3))).status).toBe(200);
});

test('a cancelled ticket stays readable, and its seat is free', async () => {
  const id = (await hold(seat('A01'))).at('data.tickets.0.id');
  await change([{ id, status: 3, cancel_type: '1', canceled_date: '09:05 10-03-2026' }]);
  expect(await read(id)).toMatchObject({
    status: 3,
    isShowOnBks: 1,
    cancelType: '1',
    canceledDate: '2026-03-10T09:05:00.000Z',
  });
  expect((await hold(seat('A01'))).status).toBe(200);
});

test('what an agent sells is taken from the deposit, and never more than there is', async () => {
  const agentOf = (id: number) => ({
    payment_type: 6,
    payment_info: `6:Đại lý:${id}|3|DL`,
    status: 2,
    fare: 320_000,
  });
  const balance = async () => (await call('GET', '/opx/v3/agent/1201/balance', {}, manager)).at('data.available');
  const atFirst = Number(await balance());
  const held = await hold(`${seat('A01')},${seat('A02', 3)}`);
  const [first, second] = [held.at('data.tickets.0.id'), held.at('data.tickets.1.id')];
  await change([{ id: first, ...agentOf(1201), original_amount: 300_000, collecting_amount: 50_000 }]);
  expect(await balance()).toBe(atFirst - 250_000);
  const refused = await change([{ id: second, ...agentOf(1201), original_amount: atFirst }]);
  expect([refused.status, await balance()]).toEqual([400, atFirst - 250_000]);
  // Once the ticket costs more or less, so does what the agent owes for it: the price without a tenth.
  await change([{ id: first, fare: 200_000 }]);
  expect(await balance()).toBe(atFirst - 130_000);
  expect((await change([{ id: first, fare: 2 * atFirst }])).status).toBe(400);
  for (const [collecting_amount, status] of [
    [200_001, 400],
    [200_000, 200],
    [-10_000, 200],
  ]) {
    expect((await change([{ id: first, collecting_amount }])).status).toBe(status);
  }
  await change([{ id: first, status: 3 }]);
  expect(await balance()).toBe(atFirst);
});

test('the history holds each state of the ticket, safely packed', async () => {
  const id = (await hold(seat('A01'))).at('data.tickets.0.id');
  await change([{ id, note: 'một ~ hai ## ba', fare: 250_000 }], seller);
  const history = String((await call('GET', '/opx/v1/booking/history', { id }, manager)).at('data.history'));
  const entries = history.split('~').map((entry) => entry.split('##'));
  expect(entries.map((entry) => [entry[3], entry[4]?.slice(0, 16)])).toEqual([
    ['manager.demo', '2026-03-10T09:00'],
    ['seller.demo', '2026-03-10T09:00'],
  ]);
  expect(JSON.parse(entries[1]?.[6] ?? '')).toMatchObject({ Fare: 250_000, SeatCode: 'A01|1|1|1' });
});

test('nobody reads or writes in another company but the staff of the maker', async () => {
  const admin = await tokenOf(call, 'admin.kwb');
  const id = (await hold(seat('A01'))).at('data.tickets.0.id');
  const foreign = { comp_id: 202, date: '20-03-2026' };
  expect((await call('GET', '/opx/v1/trip/get_trips', foreign, seller)).status).toBe(403);
  expect((await hold(seat('A01'), { trip: 501, trip_date: '08:00 20-03-2026' }, seller)).status).toBe(400);
  expect((await call('GET', '/opx/v1/trip/get_trips', { ...foreign, comp_id: 101 }, admin)).status).toBe(200);
  expect((await change([{ id, note: 'seen' }], admin)).status).toBe(200);
});

test('nobody gets a seat that the bus lacks, or one on a departure that does not take place', async () => {
  const trip = { base: 12, date: '20-03-2026' };
  await call('POST', '/opx/v1/trip/child', { ...trip, time: '08:30', status_info: 3 }, manager);
  const free = (await hold(seat('A01'))).at('data.tickets.0.id');
  const gone = (await hold(seat('A02', 3))).at('data.tickets.0.id');
  await change([{ id: gone, status: 3 }]);
  const places = [
    { seat: seat('A03', 4) },
    { trip_date: '2026-03-20 08:30' },
    { trip_date: '2026-03-20 08:31' },
    { seat: seat('A03', 5), id: gone },
  ];
  for (const place of places) {
    expect((await change([{ id: free, note: 'x', ...place }])).status).toBe(400);
  }
  for (const time of ['08:30', '08:31']) {
    expect((await hold(seat('A01'), { trip_date: `${time} 20-03-2026` })).status).toBe(400);
  }
  expect(await read(free)).toMatchObject({ note: '', seatCode: seat('A01') });

  const smaller = backend.world.plans.find(({ id }) => id === 46);
  const plan = `46~${smaller?.info}`;
  await call('POST', '/opx/v1/trip/child', { ...trip, time: '07:00', seat_template: plan }, manager);
  expect((await change([{ id: free, note: 'no seat now' }])).status).toBe(200);
});

test('a written field that nobody knows is named', async () => {
  const log = jest.spyOn(backend.world, 'log');
  const id = (await hold(seat('A01'))).at('data.tickets.0.id');
  await change([{ id, row_version: 1, note: 'x', favourite_song: 'y' }]);
  await call('POST', '/opx/v1/trip/child', { base: 12, date: '20-03-2026', time: '07:00', mood: 1 }, manager);
  expect(log.mock.calls).toEqual([[expect.stringContaining('favourite_song')], [expect.stringContaining('mood')]]);
});

test('tickets are read by their ids, with the chosen fields in their order', async () => {
  const held = await hold(`${seat('A01')},${seat('A02', 3)}`, {}, seller);
  const [first, second] = [held.at('data.tickets.0.id'), held.at('data.tickets.1.id')];
  const query = { id: `${first},${second}`, fields: 'SeatCode,IsShowOnBKS,NoSuchField,Id' };
  const answer = await call('GET', '/opx/v1/booking/tickets', query, manager);
  expect(answer.at('data.tickets')).toEqual([
    [seat('A01'), 1, null, first],
    [seat('A02', 3), 1, null, second],
  ]);
});
