/*
 * Checks over HTTP that each guarded action is refused without its permission codes and goes
 * through once one is given back. The table test resets the world for each row, prepares a ticket
 * with full rights, takes the codes away and tries the action twice. The two tests after it cover
 * whose tickets a caller may touch. The backend, the client, the manager's token and the seat
 * counter are shared by all tests, so order matters: the second test carries on from what the last
 * row has left.
 */
import { startBackend, type Backend } from '../server';
import { client, tokenOf, type Answer, type Client } from '../testing/client';

let backend: Backend;
let call: Client;
let manager: unknown;

beforeAll(async () => {
  backend = await startBackend({ now: '2026-03-10 09:00' });
  call = client(backend.url);
  manager = await tokenOf(call, 'manager.demo');
});
afterAll(() => backend.close());

/**
 * The spread comes last, so a user named in the argument replaces the manager: { user:
 * 'seller.demo', grant: [...] } changes the seller.
 */
const rights = (asked: object) => call('POST', '/control/rights', { user: 'manager.demo', ...asked });
const write = (id: unknown, fields: object) =>
  call('PUT', '/opx/v1/booking', { tickets: [{ id, ...fields }] }, manager);
const writeTrip = (fields: object) => call('PUT', '/opx/v1/trip', { base: 12, date: '20-03-2026', ...fields }, manager);

/**
 * Moves on with each hold, even a refused one, so that neighbouring holds on a trip ask for
 * different seats and a seat already taken doesn't hide the answer about rights. The first call
 * asks for A02, then A03, then A01; a fourth returns to A02.
 */
let column = 0;
const hold = (moment = '07:00 20-03-2026') => {
  const seats = ['A01|1|1|1', 'A02|1|1|3', 'A03|1|1|5'];
  column = (column + 1) % seats.length;
  return call('POST', '/opx/v1/booking/offline', { trip: 12, trip_date: moment, seats: seats[column] }, manager);
};

const held = async (moment?: string) => (await hold(moment)).at('data.tickets.0.id');
/**
 * A sale takes two requests: the hold creates the ticket, and the write gives it a customer and a
 * fare. Fields passed in come last and can override both.
 */
async function booked(fields: object = {}, moment?: string) {
  const id = await held(moment);
  await write(id, { customer: { phone: '0901234567', name: 'Lan' }, fare: 200_000, ...fields });
  return id;
}
const paid = () => booked({ status: 2, payment_type: 1 });

/** A trip that has left, with somebody aboard. */
async function departed(id: Promise<unknown>) {
  // The ticket must exist before the bus is marked as departed, or the sale itself would fall
  // under the rules for departed trips. The ticket may also be for another day: only the 07:00
  // trip of 20 March is closed here.
  await id;
  await writeTrip({ time: '07:00', closed_status: 1 });
  return id;
}

/** Today's are full. */
const emptyBuses = async () => void backend.world.tickets.splice(0);

const cancel = { status: 3 };
const toOtherSeat = { seat: 'A05|1|2|3' };
const pay = { status: 2, payment_type: 1 };
const far = '07:00 21-03-2026';

