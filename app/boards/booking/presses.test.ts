/*
 * Checks when a press on a trip card asks for confirmation. The clock stands at 02:03 on 24
 * December while the bus day is still the 23rd; each row gives a departure, perhaps the time at
 * the chosen stop, and the question expected, if any.
 */
import { runInAction } from 'mobx';
import { DialogAlertHolder } from '@/core/dialogs';
import { Clock, Presence } from '@/data/stores';
import type { TripRecord } from '@/domain/records';
import { cardPresses } from './presses';

test.each<[string, { time: string; stop?: string }, string?]>([
  ['a bus of yesterday morning', { time: '06:00' }, '06:00 ngày 23/12/2026 đã qua'],
  ['one of the evening that may be late', { time: '23:30' }, undefined],
  ['one that has yet to come to the chosen stop', { time: '22:00', stop: '2026-12-24 02:10' }, undefined],
  ['one that has left the chosen stop', { time: '06:00', stop: '2026-12-23 10:10' }, '10:10 ngày 23/12/2026 đã qua'],
])('after midnight whoever picks %s is asked only where it has passed', (_, { time, stop }, question) => {
  runInAction(() => {
    Clock.now = Date.parse('2026-12-24T02:03:00+07:00');
    Presence.busDay = '2026-12-23';
  });
  const alert = jest.spyOn(DialogAlertHolder, 'alert').mockClear().mockReturnValue();
  const [pickUpDate, pickUpTime] = stop?.split(' ') ?? [];
  const trip = { baseId: '501', date: '2026-12-23', time, pickUpStopId: stop && '3063', pickUpDate, pickUpTime };
  cardPresses({ current: null }, () => '').pick({ ...trip, routeInfo: '' } as TripRecord);
  // The mock is read right after pick without waiting, so the question has to be raised in the
  // same turn as the press.
  expect(alert.mock.calls.map(([, text]) => text)).toEqual(question ? [expect.stringContaining(question)] : []);
});
