/*
 * Checks the rules behind the lists: which ticket an action works on, when a restore is offered,
 * how tickets are filtered by the result of a call, and how stops keep their state. The first test
 * runs the real hook against the shared stores and therefore sets up session, trip and selection
 * itself. The others call plain functions with made-up tickets.
 */
import { act, renderHook } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import { Right } from '@/core/rights';
import { AppSession } from '@/core/session';
import { SessionStore, TicketStore } from '@/data/stores';
import { passengersOf } from '@/data/tickets';
import { WaitingForMap } from '@/data/trips';
import { calledWith, isRestorable } from '@/domain/tickets';
import { ticketWith, userWith } from '@/domain/tickets/testing';
import type { CallingStatus, TripRecord } from '@/domain/records';
import { stopLists, stopRows } from './stops';
import { useListActions } from './useListActions';

const family = ['1', '2', '3'].map((id) => ticketWith({ id }));
const other = ticketWith({ id: '9', seatInfo: 'B1|2|1|1' });
/**
 * The ids are joined in the order of the selection, so one string shows both who is selected and
 * that nobody else is.
 */
const selected = () => TicketStore.selected.map(({ id }) => id).join();

test('what is done from a list concerns one ticket alone, whatever is selected on the map', () => {
  runInAction(() => {
    AppSession.userInfo = { info: `1|${Right.VIEW_BEFORE_DEPARTURE}|1` };
    SessionStore.trip = { closeStatus: 0 } as TripRecord;
  });
  const { result } = renderHook(() => useListActions('screen_eir_all'));
  const [passenger] = passengersOf([other], SessionStore.trip);
  if (!passenger) throw new Error('nobody travels');
  // Each round starts again with three other tickets selected and the mode "adding", so the
  // expected "9" and "none" can only come from the action itself. For "edit" the check runs before
  // the awaited screen can answer, while the ticket is still selected.
  for (const action of ['edit', 'restore'] as const) {
    runInAction(() => TicketStore.select(family));
    TicketStore.setMode('adding');
    act(() => result.current.on[action](passenger));
    expect([selected(), TicketStore.mode]).toEqual(['9', 'none']);
  }
  // "restore" comes last in the loop, and its request is the one taken here: no tickets to show,
  // and `move` set.
  expect(WaitingForMap.take()).toMatchObject({ tickets: [], move: true });
});

/**
 * It takes both fields to count as paid: the first two cases below lack one of them each and can
 * be restored.
 */
const paid = { paymentInfo: '1:VP:', paymentSource: 1 };
const [leaving, left] = [{ closeStatus: 0 }, { closeStatus: 1 }];
const withFee = { code: 'X', cancelFee: 5 };

// The columns are the name, the fields of the ticket, the trip, whether paid tickets may be moved,
// and the expected answer.
test.each([
  ['was never paid', { paymentSource: 1 }, leaving, false, true],
  ['has no source of payment', { ...paid, paymentSource: 0 }, leaving, false, true],
  ['was paid', paid, leaving, false, false],
  ['was paid, where the company moves such tickets', paid, leaving, true, true],
  ['is of a trip that has left, whose tickets the user may not move', {}, left, false, false],
  ['has a fee, with which the user may not move it', withFee, leaving, false, false],
])('"restore" is offered where the map allows it: a ticket that %s', (_name, fields, trip, arePaidMoved, expected) => {
  const user = userWith([Right.MOVE_BEFORE_DEPARTURE]);
  expect(isRestorable(ticketWith(fields), trip, user, arePaidMoved)).toBe(expected);
});

/**
 * A status has an id and a group, and `calledWith` filters by the group: id 7 belongs to group 1,
 * id 8 to group -1.
 */
const status = (id: number, group: number) => ({ id, name: String(id), status: group }) as CallingStatus;
const statuses = [status(0, 0), status(7, 1), status(8, -1)];
const called = [
  ticketWith({ id: 'a', seatInfo: 'A1|1|1|1', callingStatus: 7 }),
  ticketWith({ id: 'b', seatInfo: 'B1|2|1|1' }),
  ticketWith({ id: 'c', seatInfo: 'A3|1|10|3' }),
  ticketWith({ id: 'd', seatInfo: 'A4|1|2|3', callingStatus: 8 }),
  ticketWith({ id: 'e', seatInfo: 'A5|1|2|1', callingStatus: 99 }),
];

// An empty filter lets everybody through. Group 0 takes "b" and "c", which have no status set, and
// also "e", whose status 99 is not in the list. The letters are compared in the order returned,
// which is not that of `called`.
test.each([
  [[], 'cbade'],
  [[0], 'cbe'],
  [[1, -1], 'ad'],
])('called with %j', (results, expected) => {
  expect(
    calledWith(called, results, statuses)
      .map(({ id }) => id)
      .join(''),
  ).toBe(expected);
});

test('an open stop keeps its passengers when another one comes before it', () => {
  const [pickUp] = stopLists;
  if (!pickUp) throw new Error('no list');
  // The priority sets the order of the stops: 1 comes before 2.
  const at = (id: string, place: string, pickUpPriority: number) =>
    ticketWith({ id, pickUpInfo: `${place}||0||`, pickUpPriority });
  const rows = (tickets: typeof family) =>
    stopRows(pickUp, tickets, new Set(['Chợ'])).map((row) =>
      row.kind === 'stop' ? `${row.title} ${row.count}` : row.ticket.id,
    );
  // "Chợ" is open and first. The ticket at "Bến" with priority 1 then pushes it to second place,
  // and it must still show ticket "1" below, while the newcomer stays closed.
  const before = [at('1', 'Chợ', 2), at('2', 'Cầu', 3)];
  expect(rows(before)).toEqual(['Chợ 1', '1', 'Cầu 1']);
  expect(rows([...before, at('3', 'Bến', 1)])).toEqual(['Bến 1', 'Chợ 1', '1', 'Cầu 1']);
});
