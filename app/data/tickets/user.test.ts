import { AppSession } from '@/core/session';
import { Clock, Presence } from '@/data/stores';
import { isOpenDate } from '@/domain/tickets';
import { ticketUser } from './user';

test('after midnight the last buses of the day before are still sold, and the new last date is open', () => {
  AppSession.systemConfig = { searchRange: { min_time: '0 days', max_time: '2 days' } };
  const openAt = (time: string, busDay: string) => {
    Object.assign(Clock, { now: new Date(`2027-01-01T${time}:00`).getTime() });
    Presence.busDay = busDay;
    const dates = ['2026-12-31', '2027-01-01', '2027-01-03', '2027-01-04'];
    return dates.map((date) => isOpenDate(date, ticketUser(), Clock.now));
  };
  expect(openAt('00:30', '2026-12-31')).toEqual([true, true, true, false]);
  // The app was started in the night.
  expect(openAt('00:30', '2027-01-01')).toEqual([true, true, true, false]);
  expect(openAt('04:00', '2027-01-01')).toEqual([false, true, true, false]);
});
