import { runInAction } from 'mobx';
import { Toast } from '@/core/dialogs';
import { appAbility } from '@/core/permissions';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { events } from '@/data/events';
import { SessionStore, TicketStore } from '@/data/stores';
import * as writes from '@/data/tickets';
import { WaitingForMap } from '@/data/trips';
import { templateInfo, ticket, trip } from '@/domain/seats/testing';
import { SeatStore } from '@/trip/store';
import { openTicket, tap } from './presses';
import { followRequests } from './requests';
import { startRoundTrip } from './roundTrip';
import { SeatMapStore } from '../store';

jest.mock('@/data/tickets', () => ({
  ...jest.requireActual<typeof writes>('@/data/tickets'),
  restoreTicket: jest.fn(),
  moveTicket: jest.fn(),
}));
// No service answers here: the tickets are there already.
Object.defineProperty(TicketStore, 'reload', { value: jest.fn() });
Object.defineProperty(SessionStore, 'fetchSession', { value: jest.fn() });

const [A1, A2, B1] = ['A1|1|1|1', 'A2|1|1|2', 'B1|2|1|1'];
const family = [ticket('1', A1, 'AD', { code: 'X' }), ticket('2', B1, 'AD', { code: 'X' }), ticket('3', A2)];
const selected = () => TicketStore.selected.map(({ id }) => id).join();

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
  WaitingForMap.leave({ tickets: ['2', '3'] });
  expect(selected()).toBe('2,3');
});

test('a ticket that has left the trip is told, and nobody else is selected or moves in its place', () => {
  const told = jest.spyOn(Toast, 'show').mockClear();
  WaitingForMap.leave({ tickets: ['3'] });
  expect(told).not.toHaveBeenCalled();
  WaitingForMap.leave({ tickets: ['gone'], move: true });
  expect([selected(), TicketStore.mode]).toEqual(['', 'none']);
  expect(told).toHaveBeenCalledWith(strings('toast_gone_ticket'));
});

const area = (id: string) => ({ id, code: id, name: id });

/** A company that sells by stage: the bar says A to C, and A1 has two passengers, one after the other. */
function sellByStage(hasRoute: boolean, isFullRoute: boolean) {
  const routeInfo = `1~${['1', '2', '3', '4'].map((id) => `${id}|1|${id}|${id}||0|1|0|1111`).join('~')}`;
  const ends = { fromId: '1', fromArea: '1~1|1|A|A', toArea: '1~4|1|D|D' };
  const onSale = { ...trip, ...ends, templateInfo, routeInfo, pickUpStopId: '1', pickUpDate: trip.date };
  SessionStore.assign({
    isStageMode: true,
    fromArea: area('1'),
    toArea: area('3'),
    isFromArea: !isFullRoute,
    isToArea: !isFullRoute,
    route: hasRoute ? trip : undefined,
    trip: { ...onSale, pickUpTime: trip.time },
  });
  TicketStore.assign({
    loaded: true,
    tickets: [ticket('5', A1, 'AB', { code: 'E' }), ticket('6', A1, 'BD', { code: 'F' })],
  });
}
const bar = () => [SessionStore.fromArea?.id, SessionStore.toArea?.id, SessionStore.trip?.pickUpTime].join();

describe.each([
  ['with a route chosen', true, false],
  ['with a route chosen and the full route shown', true, true],
  ['without a route', false, false],
  ['without a route and the full route shown', false, true],
])('of two passengers on one seat, %s,', (_name, hasRoute, isFullRoute) => {
  beforeEach(() => sellByStage(hasRoute, isFullRoute));
  afterEach(() => SessionStore.assign({ isStageMode: false, isFromArea: true, isToArea: true }));

  test.each([
    ['5', '1,2,07:00'],
    ['6', '2,4,08:00'],
  ])('the one who is named is selected, on the journey of their ticket: %s', (id, stretch) => {
    WaitingForMap.leave({ tickets: [id], groupBy: 'code' });
    expect([selected(), bar(), SeatStore.occupancy?.cells.normal.get(A1)?.ticket?.id]).toEqual([id, stretch, id]);
    expect(SeatMapStore.marked.size).toBe(1);
  });

  test('the one whose stop the route has lost is found among those of the full route', () => {
    TicketStore.assign({ tickets: [...TicketStore.tickets, ticket('7', A2, 'XD', { code: 'G' })] });
    WaitingForMap.leave({ tickets: ['7'], groupBy: 'code' });
    expect([selected(), bar(), SessionStore.isFromArea]).toEqual(['7', '1,4,07:00', false]);
    startRoundTrip();
    expect([SessionStore.fromArea?.id, SessionStore.toArea?.id]).toEqual(['4', '1']);
    SessionStore.regain();
  });

  test('a cancelled ticket looks for a seat on its own journey', () => {
    const cancelled = ticket('9', A2, 'BD', { status: 3 });
    TicketStore.assign({ target: cancelled, drafts: [cancelled] });
    events.emit('RESTORE_TICKET');
    expect([selected(), TicketStore.mode, bar()]).toEqual(['9', 'moving', '2,4,08:00']);
  });
});

test('a ticket that is scanned while another one moves changes nothing', () => {
  sellByStage(true, false);
  const [early, late] = TicketStore.tickets;
  TicketStore.assign({ mode: 'moving', target: early });
  if (late) openTicket(late, SeatMapStore.selection);
  expect([selected(), TicketStore.mode, bar()]).toEqual(['5', 'moving', '1,3,07:00']);
  expect(writes.moveTicket).not.toHaveBeenCalled();
  SessionStore.setIsStageMode(false);
});

test('who is to be restored can only be given a seat, also while the tickets are being read', () => {
  const cancelled = ticket('9', A1, 'AD', { status: 3 });
  TicketStore.assign({ target: cancelled, drafts: [cancelled] });
  TicketStore.setRefreshing(true);
  events.emit('RESTORE_TICKET');
  expect([SeatMapStore.bar, TicketStore.mode]).toEqual(['moving', 'none']);
  TicketStore.setRefreshing(false);
  expect([SeatMapStore.bar, TicketStore.mode]).toEqual(['moving', 'moving']);
});

test('a cancelled ticket is restored on the free seat that is tapped', () => {
  const cancelled = ticket('9', A1, 'AD', { status: 3 });
  TicketStore.assign({ target: cancelled, drafts: [cancelled] });
  events.emit('RESTORE_TICKET');
  tap({ seatKey: 'A3|1|2|1', seatType: 'normal' });
  expect(writes.restoreTicket).toHaveBeenCalledWith(cancelled, SessionStore.trip, 'A3|1|2|1');
});
