import { AppSession } from '@/core/session';
import { Clock, Presence } from '@/data/stores';
import { isOpenDate } from '@/domain/tickets';
import { ticketUser } from './user';

test('after midnight the last buses of the day before are still sold, and the new last date is open', () => {
  const now = new Date('2027-01-01T00:30:00').getTime();
  AppSession.systemConfig = { searchRange: { min_time: '0 days', max_time: '2 days' } };
  Object.assign(Clock, { now });
  const isOpen = (date: string) => isOpenDate(date, ticketUser(), now);
  const dates = ['2026-12-31', '2027-01-01', '2027-01-03', '2027-01-04'];
  Presence.busDay = '2026-12-31';
  expect(dates.map(isOpen)).toEqual([true, true, true, false]);
  Presence.busDay = '2027-01-01';
  expect(dates.map(isOpen)).toEqual([false, true, true, false]);
});
