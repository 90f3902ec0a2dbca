import { control, openCompany, requests, signIn } from '../testing/company';
import { Toast } from '@/core/dialogs';
import { KWBOpx } from '@/core/services';
import { vi } from '@/core/texts/vi';
import { SessionStore, TripStore } from '@/data/stores';
import type { TripRecord } from '@/domain/records';
import { readSummary } from '@/domain/trips';
import type { Backend } from '../../../backend/server';
import { tripNow } from './lists';
import { readTripSummary } from './tripSummary';
import { moveTrip } from './timetable';
import { lockSeats, sellOnline, writeNote } from './writeSelling';
import { workOnTrip } from './workOnTrip';
import { writeTrip } from './writeTrip';

let backend: Backend;
beforeAll(async () => {
  backend = await openCompany();
  await signIn('manager.demo');
});
afterAll(() => backend.close());

/** Reads a list and starts to count what is written; `offset` takes another planned trip in each test. */
async function plannedTrip(store: typeof TripStore | typeof SessionStore, offset: number) {
  await (store === TripStore ? TripStore.fetchTrip() : SessionStore.fetchSession());
  const planned = store.trips.filter(({ isVirtual }) => isVirtual)[offset];
  if (!planned) throw new Error('no planned trip');
  const before = await requests('/trip');
  const writes = async () =>
    (await requests('/trip'))
      .slice(before.length)
      .map(({ method }) => method)
      .filter((method) => method !== 'GET');
  return { planned, writes };
}

test.each([
  ['the trip board', TripStore],
  ['the seat map', SessionStore],
])('quick changes of a planned trip of %s make one record', async (_, store) => {
  const { planned, writes } = await plannedTrip(store, 0);
  const outcomes = await Promise.all([
    writeTrip(planned, { closed_status: 1 }),
    writeTrip(planned, { closed_status: 1 }),
    writeTrip(planned, { note: 'Đông khách' }),
  ]);
  expect(outcomes).toEqual(['written', 'joined', 'written']);
  expect(await writes()).toEqual(['POST', 'PUT']);
});

test('a planned trip whose record was made unheard gets no second one', async () => {
  SessionStore.clear();
  const { planned, writes } = await plannedTrip(TripStore, 1);
  await control('next', { path: '/opx/v1/trip/child', lose: true });
  await control('next', { path: '/opx/v1/trip/get_trips', status: 500 });
  expect(await writeTrip(planned, { note: 'Đông khách' })).toBe('unanswered');
  expect(TripStore.failure).toBeDefined();
  expect(await writeTrip(planned, { note: 'Đông khách' })).toBe('written');
  expect(await writes()).toEqual(['POST', 'PUT']);
});

test('what no longer fits the trip is not sent', async () => {
  const { planned, writes } = await plannedTrip(TripStore, 2);
  const depart = writeTrip(planned, { closed_status: 1 });
  const cancel = writeTrip(planned, { status_info: 3 }, { isStillDue: ({ closeStatus }) => closeStatus === 0 });
  expect([await depart, await cancel]).toEqual(['written', 'outdated']);
  expect(await writes()).toEqual(['POST']);
});

test('what is sent back is what a colleague has written meanwhile, and a lost answer is looked up', async () => {
  const { planned } = await plannedTrip(TripStore, 3);
  await writeTrip(planned, { note: 'Xe mới', description: 'Tài 1' });
  const trip = backend.world.trips.find(({ note }) => note === 'Xe mới');
  if (!trip) throw new Error('the trip has no record');
  trip.description = 'Tài 2';
  const later = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000);
  await control('next', { path: '/opx/v1/trip', method: 'PUT', lose: true });
  const outcome = await writeTrip(planned, ({ description }) => ({ description, note: 'Trễ' }));
  later.mockRestore();
  expect([outcome, trip.description, trip.note]).toEqual(['written', 'Tài 2', 'Trễ']);
});

