/*
 * Runs the session, trip, ticket and employee stores against one test backend, opened once before
 * the tests and closed after them. `control` prepares what the backend does next: it can delay an
 * answer, replace its status or body, or change a trip or setting as another user would. A test
 * then awaits a fetch and compares its outcome, `loaded`, `failed` or `dropped`, and the fields of
 * the stores. The stores are shared objects of their modules, so what one test leaves is there for
 * the next. Some tests rely on that and do not sign in again, which makes their order matter.
 */
import { control, openCompany, requests, signIn } from '../testing/company';
import { DateUtil } from '@/core/dates';
import { quiet } from '@/core/http';
import { unasked } from '@/core/latest';
import { KWBOpx } from '@/core/services';
import { AppSession, endSession } from '@/core/session';
import type { TripRecord } from '@/domain/records';
import type { Backend } from '../../../backend/server';
import { allLoaded } from './load';
import { EmployeeStore, load, loadFlags, SessionStore, TicketStore, TripStore } from '.';

/**
 * The date of a record in the form that the trip service is asked with, for the test that calls
 * the service directly.
 */
const written = ({ date }: TripRecord) => DateUtil.convertServer(date);

let backend: Backend;

beforeAll(async () => {
  backend = await openCompany();
});
afterAll(() => backend.close());

/** Opens the session on one of the world's departures, as a screen does that jumps to a trip. */
async function open(name: string): Promise<TripRecord> {
  // Cases are looked up by plain string, so a misspelt name gives undefined here and is reported
  // at once.
  const departure = backend.world.cases[name];
  if (!departure) throw new Error(`No case "${name}"`);
  SessionStore.setDate(departure.date);
  await SessionStore.fetchSession();
  // The world keeps route ids in another form than the store, whose ids are strings, hence the
  // conversion.
  SessionStore.setRoute(SessionStore.routes.find(({ id }) => id === String(departure.routeId)));
  // Read again with the route chosen, so that the departure is looked for among the trips on offer
  // for it.
  await SessionStore.fetchSession();
  const trip = SessionStore.trips.find(({ time }) => time === departure.time);
  // Without this throw a missing departure would set an undefined trip, and the test would fail
  // later for a reason hard to trace.
  if (!trip) throw new Error(`The trip of "${name}" is not on offer`);
  // Setting another trip also empties the tickets, fares and papers of `TicketStore`, through its
  // observer on this field.
  SessionStore.setTrip(trip);
  return trip;
}

test('an agent is offered only the routes it may sell, with planned departures among the written ones', async () => {
  await signIn('agent.demo');
  SessionStore.setDate(backend.world.clock.day(1));
  expect(await SessionStore.fetchSession()).toBe('loaded');
  expect(SessionStore.routes.map(({ id }) => id)).toEqual(['112']);
  // Records may lack the flag. The default counts those as written ones, so the set holds both
  // values only if both kinds are on offer.
  expect(new Set(SessionStore.trips.map(({ isVirtual = false }) => isVirtual))).toEqual(new Set([true, false]));
  // The trip board has a date of its own and does not follow the session, so it is set and read
  // separately.
  TripStore.setTrip(false, backend.world.clock.day(1));
  await TripStore.fetchTrip();
  expect(new Set(TripStore.trips.map(({ baseId }) => baseId))).toEqual(new Set(['112']));
});

test('quick changes of the date end on the last one, whatever the order of the answers', async () => {
  await signIn('manager.demo');
  const days = ['2030-01-01', '2030-01-02', '2030-01-03'];
  // The delays fall from 300 to 100 ms, so that an answer to an earlier request can arrive after
  // one to a later request.
  await control('next', { path: '/opx/v1/trip/get_trips', delay: 300 });
  await control('next', { path: '/opx/v1/trip/get_trips', delay: 100 });
  // Nothing is awaited inside the loop: all three dates are set before the first answer can be
  // handled.
  const outcomes = days.map((day) => {
    SessionStore.setDate(day);
    return SessionStore.fetchSession();
  });
  // The overtaken calls resolve to `loaded` too, so whoever awaited one can rely on the data of
  // the last date.
  expect(await Promise.all(outcomes)).toEqual(['loaded', 'loaded', 'loaded']);
  expect(new Set(SessionStore.trips.map(({ date }) => date))).toEqual(new Set(['2030-01-03']));
  SessionStore.setDate('2030-01-04');
  const loading = SessionStore.fetchSession();
  // The date changes under a running load and no second fetch is called. Awaiting the first one
  // must still end on the new day.
  SessionStore.setDate('2030-01-05');
  await loading;
  expect(SessionStore.trips[0]?.date).toBe('2030-01-05');
});

