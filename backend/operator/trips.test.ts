/*
 * Tests the operator's endpoints for trips, settings, invoices and bookings over HTTP, on a
 * backend started anew for each test. A test writes as the manager, once also as a seller, and
 * then reads the outcome through another endpoint or straight from backend.world. The clock is set
 * at the start, so the fixed dates keep their distance from today.
 */
import { startBackend, type Backend } from '../server';
import { client, tokenOf, type Client } from '../testing/client';

let backend: Backend;
let call: Client;
let manager: unknown;

// Several tests hold seats on the same departure, so a shared backend would let one test's tickets
// spoil the counts of the next.
beforeEach(async () => {
  // Late in the evening in London it is already the next day in Vietnam.
  backend = await startBackend({ now: '2026-03-09T23:30:00Z' });
  call = client(backend.url);
  manager = await tokenOf(call, 'manager.demo');
});
afterEach(() => backend.close());

/**
 * The rows are of two kinds: routes with keys such as Id and Info, and written trips with keys
 * such as base_id and type. Tests pick the trips out by type '2', because a route has no such
 * lower-case key.
 */
const day = async (date: string) =>
  (await call('GET', '/opx/v1/trip/get_trips', { comp_id: 101, date }, manager)).at('data') as Record<
    string,
    unknown
  >[];

/**
 * The list is parted by commas, one full seat code for each ticket, so a single call can make
 * several tickets on the 07:00 departure.
 */
const hold = (seats: string) =>
  call('POST', '/opx/v1/booking/offline', { trip: 12, trip_date: '07:00 20-03-2026', seats }, manager);

test('a planned departure becomes a trip with its first write, and counts what is sold', async () => {
  // Nothing has been written yet, so the departure shows just in its route's timetable.
  expect((await day('20-03-2026')).filter(({ type }) => type === '2')).toEqual([]);
  const held = await hold('A01|1|1|1,A02|1|1|3');
  const payment = { payment_type: 1, payment_info: '1:Tại văn phòng:', status: 2 };
  // Of the two held tickets one is paid. It leaves the booked count, so the trip shows 1 booked
  // and 1 paid, not 2 booked.
  await call('PUT', '/opx/v1/booking', { tickets: [{ id: held.at('data.tickets.0.id'), ...payment }] }, manager);
  expect((await day('20-03-2026')).filter(({ type }) => type === '2')).toEqual([
    expect.objectContaining({
      base_id: '12',
      time: '07:00',
      total_seats: 40,
      total_booked_seats: 1,
      total_paid_seats: '1',
    }),
  ]);
});

test('departing a planned trip by route, date and time writes on one record only', async () => {
  const trip = { company_id: 101, base: '12', date: '20-03-2026', time: '08:30' };
  await call('POST', '/opx/v1/trip/child', { ...trip, closed_status: 1 }, manager);
  // No id is sent, so this write has to find the trip that the first one made. It also leaves
  // closed_status out, which must stay at 1.
  await call('POST', '/opx/v1/trip/child', { ...trip, note: 'Đông khách' }, manager);
  expect((await day('20-03-2026')).filter(({ type }) => type === '2')).toEqual([
    expect.objectContaining({ closed_status: 1, note: 'Đông khách' }),
  ]);
});

test('a changed setting shows in both settings reads', async () => {
  await call('PUT', '/opx/v1/company/101/settings/BOOKING_SHEET', { stage_bks_mode: 2 }, manager);
  const group = await call('GET', '/opx/v1/company/101/settings/BOOKING_SHEET', {}, manager);
  const all = await call('GET', '/opx/v3/account/11/settings', { company_id: 101, groups: ['BOOKING_SHEET'] }, manager);
  expect([group.at('data.stage_bks_mode'), all.at('data.BOOKING_SHEET.stage_bks_mode')]).toEqual([2, 2]);
  // This key was not in the write, so it shows that a write merges into the group and does not
  // replace it.
  expect(group.at('data.map_ticket_strategy')).toBe('seat_code');
});

test('a document follows its ticket to another trip', async () => {
  const id = (await hold('A01|1|1|1')).at('data.tickets.0.id');
  await call('POST', '/invoice/v1/invoice', { items: [{ ticketId: id, amount: 1 }], buyerName: 'Lê An' }, manager);
  // Day, time and seat change at once, and nothing is sent to the invoice endpoint afterwards: the
  // document has to take its departure and seat from the ticket.
  const move = { id, trip_id: 12, trip_date: '2026-03-21 08:30', seat: 'A05|1|2|3' };
  await call('PUT', '/opx/v1/booking', { tickets: [move] }, manager);
  const ofTrip = async (tripDate: string, tripTime: string) =>
    (await call('GET', '/invoice/v1/invoice', { compId: 101, where: { routeId: 12, tripDate, tripTime } }, manager)).at(
      'data.data',
    );
  // The old departure must come back empty, or the document would be listed under two trips.
  expect(await ofTrip('2026-03-20', '07:00')).toEqual([]);
  expect(await ofTrip('2026-03-21', '08:30')).toEqual([
    expect.objectContaining({ seatCode: ['A05'], buyerName: 'Lê An' }),
  ]);
});

