/*
 * Checks how taps change a selection on the grid and what happens to it after a hold, a move or a
 * reload. Most cases share one map, on which tickets 1 to 3 form a booking, ticket 4 stands alone,
 * and A3 and B1 are free. Selections are built by real taps and compared as short strings.
 */
import type { TripTicket } from '@/domain/records';
import {
  followedSelection,
  isTicked,
  leadsWithTicket,
  nothingPicked,
  tapUnitSeat,
  tickAll,
  tickedFree,
  tickedTickets,
  tickSeat,
  withHeld,
  withoutMoved,
  type SelectionMode,
  type UnitSelection,
} from '.';
import { mapOf, sold, ticket } from './testing';

/**
 * These strings serve both as seat keys and as the tickets' `seatInfo`, and have to equal what
 * `seat` builds for the plan.
 */
const [A1, A2, A3, A4, B1, B2] = ['A1|1|1|1', 'A2|1|1|2', 'A3|1|2|1', 'A4|1|2|2', 'B1|2|1|1', 'B2|2|1|2'] as const;
const tickets = [
  ticket('1', A1, 'AD', { code: 'V1' }),
  ticket('2', A2, 'AD', { code: 'V1' }),
  ticket('3', B2, 'AD', { code: 'V1' }),
  ticket('4', A4, 'AD', { code: '' }),
];
const map = mapOf(sold(tickets));

/**
 * Seat, then ticket id, with a minus when unticked: "-A11" is ticket 1 on A1, picked but not
 * ticked.
 */
const state = (selection: UnitSelection) =>
  selection.picked.map(
    (seat) => `${isTicked(selection, seat) ? '' : '-'}${seat.seatKey.slice(0, 2)}${seat.ticketId ?? ''}`,
  );

/**
 * Toggles each ticket on the seat, since tickets that share a seat are ticked one by one.
 */
const tick = (selection: UnitSelection, seatKey: string) =>
  selection.picked.filter((seat) => seat.seatKey === seatKey).reduce(tickSeat, selection);

/**
 * Each tap starts from the selection the last one left. Effects are dropped and the map stays the
 * same, so nothing gets held or moved in between.
 */
const tapped = (seats: readonly string[], from = nothingPicked, mode: SelectionMode = 'none') =>
  seats.reduce((selection, seat) => tapUnitSeat(selection, seat, mode, map).selection, from);

// The order of the expected seats counts: tapping A2 puts ticket 2 before 1 and 3. In the last row
// B1 is unticked and then tapped, which leaves A3 alone.
test.each<[string, UnitSelection, string[]]>([
  ['free seats gather', tapped([A3, B1]), ['A3', 'B1']],
  ['a second tap lets go', tapped([A3, B1, A3]), ['B1']],
  ['a ticket comes with its booking, itself first', tapped([A2]), ['A22', 'A11', 'B23']],
  ['a ticket without a code comes alone', tapped([A4]), ['A44']],
  ['a booking takes the place of free seats', tapped([A3, A1]), ['A11', 'A22', 'B23']],
  ['and a free seat that of a booking', tapped([A1, A3]), ['A3']],
  ['a second tap on a booking drops all', tapped([A1, B2]), []],
  ['what was unticked drops out with the next seat', tapped([B1], tick(tapped([A3, B1]), B1)), ['A3']],
])('%s', (_, selection, expected) => {
  expect(state(selection)).toEqual(expected);
});

// Tapping A1 ticks 1, 2 and 3 in that order, so 3 is the first to move. With B2 unticked, 2 is the
// last one left and goes instead.
test.each<[string, SelectionMode, string, UnitSelection, object]>([
  ['adding holds a free seat at once', 'adding', A3, tapped([A1]), { kind: 'hold', seat: A3 }],
  ['adding leaves sold seats alone', 'adding', A1, tapped([A4]), { kind: 'refuse', text: 'error_valid_ticket' }],
  ['the last ticked ticket moves first', 'moving', A3, tapped([A1]), { kind: 'move', ticketId: '3', seat: A3 }],
  ['an unticked one stays', 'moving', A3, tick(tapped([A1]), B2), { kind: 'move', ticketId: '2', seat: A3 }],
  ['nobody moves onto another', 'moving', A4, tapped([A1]), { kind: 'refuse', text: 'error_valid_ticket' }],
  [
    'the way back needs seats of its own',
    'rounding',
    A1,
    nothingPicked,
    { kind: 'refuse', text: 'error_valid_ticket' },
  ],
])('%s', (_, mode, seat, selection, effect) => {
  const step = tapUnitSeat(selection, seat, mode, map);
  expect(step.effect).toMatchObject(effect);
  // Compared by identity: a tap that asks for an effect hands back the very selection it was
  // given, not a copy.
  expect(step.selection).toBe(selection);
});