test('a day that cannot be read has no trips on offer, least of all those of the day before', async () => {
  await signIn('manager.demo');
  SessionStore.setDate('2030-01-01');
  TripStore.setTrip(false, '2030-01-01');
  await Promise.all([SessionStore.fetchSession(), TripStore.fetchTrip()]);
  const { date, route, trip, trips } = SessionStore;
  // The same day, route and trip are set once more. The list must remain the very same array,
  // since nothing about the session changed.
  SessionStore.setSession({ refreshing: false, date, route, trip });
  expect(SessionStore.trips).toBe(trips);

  // Two answers fail because two stores read the day side by side below.
  await control('next', { path: '/opx/v1/trip/get_trips', status: 500, times: 2 });
  SessionStore.setSession({ refreshing: true, date: '2030-01-02', route });
  TripStore.setTrip(true, '2030-01-02');
  expect(await Promise.all([SessionStore.fetchSession(), TripStore.fetchTrip()])).toEqual(['failed', 'failed']);
  // `TripStore.loaded` is false although 1 January had been loaded: `setTrip` puts the flags back
  // when the date changes, and the failed read does not raise it again.
  expect([SessionStore.trips, TripStore.trips, TripStore.loaded]).toEqual([[], [], false]);
});

test('a route and a departure that a later list came without stay as they were read', async () => {
  await signIn('manager.demo');
  const trip = await open('today');
  const { routes, trips } = SessionStore;
  // Asks the service itself for the same day, to get raw records that can be sent back with gaps.
  const reply = await KWBOpx.getRouteAndTrip({ comp_id: AppSession.userInfo.companyId, date: written(trip) }, quiet);
  const records = (reply.ok ? reply.data.data : []) as { Id?: number; id?: number }[];
  // The chosen departure and its route become null, while the other records stay as they came.
  const data = records.map((record) =>
    [trip.id, trip.baseId].includes(String(record.Id ?? record.id)) ? null : record,
  );
  // Guards the set-up: exactly one route and one departure must be blanked, or the expectations
  // below would prove nothing.
  expect(data.filter((record) => !record)).toHaveLength(2);
  await control('next', { path: '/opx/v1/trip/get_trips', status: 200, body: { data } });
  expect(await SessionStore.reload()).toBe('loaded');
  // Both lists equal those of before, so the two blanked records were filled in from what the
  // store already held.
  expect([SessionStore.routes, SessionStore.trips]).toEqual([routes, trips]);
});

test('the fares of the trip acted on go with it', async () => {
  await signIn('manager.demo');
  TripStore.setTrip(false, '2030-01-01');
  await TripStore.fetchTrip();
  const [first, second] = TripStore.trips;
  TripStore.setTarget(first);
  await TripStore.fetchFare();
  const { fares } = TripStore;
  expect(fares.length).toBeGreaterThan(0);
  // A copy is another object but the same trip. The observer on `target` compares trips, not
  // objects, and so leaves the fares.
  TripStore.setTarget(first && { ...first });
  expect(TripStore.fares).toBe(fares);
  TripStore.setTarget(second);
  // No fetch lies between the change and this check: the observer empties all three fields in the
  // same action.
  expect([TripStore.fares, TripStore.seatFares, TripStore.seatTemplateId]).toEqual([[], [], undefined]);
});

test('quick changes of the trip end on the tickets of the last one', async () => {
  await signIn('manager.demo');
  const first = await open('colours');
  const last = SessionStore.trips.find(({ time }) => time === backend.world.cases.doubled?.time);
  // Only the request for the first trip is slow, so its answer comes after the trip has changed.
  await control('next', { path: '/opx/v1/booking/tickets', delay: 200 });
  const slow = TicketStore.fetchTicket();
  SessionStore.setTrip(last);
  await TicketStore.fetchTicket();
  // The overtaken call still reports `loaded`, since it ends with the tickets of the trip now
  // chosen.
  expect(await slow).toBe('loaded');
  // 250 ms outlast the delay of 200, so the late answer has had its chance to overwrite the
  // tickets before they are checked.
  await new Promise((resolve) => setTimeout(resolve, 250));
  // The tickets are told apart by trip time alone, so the check after this one means something
  // only if the two times differ.
  expect(last?.time).not.toBe(first.time);
  expect(new Set(TicketStore.tickets.map(({ tripTime }) => tripTime))).toEqual(new Set([last?.time]));
});