test('today is the day in Vietnam, and its special departures are where the list says', async () => {
  const { today, departed, reinforcement } = backend.world.cases;
  // The start at 23:30 UTC is 06:30 on 10 March in Vietnam, seven hours ahead. The 05:00 departure
  // has therefore left, while the one at 07:00 is still to come.
  expect([today, departed]).toEqual([
    { routeId: 12, date: '2026-03-10', time: '07:00' },
    { routeId: 112, date: '2026-03-10', time: '05:00' },
  ]);
  expect(await day('11-03-2026')).toContainEqual(
    expect.objectContaining({ base_id: '112', time: reinforcement?.time, is_enhanced: 1, status_info: 2 }),
  );
});

test('a trip moves to another time with its tickets, and leaves no empty bus behind', async () => {
  const trip = { trip_id: 12, old_date: '2026-03-20', old_time: '07:00', new_date: '2026-03-20', include_trip_info: 0 };
  const move = (new_time: string) => call('PUT', '/opx/v1/trip/move_trip', { ...trip, new_time }, manager);
  const id = (await hold('A01|1|1|1')).at('data.tickets.0.id');
  // An earlier test writes on a planned trip at 08:30 of this day, so that time is taken. The
  // refused move must leave everything in place, since the next line moves the same trip again.
  expect((await move('08:30')).status).toBe(400);
  expect((await move('07:40')).status).toBe(200);
  // The day lists routes before trips, so the first match is the route and the rest are its
  // written trips.
  const [route, ...trips] = (await day('20-03-2026')).filter(({ Id, base_id }) => Id === 12 || base_id === '12');
  // A time stands in DefaultTeamInfo if it has a schedule entry and in Info if not, so both are
  // searched for 07:00.
  expect(`${String(route?.Info)}${String(route?.DefaultTeamInfo)}`).not.toContain('07:00');
  expect(trips).toEqual([expect.objectContaining({ time: '07:40', total_booked_seats: 1 })]);
  expect(backend.world.tickets.find((ticket) => ticket.id === id)).toMatchObject({ pickupDate: '2026-03-20 07:40' });
  // The old time takes no more bookings on this day, while the next day's timetable still has it:
  // a move touches one date.
  expect((await hold('A02|1|1|3')).status).toBe(400);
  expect(String((await day('21-03-2026')).find(({ Id }) => Id === 12)?.Info)).toContain('07:00');
});

test('the summary of a trip counts what is sold, free and locked by now', async () => {
  const trip = { trip_id: 12, date: '2026-03-20', time: '07:00' };
  const seller = await tokenOf(call, 'seller.demo');
  // A01 is locked here and held below, to show that a ticket outweighs a lock. B01 stays locked
  // without a ticket.
  const locks = { include: [], exclude: ['B01|2|1|1', 'A01|1|1|1'] };
  await call('POST', '/opx/v3/trip', { ...trip, note: 'Đón khách sớm', sell_online_seats: locks }, manager);
  await hold('A01|1|1|1,A02|1|1|3');
  await call(
    'POST',
    '/opx/v1/booking/offline',
    { trip: 12, trip_date: '07:00 20-03-2026', seats: 'B02|2|1|3' },
    seller,
  );
  const answer = await call('GET', '/opx/v3/trip/summary', { id: 12, date: trip.date, time: trip.time }, manager);
  // Floors after the first are wrapped in one more list, so the nesting is flattened to any depth.
  const seats = Object.values(answer.at('data.seats_by_coach') as object).flat(Infinity) as Record<string, unknown>[];
  const states = seats.filter(({ status }) => status !== 'free').map(({ fullCode, status }) => [fullCode, status]);
  expect(states).toEqual([
    ['A01|1|1|1', 'booked'],
    ['A02|1|1|3', 'booked'],
    ['B01|2|1|1', 'locked'],
    ['B02|2|1|3', 'booked'],
  ]);
  // The bus has 40 seats; three are booked and one is locked, which leaves 36.
  expect(answer.at('data.detail.free_seat_count')).toBe(36);
  // The manager's two seats count for 1101 and the seller's one for 1102, all of them unpaid.
  expect(answer.at('data.agents')).toEqual({
    1101: { paid: { total: 0 }, unpaid: { total: 2 } },
    1102: { paid: { total: 0 }, unpaid: { total: 1 } },
  });
  expect(answer.at('data.agentByCode.VP-MD')).toMatchObject({ code: 'VP-MD', unpaid: { total: 1 } });
});

test('each write on a trip stands in its history, and no trip is added where one runs', async () => {
  const trip = { company_id: 101, base: '12', date: '20-03-2026', time: '08:30' };
  const written = await call('POST', '/opx/v1/trip/child', { ...trip, note: 'Đông khách' }, manager);
  const id = written.at('data.id');
  // The loop waits for each write, so the history has a fixed order. Closing gives Export_Trip,
  // opening again Import_Trip and status 3 Cancel_Trip, after the Update of the first write.
  for (const change of [{ closed_status: 1 }, { closed_status: 0 }, { status_info: 3 }]) {
    await call('PUT', '/opx/v1/trip', { ...trip, id, ...change }, manager);
  }
  const history = (await call('GET', '/opx/v1/trip/history', { id }, manager)).at('data.history') as object[];
  expect(history.map((entry) => 'Action' in entry && entry.Action)).toEqual([
    'Update',
    'Export_Trip',
    'Import_Trip',
    'Cancel_Trip',
  ]);
  const added = (time: string) =>
    call('POST', '/opx/v1/trip/child', { ...trip, time, is_enhanced: 1, status_info: 1 }, manager);
  // A departure already runs at 07:00, so an extra one is refused there, while 07:15 is free.
  expect([(await added('07:00')).status, (await added('07:15')).status]).toEqual([400, 200]);
});
