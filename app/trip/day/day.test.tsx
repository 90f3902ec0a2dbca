import { act, renderHook } from '@testing-library/react-native';
import { RootNavigation } from '@/core/navigation';
import { AppSession, endSession } from '@/core/session';
import { events } from '@/data/events';
import { TripStore } from '@/data/stores';
import { KWBSync } from '@/data/sync';
import { loadedDay, showDay, useTabDay, useTripDay } from '.';

const fetchTrip = jest.spyOn(TripStore, 'fetchTrip');
const syncTemplate = jest.spyOn(KWBSync, 'syncTemplate');

// The clock of a session runs on.
afterAll(() => endSession());

/** How often the day is read while something happens. */
async function readsDuring(happen: () => unknown) {
  fetchTrip.mockClear();
  await act(async () => void (await happen()));
  return fetchTrip.mock.calls.length;
}

const readAtOnce = async () => {
  TripStore.assign({ loading: false, loaded: true, refreshing: false });
  return 'loaded' as const;
};

beforeEach(() => {
  AppSession.userToken = 'token';
  fetchTrip.mockImplementation(readAtOnce);
});

// The clock of somebody who is signed in would keep the tests from ending.
afterAll(() => act(async () => endSession()));

test('however many screens show the day, it is read once for all of them, and not at all without any', async () => {
  const screens = [renderHook(useTripDay), renderHook(useTripDay)];
  expect(fetchTrip).toHaveBeenCalledTimes(1);
  expect(await readsDuring(() => events.emit('SYNC_TEMPLATE'))).toBe(1);
  expect(await readsDuring(() => showDay('2024-05-02'))).toBe(1);
  expect(await readsDuring(() => showDay('2024-05-02'))).toBe(1);
  expect(await readsDuring(() => TripStore.clear())).toBe(1);
  screens[0]?.unmount();
  expect(await readsDuring(() => events.emit('SOCKET_CHANNEL_TRIP'))).toBe(1);

  fetchTrip.mockImplementation(() => new Promise(() => undefined));
  const goOn = () => ['2024-05-03', '2024-05-04'].forEach(showDay);
  expect(await readsDuring(goOn)).toBe(2);
  fetchTrip.mockImplementation(readAtOnce);
  await act(() => TripStore.fetchTrip());

  const pull = () => loadedDay(TripStore.trips).reload();
  syncTemplate.mockImplementation(async () => {
    events.emit('SYNC_TEMPLATE');
    return true;
  });
  expect(await readsDuring(pull)).toBe(1);
  syncTemplate.mockResolvedValue(false);
  expect(await readsDuring(pull)).toBe(1);

  screens[1]?.unmount();
  expect(await readsDuring(() => events.emit('SYNC_TEMPLATE'))).toBe(0);
  // Whoever pulled the day down and left would come back to a sign that never goes.
  syncTemplate.mockResolvedValue(true);
  expect(await readsDuring(pull)).toBe(1);
});

test('a home tab follows the day in front and below what lies above all tabs, not below another tab', async () => {
  RootNavigation.setTabs(['Operator', 'TripDiagram']);
  AppSession.currentRouteName = 'Operator';
  const { unmount } = renderHook(() => useTabDay('Operator'));
  const reads: number[] = [];
  for (const name of ['Operator', 'TicketDetail', 'TripDiagram', 'TicketDetail', 'Operator']) {
    await act(async () => void (AppSession.currentRouteName = name));
    reads.push(await readsDuring(() => events.emit('SOCKET_CHANNEL_TRIP')));
  }
  expect(reads).toEqual([1, 1, 0, 0, 1]);
  unmount();
  expect(await readsDuring(() => events.emit('SOCKET_CHANNEL_TRIP'))).toBe(0);
});