test('a reload keeps the tickets that did not change, and the selection', async () => {
  await signIn('manager.demo');
  await open('today');
  expect(await TicketStore.fetchTicket()).toBe('loaded');
  const before = TicketStore.tickets;
  const [first, second] = before;
  // `select` takes the first ticket as the target and the rest as references, here just one.
  TicketStore.select(before.slice(0, 2));
  expect([TicketStore.target, TicketStore.references]).toEqual([first, [second]]);

  await TicketStore.fetchTicket();
  // Identity, not equality: a reload that brings equal records must leave the same array, so that
  // observers are not woken for nothing.
  expect(TicketStore.tickets).toBe(before);

  // The seat code is the part of `seatInfo` before the first bar.
  const seat = String(second?.seatInfo.split('|')[0]);
  await control('pay', { user: 'seller.demo', case: 'today', seats: [seat] });
  await TicketStore.fetchTicket();
  // Compares by identity, so it finds the records that were replaced. Only the ticket just paid
  // for may be among them.
  const changed = TicketStore.tickets.filter((ticket) => !before.includes(ticket));
  expect(changed.map(({ id }) => id)).toEqual([second?.id]);
  // The reference now points to the new record, while the target keeps its old object because its
  // ticket did not change.
  expect(TicketStore.references).toEqual(changed);
  expect(TicketStore.target).toBe(first);
});

test('another trip shows none of the former tickets; the selection goes with the user', async () => {
  // Goes on from the test before, which left the trip open and its first ticket as the target.
  const [target] = TicketStore.tickets;
  const other = SessionStore.trips.find(({ id }) => id !== SessionStore.trip?.id);
  SessionStore.setTrip(other);
  // The tickets and flags belong to the trip and are emptied at once. The selection is not part of
  // that reset, so the target stays.
  expect([TicketStore.tickets, TicketStore.loaded, TicketStore.target]).toEqual([[], false, target]);
});

test('a failed first load is told from an empty trip, and a failed reload keeps what is there', async () => {
  await open('today');
  await control('next', { path: '/opx/v1/booking/tickets', status: 500 });
  expect(await TicketStore.fetchTicket()).toBe('failed');
  // With no tickets in either case, `loaded` being false and `failure` being set are what tell a
  // failed read from an empty trip.
  expect(TicketStore).toMatchObject({ loading: false, loaded: false, failure: { status: 500 } });

  await TicketStore.fetchTicket();
  const { tickets } = TicketStore;
  // A 204 is a success in HTTP but brings no list, so it counts as a failure and must not empty
  // the tickets.
  await control('next', { path: '/opx/v1/booking/tickets', status: 204 });
  TicketStore.setRefreshing(true);
  expect(await TicketStore.fetchTicket()).toBe('failed');
  expect(TicketStore).toMatchObject({ tickets, loaded: true, failure: { status: 204 }, refreshing: false });

  // Puts a gap into the list. The conversion skips it, and the tickets equal those of before.
  await control('next', { path: '/opx/v1/booking/tickets', nullInList: true });
  expect(await TicketStore.fetchTicket()).toBe('loaded');
  expect(TicketStore.tickets).toEqual(tickets);
  // A trip that sold nothing has no list.
  await control('next', { path: '/opx/v1/booking/tickets', status: 200, body: { data: { tickets: null } } });
  expect([await TicketStore.fetchTicket(), TicketStore.tickets]).toEqual(['loaded', []]);
});

test('a trip that is no longer on offer says which one took its place; a choice of the user does not', async () => {
  await signIn('agent.demo');
  const trip = await open('reinforcement');
  const other = SessionStore.trips.find(({ id }) => id !== trip.id);
  SessionStore.setTrip(other);
  // Away and back by hand: the trip changes twice, yet no replacement is reported, as only a
  // reload may do that.
  SessionStore.setTrip(trip);
  await SessionStore.fetchSession();
  expect(SessionStore.replacement).toBeUndefined();
  // `assign` sets the date directly and does not go through `setTrip`, so flags and trips are not
  // reset here.
  TripStore.assign({ fromDate: trip.date, target: trip });
  await TripStore.fetchTrip();
  expect(TripStore.replacement).toBeUndefined();
  // Whoever is ringing its passengers goes on with them, and is not taken to those of another bus.
  SessionStore.setIsAway(true);
  await control('trip', { user: 'dispatcher.demo', case: 'reinforcement', closed_status: 1 });
  // Two reloads, because the closed trip must also survive a read that starts from the already
  // closed record.
  for (const _reload of [1, 2]) await SessionStore.fetchSession();
  expect(SessionStore.trip).toMatchObject({ time: trip.time, closeStatus: 1 });
  expect(SessionStore.replacement).toBeUndefined();
  SessionStore.setIsAway(false);
  await SessionStore.fetchSession();
  expect(SessionStore.trip?.time).not.toBe(trip.time);
  // Once the user is no longer away, the same closed trip gives way at the next read, and the
  // store names the departure it moved to.
  expect(SessionStore.replacement).toEqual({ trip: SessionStore.trip, isMoved: false });
  await TripStore.fetchTrip();
  expect(TripStore.target?.time).not.toBe(trip.time);
  // The board reaches the same result by its own way: the target is not found again, so the next
  // departure of its route replaces it.
  expect(TripStore.replacement).toEqual({ trip: TripStore.target });
});

