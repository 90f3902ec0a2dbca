import { runInAction } from 'mobx';
import { appAbility } from '@/core/permissions';
import { AppSession } from '@/core/session';
import { events } from '@/data/events';
import { SessionStore, TicketStore } from '@/data/stores';
import * as writes from '@/data/tickets';
import { WaitingForMap } from '@/data/trips';
import { templateInfo, ticket, trip } from '@/domain/seats/testing';
import { tap } from './presses';
import { followRequests } from './wishes';
import { SeatMapStore } from './store';

jest.mock('@/data/tickets', () => ({
  ...jest.requireActual<typeof writes>('@/data/tickets'),
  restoreTicket: jest.fn(),
}));
// No service answers here: the tickets are there already.
Object.defineProperty(TicketStore, 'reload', { value: jest.fn() });

const [A1, A2, B1] = ['A1|1|1|1', 'A2|1|1|2', 'B1|2|1|1'];
const family = [ticket('1', A1, 'AD', { code: 'X' }), ticket('2', B1, 'AD', { code: 'X' }), ticket('3', A2)];
const selected = () => TicketStore.selected.map(({ id }) => id).join();
const settled = () => new Promise((resolve) => setTimeout(resolve));

let stop: () => void;

beforeEach(() => {
  Object.assign(AppSession, {
    userInfo: { info: '1|5051|1~1|5007|1' },
    jsConfig: { groupTicketByCode: true },
  });
  appAbility.update([{ action: 'move', subject: 'Ticket' }]);
  SessionStore.setTrip({ ...trip, templateInfo });
  runInAction(() => Object.assign(TicketStore, { tickets: family, loaded: true }));
  SessionStore.setRefreshing(false);
  SeatMapStore.drop();
  stop = followRequests();
});
afterEach(() => stop());

test('a ticket opened from elsewhere ends selected with its booking, on its floor, also when it was selected before or others were moved', () => {
  events.emit('FOCUS_TICKET', B1);
  expect([selected(), SeatMapStore.floor]).toEqual(['2,1', 1]);
  events.emit('FOCUS_TICKET', B1);
  expect(selected()).toBe('2,1');
  TicketStore.setMode('moving');
  events.emit('FOCUS_TICKET', A2);
  expect([selected(), TicketStore.mode]).toEqual(['3', 'none']);
});

test('a request waits for the tickets of the trip, and may go on to moving', () => {
  TicketStore.setRefreshing(true);
  WaitingForMap.leave({ tickets: ['X'], groupBy: 'code', move: true });
  expect(selected()).toBe('');
  TicketStore.setRefreshing(false);
  expect([selected(), TicketStore.mode]).toEqual(['1,2', 'moving']);
});

test('tickets that are asked for by their ids are selected without the rest of their booking', () => {
  WaitingForMap.leave({ tickets: ['2', '3'], groupBy: 'code' });
  expect(selected()).toBe('2,3');
});

test('a cancelled ticket is restored on the free seat that is tapped; half done, the next tap goes on with it', async () => {
  const cancelled = ticket('9', A1, 'AD', { status: 3 });
  const held = ticket('10', 'A3|1|2|1');
  const restore = jest.mocked(writes.restoreTicket);
  restore.mockResolvedValueOnce({ cancelledId: '9', held }).mockResolvedValueOnce('restored');

  TicketStore.select([cancelled]);
  events.emit('RESTORE_TICKET');
  tap({ seatKey: held.seatInfo, seatType: 'normal' });
  await settled();
  expect(TicketStore.mode).toBe('moving');

  runInAction(() => Object.assign(TicketStore, { tickets: [...family, held] }));
  tap({ seatKey: held.seatInfo, seatType: 'normal' });
  await settled();
  expect(restore.mock.lastCall?.at(-1)).toEqual({ cancelledId: '9', held });
  expect([TicketStore.mode, selected()]).toEqual(['none', '']);
});