test('while the tickets are read, and where the user may see nothing, a tap does nothing', () => {
  expect(tapUnitSeat(nothingPicked, A3, 'none', { ...map, isRefreshing: true }).selection).toBe(nothingPicked);
  const closed = mapOf(sold(tickets, { locked: '1|2|1' }));
  expect(tapUnitSeat(nothingPicked, A3, 'none', closed).selection).toBe(nothingPicked);
});

test('held seats go on as tickets, and the first ticked seat decides what is offered', () => {
  const free = tapped([A3, B1]);
  expect([leadsWithTicket(free), tickedFree(free)]).toEqual([false, [A3, B1]]);
  // The new tickets' `seatInfo` equals the picked seat keys, so both seats gain an id and their
  // ticks change from seat key to ticket id.
  const held = withHeld(free, [ticket('8', A3), ticket('9', B1)]);
  expect(state(held)).toEqual(['A38', 'B19']);
  expect([leadsWithTicket(held), tickedFree(held)]).toEqual([true, []]);
});

test('a seat that a colleague sold since it was picked is still to be held, and a tap lets go of it', () => {
  const picked = tapped([A3, B1]);
  const later = mapOf(sold([...tickets, ticket('7', A3, 'AD', { code: 'V7' })]));
  // Whether a seat counts as free is read from the selection, which still has no ticket id for A3,
  // and not from the later occupancy.
  expect(tickedFree(picked)).toEqual([A3, B1]);
  expect(tickedTickets(picked, later.occupancy.tickets)).toEqual([]);
  expect(state(tapUnitSeat(picked, A3, 'none', later).selection)).toEqual(['B1']);
});

test('ticked tickets move one by one; the last one ends it', () => {
  const two = tick(tapped([A1]), A1);
  // Ticket 1 is unticked, so 2 and 3 are left to move. Once 3 is gone 2 remains; after that
  // nothing is ticked, and the selection ends although 1 was still picked.
  const one = withoutMoved(two, '3');
  expect(state(one)).toEqual(['-A11', 'A22']);
  expect(withoutMoved(one, '2')).toBe(nothingPicked);
  expect(state(tickAll(two))).toEqual(['A11', 'A22', 'B23']);
});

test('after a reload moved tickets are followed, and those gone are selected no longer', () => {
  const selection = tapped([A1]);
  // The ticket list as a reload would bring it: a ticket that `change` does not name keeps its
  // seat.
  const seats = (change: Partial<Record<string, string>>): TripTicket[] =>
    tickets.flatMap((one) => (change[one.id] === '' ? [] : [{ ...one, seatInfo: change[one.id] ?? one.seatInfo }]));
  // With every ticket where it was, the same object comes back.
  expect(followedSelection(selection, tickets)).toBe(selection);
  expect(state(followedSelection(selection, seats({ '2': A3, '3': '' })))).toEqual(['A11', 'A32']);
});

test('two tickets of one seat move one after the other, also when a colleague has taken one elsewhere', () => {
  // One ends at B where the other begins, so both can travel on A1.
  const shared = [ticket('5', A1, 'AB', { code: 'V5' }), ticket('6', A1, 'BD', { code: 'V5' })];
  const both = tapUnitSeat(nothingPicked, A1, 'none', mapOf(sold(shared))).selection;
  // Removal goes by ticket id; by seat key, ticket 5 would vanish along with 6.
  expect(state(withoutMoved(both, '6'))).toEqual(['A15']);
  const now = [ticket('5', A2, 'AB'), ticket('6', A1, 'BD')];
  expect(state(followedSelection(both, now))).toEqual(['A25', 'A16']);
});