test('a cancelled trip stays with whoever opened it as such, until it has been restored and cancelled again', async () => {
  await signIn('manager.demo');
  const { time } = await open('cancelledTrip');
  // Reloads, then tells whether the trip is still the one opened and whether a replacement was
  // reported.
  const shown = async () => {
    await SessionStore.fetchSession();
    return [SessionStore.trip?.time === time, SessionStore.replacement !== undefined];
  };
  const write = (status_info: number) =>
    control('trip', { user: 'dispatcher.demo', case: 'cancelledTrip', status_info });
  // The calls are awaited one after the other, so this covers two successive reloads of a trip
  // opened when already cancelled.
  expect([await shown(), await shown()]).toEqual([
    [true, false],
    [true, false],
  ]);
  // Status 1 restores the trip and 3 cancels it again. The reload in between lets the store see it
  // restored.
  await write(1);
  expect(await shown()).toEqual([true, false]);
  await write(3);
  // Its workspace has heard of it first.
  SessionStore.choose({ trip: { ...(SessionStore.trip as TripRecord), infoStatus: 3 } });
  // The record in the store already said cancelled, yet the trip is replaced: having seen it
  // restored ended the exception.
  expect(await shown()).toEqual([false, true]);
});

test('a company that turns to stages sells the stretch of the chosen route; another bus brings its own along', async () => {
  await signIn('manager.demo');
  const trip = await open('oversold');
  const { date, baseId } = trip;
  const shown = () => [SessionStore.route?.id, SessionStore.fromArea?.id, SessionStore.toArea?.id];
  const sellByStage = (isOn: number) =>
    control('setting', { company: 101, group: 'BOOKING_SHEET', values: { stage_bks_mode: isOn } });
  await sellByStage(1);
  await SessionStore.fetchSession();
  // Switching to stages keeps route 21 and the departure, and fills in the two ends of the
  // stretch, 3001 and 3042.
  expect([...shown(), SessionStore.trip?.time]).toEqual(['21', '3001', '3042', trip.time]);

  // Buses of two routes go there.
  SessionStore.choose({ toArea: { id: '3031', code: 'PTHIET', name: 'Phan Thiết' } });
  await SessionStore.fetchSession();
  expect(shown()).toEqual(['21', '3001', '3031']);
  // Cancelling the chosen departure forces a move to another bus on the same stretch.
  await control('trip', { user: 'dispatcher.demo', route: baseId, date, time: trip.time, status_info: 3 });
  await SessionStore.fetchSession();
  // Puts the setting back for the tests that follow.
  await sellByStage(0);
  // The new bus runs on route 112, so the route changes from 21 to 112, while the stretch 3001 to
  // 3031 stays as chosen.
  expect([SessionStore.trip?.baseId, ...shown()]).toEqual(['112', '112', '3001', '3031']);
});

test('a company goes on selling by stage when an answer says nothing of its settings', async () => {
  await signIn('admin.kwb');
  await SessionStore.fetchSession();
  const before = SessionStore.choice;
  // The settings answer succeeds but holds null, which must not be read as stage selling being
  // switched off.
  await control('next', { path: `/opx/v3/account/${AppSession.userId}/settings`, status: 200, body: { data: null } });
  await SessionStore.fetchSession();
  expect(SessionStore).toMatchObject({ isStageMode: true, replacement: undefined, choice: before });
});

test('one answer without any record leaves the chosen route, and the departure that comes next is told', async () => {
  await signIn('manager.demo');
  const { baseId } = await open('oversold');
  await control('next', { path: '/opx/v1/trip/get_trips', status: 200, body: { data: {} } });
  await SessionStore.fetchSession();
  // With no departure to offer there is no trip, and also nothing yet that could be named as its
  // replacement.
  expect(SessionStore).toMatchObject({ trip: undefined, replacement: undefined });
  await SessionStore.fetchSession();
  expect(SessionStore.trip?.baseId).toBe(baseId);
  // The replacement is told one read later, when the route that was kept has departures again.
  expect(SessionStore.replacement).toEqual({ trip: SessionStore.trip, isMoved: false });
});