test('a planned trip that moved unheard is found at its new time, and no longer written on at the old one', async () => {
  const { planned } = await plannedTrip(TripStore, 5);
  TripStore.setTarget(planned);
  await control('next', { path: '/opx/v1/trip/move_trip', lose: true });
  expect(await moveTrip(planned, '03:10', true)).toBe('written');
  expect([TripStore.target?.time, TripStore.target?.isVirtual]).toEqual(['03:10', undefined]);
  const tell = jest.spyOn(Toast, 'show').mockImplementation(() => undefined);
  expect(await writeTrip(planned, { note: 'Trễ' })).toBe('outdated');
  expect(tell).toHaveBeenCalledWith(vi.toast_gone_trip);
  tell.mockRestore();
});

test('a note, the sale and a seat lock are looked up where no answer came', async () => {
  const { planned } = await plannedTrip(TripStore, 4);
  const lose = () => control('next', { path: '/opx/v3/trip', method: 'POST', lose: true });
  await lose();
  expect(await writeNote(planned, 'Chừa ghế đầu', planned.note)).toEqual({ outcome: 'written' });
  expect(await writeNote(planned, 'Đi sớm', planned.note)).toEqual({ outcome: 'outdated', other: 'Chừa ghế đầu' });
  await lose();
  expect(await sellOnline(planned, false)).toBe('written');
  const summary = await readTripSummary(planned, true);
  const all = summary.ok ? readSummary(summary.data)?.seats : undefined;
  const seats = all?.slice(0, 1).map(({ fullCode }) => fullCode) ?? [];
  await lose();
  expect(await lockSeats(planned, seats, 'lock')).toMatchObject({ exclude: seats });
  await control('next', { path: '/opx/v3/trip', method: 'POST', drop: true });
  expect(await lockSeats(planned, seats, 'unlock')).toBeUndefined();
});

test('a state that a colleague has changed unheard is read before anything depends on it', async () => {
  const { planned, writes } = await plannedTrip(TripStore, 3);
  await writeTrip(planned, { closed_status: 2, note: 'Chốt' });
  const trip = backend.world.trips.find(({ note }) => note === 'Chốt');
  if (!trip) throw new Error('the trip has no record');
  trip.closedStatus = 0;
  const later = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000);
  const outcome = await writeTrip(
    planned,
    { closed_status: 1 },
    { isStillDue: ({ closeStatus }) => closeStatus === 2 },
  );
  later.mockRestore();
  expect([outcome, trip.closedStatus]).toEqual(['outdated', 0]);
  expect(await writes()).toEqual(['POST']);
});

describe('word of a move that comes before its answer', () => {
  /** Moves a trip that is on sale; `meanwhile` happens between the two. */
  async function moveSlowly(planned: TripRecord, meanwhile: () => unknown = () => undefined) {
    const { putTripTime } = KWBOpx;
    const move = jest.spyOn(KWBOpx, 'putTripTime').mockImplementationOnce(async (...asked) => {
      const reply = await putTripTime(...asked);
      await SessionStore.fetchSession();
      meanwhile();
      return reply;
    });
    const time = planned.time.replace(/\d$/, '7');
    expect(await moveTrip(tripNow(planned), time, true)).toBe('written');
    move.mockRestore();
    return time;
  }
  async function sell() {
    const { planned } = await plannedTrip(TripStore, 0);
    await SessionStore.fetchSession();
    workOnTrip(planned);
    await SessionStore.fetchSession();
    return planned;
  }

  test.each([
    ['a planned trip', false],
    ['a written one', true],
  ])('%s is not told as replaced', async (_, isWritten) => {
    const planned = await sell();
    if (isWritten) await writeTrip(planned, { note: 'Đổi giờ' });
    const time = await moveSlowly(planned);
    expect([SessionStore.trip?.time, SessionStore.replacement]).toEqual([time, undefined]);
  });

  test('whoever has gone on to another trip stays there', async () => {
    const planned = await sell();
    const other = SessionStore.trips.find((trip) => trip.time !== planned.time);
    await moveSlowly(planned, () => SessionStore.setTrip(other));
    expect(SessionStore.trip?.time).toBe(other?.time);
  });
});
