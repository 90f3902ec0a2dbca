import { AppSession } from '@/core/session';
import { SessionStore, TicketStore } from '@/data/stores';
import { templateInfo, ticket, trip } from '@/domain/seats/testing';
import { tap } from './presses';
import { SeatMapStore } from '../store';

const onSeat = (seatKey: string) => ({ seatKey, seatType: 'normal' as const });
const selected = () => TicketStore.selected.map(({ id }) => id).join();

beforeEach(() => {
  AppSession.userInfo = { info: '1|5051|1' };
  SessionStore.setTrip({ ...trip, templateInfo });
  TicketStore.assign({ loaded: true, tickets: [ticket('1', 'A1|1|1|1'), ticket('2', 'A2|1|1|2')] });
  SeatMapStore.drop();
  AppSession.appAwaitsCompany = true;
});

test('of the taps on sold seats that come before the company is known, the newest has its turn', () => {
  tap(onSeat('A1|1|1|1'));
  tap(onSeat('A2|1|1|2'));
  expect(selected()).toBe('');
  AppSession.appAwaitsCompany = false;
  expect(selected()).toBe('2');
});

test('on another trip a tap that waited does nothing', () => {
  tap(onSeat('A1|1|1|1'));
  SessionStore.setTrip({ ...trip, date: '2024-05-02' });
  TicketStore.assign({ loaded: true, tickets: [ticket('3', 'A1|1|1|1')] });
  AppSession.appAwaitsCompany = false;
  expect(selected()).toBe('');
});