test('where no route leads back none is chosen, whatever is read again', async () => {
  await signIn('agent.demo');
  const { date } = await open('charter');
  SessionStore.renew(date);
  // A read after `renew` must not fall back on some route by itself, so all three fields stay
  // empty.
  await SessionStore.fetchSession();
  expect([SessionStore.route, SessionStore.trip, SessionStore.trips]).toEqual([undefined, undefined, []]);
  SessionStore.regain();
  await SessionStore.fetchSession();
  expect(SessionStore.route?.id).toBe('112');
});

// Two malformed lists: an object where an array belongs, and an array whose only entry is null.
test.each([
  ['{}', {}],
  ['a gap', [null]],
])('papers that come as %s for their list count as none', async (_what, list) => {
  await signIn('manager.demo');
  const body = { data: { data: list } };
  await control('next', { path: '/transit/customer_request', status: 200, body });
  await control('next', { path: '/invoice/v1/invoice', status: 200, body });
  // The price list itself is sound and only its `groups` are malformed, so it must survive with an
  // empty list.
  const priceList = { id: 1, type: 1, status: 1, groups: list };
  await control('next', { path: '/opx/v1/fare_configs/company/101', status: 200, body: { data: [priceList] } });
  await open('today');
  await Promise.all([TicketStore.fetchTicket(), TicketStore.fetchFare()]);
  // `fetchTicket` starts the papers without waiting for them, so its promise alone does not mean
  // they have arrived.
  await allLoaded();
  expect(TicketStore).toMatchObject({ requests: [], invoices: [], fares: [{ id: 1, groups: [] }] });
});

const breakOff = () => {
  throw new Error('An odd field');
};
/**
 * A good reply, so that in the second case only the throwing `write` can make the load fail.
 */
const noData = { ok: true, status: 200, data: {} } as const;

test.each([
  ['reading', { read: async () => breakOff(), write: () => undefined }],
  ['writing', { read: async () => noData, write: breakOff }],
])('a load that breaks off while %s has failed, and nobody waits for it any more', async (_when, steps) => {
  // `refreshing` starts as true to show that a load that throws also lowers it. Otherwise a screen
  // would wait for ever.
  const main = { ...loadFlags(), refreshing: true };
  expect(await load('odd', { ...steps, main })).toBe('failed');
  expect(main).toMatchObject({ loading: false, refreshing: false, loaded: false, failure: { kind: 'unexpected' } });
});

test('a service that answers each page of the staff alike, with a gap in it, is asked once more', async () => {
  // 999 people and the null below make 1000 entries, so the count with the gap differs from the
  // count of usable records.
  const people = Array.from({ length: 999 }, (_, index) => ({ id: index + 1, full_name: `Người ${index}` }));
  const body = { data: { data: [...people, null] } };
  // Nine equal answers are ready, so reading on past the second page would show in the number of
  // requests.
  await control('next', { path: '/account/v1/person', times: 9, status: 200, body });
  const before = (await requests('/account/v1/person')).length;
  await EmployeeStore.fetchEmployee();
  // Two requests and 999 people: the repeated page ends the reading and adds nobody twice.
  expect([(await requests('/account/v1/person')).length - before, EmployeeStore.employee.length]).toEqual([2, 999]);
});

test('an answer that comes after the sign-out is written nowhere', async () => {
  // Not awaited, so that the sign-out falls between the request and its answer.
  const loading = SessionStore.fetchSession();
  endSession();
  expect(await loading).toBe('dropped');
  // The sign-out clears the stores. `loading` is still true because a dropped load does not write
  // its flags either.
  expect([SessionStore.routes, SessionStore.loading, AppSession.userToken]).toEqual([[], true, '']);
  expect(await TicketStore.fetchTicket()).toBe('dropped');
});

test('whoever waits for the stores goes on in a busy hour, when each answer is followed by another read', async () => {
  let reads = 0;
  const read = (): Promise<unknown> =>
    load('busy', {
      async read() {
        reads += 1;
        // Each read starts the next without awaiting it, and the limit of 50 makes the chain end.
        if (reads < 50) void unasked(read);
        return { ok: true, status: 200, data: reads };
      },
      write: () => undefined,
    });
  void read();
  await allLoaded();
  // Fewer than 50 reads means that `allLoaded` returned while the chain was still going.
  expect(reads).toBeLessThan(50);
});