// Each row holds a name, the codes to take away, a preparation and the action. The list must name
// every code that would let the action pass, with the one to give back first. Paying, for
// instance, is open to 5024 or 11079, so both are taken and only 5024 returns.
test.each<[string, string[], () => Promise<unknown>, (id: unknown) => Promise<Answer>]>([
  ['holds a seat', ['5003', '5007'], async () => undefined, () => hold(far)],
  ['holds a seat after the time of departure', ['5014', '5007', '5032'], emptyBuses, () => hold('07:00 10-03-2026')],
  ['holds a seat on a departed bus', ['5015', '5032'], () => departed(held()), () => hold()],
  ['pays a booking', ['5024', '11079'], booked, (id) => write(id, pay)],
  ['opens a payment order', ['5024'], booked, (id) => call('POST', '/gate/v1/order', { ticket_ids: [id] }, manager)],
  ['changes the fare of a booking', ['11181'], booked, (id) => write(id, { fare: 1 })],
  ['changes the fare of a paid ticket', ['11082'], paid, (id) => write(id, { fare: 1 })],
  ['cancels a booking', ['5006'], booked, (id) => write(id, cancel)],
  ['cancels a booking on a departed bus', ['5033'], () => departed(booked()), (id) => write(id, cancel)],
  ['cancels a paid ticket', ['11080'], paid, (id) => write(id, cancel)],
  ['cancels a paid ticket on a departed bus', ['5034'], () => departed(paid()), (id) => write(id, cancel)],
  ['takes a fee for a cancelled ticket', ['11095'], booked, (id) => write(id, { ...cancel, cancel_fee: 5 })],
  ['moves a ticket', ['5007'], booked, (id) => write(id, toOtherSeat)],
  ['moves a ticket of a departed bus', ['5032'], () => departed(booked()), (id) => write(id, toOtherSeat)],
  [
    'moves a ticket onto a departed bus',
    ['11094'],
    () => departed(booked({}, far)),
    (id) => write(id, { trip_id: 12, trip_date: '2026-03-20 07:00', ...toOtherSeat }),
  ],
  [
    'lowers the fares of a trip',
    ['11200'],
    async () => undefined,
    () => call('POST', '/opx/v1/fare_configs', { trip_id: 12, fare_info: 'x', type: 2 }, manager),
  ],
  ['cancels a trip', ['11057'], async () => undefined, () => writeTrip({ time: '08:30', status_info: 3 })],
])('who may not is refused: %s', async (_name, needed, prepare, act) => {
  // Without a reset, rights taken and trips closed by one row would leak into the next.
  await call('POST', '/control/reset', { now: '2026-03-10 09:00' });
  manager = await tokenOf(call, 'manager.demo');
  // Preparation has to come before the rights are taken, as it often needs the very same ones.
  const id = await prepare();
  await rights({ take: needed });
  const refused = await act(id);
  expect([refused.status, refused.at('error.message')]).toEqual([403, 'Bạn không có quyền thực hiện thao tác này']);
  await rights({ grant: needed.slice(0, 1) });
  // Repeating the same action also shows that the refused attempt has not used up the ticket or
  // the seat.
  expect((await act(id)).status).toBe(200);
});

test('a seat that is only held is anybody’s to give up, and others’ tickets are out of reach for some', async () => {
  // With both cancelling rights gone the cancellation still passes, because a ticket with no code
  // and no payment is let through before any right is checked.
  await rights({ take: ['5006', '11080'] });
  expect((await write(await held(), cancel)).status).toBe(200);
  await rights({ set: ['all'] });
  const [first, second] = [await booked(), await booked()];
  const seller = await tokenOf(call, 'seller.demo');
  const rename = (id: unknown) =>
    call('PUT', '/opx/v1/booking', { tickets: [{ id, customer: { name: 'Mai', phone: '0901' } }] }, seller);
  expect((await rename(first)).status).toBe(200);
  // This code narrows the seller to tickets created under their own name, and the manager has made
  // both. Renaming is now refused, while noting a call is not counted as acting on the ticket and
  // still passes.
  await rights({ user: 'seller.demo', grant: ['11065'] });
  expect((await rename(second)).status).toBe(403);
  const called = await call('PUT', '/opx/v1/booking', { tickets: [{ id: second, calling_status: 1 }] }, seller);
  expect(called.status).toBe(200);
});

test('whoever may answer online bookings corrects those of other agents, but sells nobody else’s tickets', async () => {
  await call('POST', '/control/reset', { now: '2026-03-10 09:00' });
  manager = await tokenOf(call, 'manager.demo');
  const trip = { route: 12, date: '2026-03-20', time: '07:00' };
  await call('POST', '/control/book-online', { ...trip, seats: ['B01'], phone: '0909456456', name: 'Khách' });
  // Must be read before the colleague's booking is made, since it takes the last ticket in the
  // list.
  const online = backend.world.tickets.at(-1)?.id;
  const byColleague = await booked();
  const agent = await tokenOf(call, 'agent.demo');
  const rename = (id: unknown) =>
    call('PUT', '/opx/v1/booking', { tickets: [{ id, customer: { name: 'Mai', phone: '0901' } }] }, agent);
  await rights({ user: 'agent.demo', take: ['5051', '70006'] });
  expect((await rename(online)).status).toBe(403);
  // Giving back 70006 alone opens the online ticket. The colleague's stays closed, as it wasn't
  // sold online and 5051, which opens other agents' tickets, is still missing.
  await rights({ user: 'agent.demo', grant: ['70006'] });
  expect([(await rename(online)).status, (await rename(byColleague)).status]).toEqual([200, 403]);
});
