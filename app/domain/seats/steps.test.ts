/*
 * Checks how taps, long presses, scans and holds change a selection of seats and tickets. A press
 * takes the selection and the seat map and returns the next selection, with an effect where
 * something is left to do, such as holding, moving or refusing. The cases share one set of tickets
 * and one map, and replace only the parts of the map that they are about. Longer cases feed the
 * result of one step into the next, as in picking seats, holding them and then asking what is
 * still to be held.
 */
import type { TripTicket } from '@/domain/records';
import { userWith } from '@/domain/tickets/testing';
import {
  goneTickets,
  heldSelection,
  longPressSeat,
  nothingSelected,
  pressEmpty,
  scanTicket,
  seatMapBar,
  seatsToHold,
  selectedTickets,
  tapSeat,
  withoutTickets,
  type SeatMap,
  type SeatSelection,
  type SeatType,
  type SelectionMode,
  type Step,
} from '.';
import { mapOf, sold, ticket, trip } from './testing';

const [A1, A2, A3, A4, B1, B2, B3] = [
  'A1|1|1|1',
  'A2|1|1|2',
  'A3|1|2|1',
  'A4|1|2|2',
  'B1|2|1|1',
  'B2|2|1|2',
  'B3|2|2|2',
] as const;

/** A1 and B1 are one booking, A2 another, A3 only held, B2 sold by another agent. */
const first = ticket('1', A1, 'AD', { code: 'X', customerInfo: '|||Lan|09' });
/**
 * It shares the code of `first` but not the phone, while `other` shares the phone but not the
 * code. So a tap on A1 selects 1 and 2 by code, but 1 and 3 by phone.
 */
const second = ticket('2', B1, 'AD', { code: 'X', customerInfo: '|||Minh|08' });
const other = ticket('3', A2, 'AD', { code: 'Y', customerInfo: '|||Lan|09' });
const held = ticket('4', A3);
/**
 * It has the code of `first`, too, but belongs to another agent, so it must not come along when
 * that booking is gathered.
 */
const foreign = ticket('5', B2, 'AD', { code: 'X', agentId: '9' });
const taken = sold([first, second, other, held, foreign]);
const map = mapOf(taken);

const select = (more: Partial<SeatSelection>): SeatSelection => ({ ...nothingSelected, ...more });
/**
 * `more` replaces whole entries of the shared map, so a case that brings its own occupancy sees
 * none of the tickets above.
 */
const tap = (selection: SeatSelection, seatKey: string, more: Partial<SeatMap> = {}, seatType: SeatType = 'normal') =>
  tapSeat(selection, { seatKey, seatType }, { ...map, ...more });

const ids = ({ selection }: Pick<Step, 'selection'>) =>
  [selection.target, ...selection.references].flatMap((entry) => (entry ? [entry.id] : [])).join();
/**
 * Gives the text of a refusal, "silent" for a refusal without one, the kind of any other effect,
 * and undefined where there is none.
 */
const told = ({ effect }: Step) => (effect?.kind === 'refuse' ? (effect.text ?? 'silent') : effect?.kind);

test.each<[string, SeatSelection, string, string, readonly string[]]>([
  ['a free seat', select({ codes: [A4] }), B3, '', [A4, B3]],
  ['a picked seat', select({ codes: [A4, B3] }), A4, '', [B3]],
  ['a free seat instead of tickets', select({ target: first }), A4, '', [A4]],
  ['a ticket, with its booking', select({ codes: [A4] }), A1, '1,2', []],
  ['the same ticket again', select({ target: first, references: [second] }), B1, '', []],
  ['a ticket, gathered by phone', select({ groupBy: 'phone' }), A1, '1,3', []],
  ['a ticket without a booking', select({}), A3, '4', []],
])('a tap picks %s', (_name, selection, seatKey, expected, codes) => {
  const step = tap(selection, seatKey);
  // `groupBy` holds for one tap only: the case that starts with "phone" must end without it, too.
  expect([ids(step), step.selection.codes, step.selection.groupBy, step.isCounted]).toEqual([
    expected,
    codes,
    undefined,
    true,
  ]);
});

// The tapped seat was picked while free and has a ticket by now. The tap only drops it from the
// codes; B2 is not refused here, though it is when it was not picked before.
test.each<[string, SeatSelection, string]>([
  ['a colleague', select({ codes: [A4, A2] }), A2],
  ['another agent', select({ codes: [B2, A4] }), B2],
  ['a colleague, on a return trip', select({ mode: 'rounding', codes: [A4, A2] }), A2],
])('a tap lets go of a picked seat that was sold by %s, and of nothing else', (_name, selection, seatKey) => {
  expect(tap(selection, seatKey)).toEqual({ selection: { ...selection, codes: [A4] }, isCounted: true });
});

test('misplaced tickets are picked with their booking, but for those on locked places', () => {
  const booking = ['Z|3|1|1', 'Z|3|1|2', 'Z|1|2|2'].map((seat, index) =>
    ticket(String(index), seat, 'AD', { code: 'X' }),
  );
  // The lock names a place, whatever the code of the seat: it catches `Z|1|2|2`, so ticket 2 stays
  // behind. Floor 3 is missing from the vehicle but not locked, so tickets 0 and 1 are selected
  // together.
  const occupancy = sold(booking, { locked: '1|2|2' });
  expect(ids(tap(nothingSelected, 'Z|3|1|1', { occupancy }, 'incorrect'))).toBe('0,1');
});

const contract = { trip: { ...trip, isContract: true } };

test.each<[string, string, Partial<SeatMap>, string]>([
  ['another agent', B2, {}, 'toast_not_permission'],
  ['a contract trip', A1, contract, 'error_valid_error_ticket_contract'],
  ['a confirmed trip', A1, { occupancy: sold([first], { trip: { ...trip, closeStatus: 2 } }) }, 'silent'],
  ['a reload', A1, { isRefreshing: true }, 'silent'],
  ['a locked seat', A4, { occupancy: sold([], { locked: '1|2|2' }) }, 'silent'],
  ['a seat that the vehicle lacks', 'Z|3|1|1', {}, 'silent'],
  ['a misplaced ticket', A4, { occupancy: sold([ticket('9', 'Z|3|1|1')]) }, 'error_valid_error_incorrect_ticket'],
])('a tap is stopped by %s', (_name, seatKey, more, text) => {
  const selection = select({ codes: [B3] });
  const step = tap(selection, seatKey, more);
  // A refused tap leaves the picked B3 as it was and does not count. In the last case the tapped
  // A4 is free: a misplaced ticket elsewhere is enough to stop it.
  expect([told(step), step.selection, step.isCounted]).toEqual([text, selection, false]);
});

test('a press made by the app waits for the tickets, and misplaced ones are reached in their own list', () => {
  const press = { seatKey: A1, seatType: 'normal', isProgrammatic: true } as const;
  // The same reload refuses a user's tap silently, but a press by the app must not get lost.
  expect(told(tapSeat(nothingSelected, press, { ...map, isRefreshing: true }))).toBe('wait');
  const occupancy = sold([ticket('9', 'Z|3|1|1')]);
  expect(tap(nothingSelected, 'Z|3|1|1', { occupancy }, 'incorrect').selection).toMatchObject({
    target: { id: '9' },
    seatType: 'incorrect',
  });
  expect(tap(nothingSelected, A1, { ...contract, areContractsOpen: true }).selection.target).toBe(first);
});

const adding = select({ mode: 'adding', target: first });

// The last two columns are the effect and the ids selected afterwards. A free seat only asks for a
// hold: its ticket joins later through `heldSelection`, so the selection is still "1". A3 is held
// without a booking, so a tap adds its ticket and a second tap takes it out again.
test.each<[string, SeatSelection, string, Partial<SeatMap>, string | undefined, string]>([
  ['a free seat', adding, A4, {}, 'hold', '1'],
  ['a free seat without the right', adding, A4, { user: userWith([]) }, 'error_idled_ticket', '1'],
  ['a held seat', adding, A3, {}, undefined, '1,4'],
  ['a held seat again', { ...adding, references: [held] }, A3, {}, undefined, '1'],
  ['a booked ticket', adding, A2, {}, 'error_valid_ticket', '1'],
])('adding %s', (_name, selection, seatKey, more, effect, expected) => {
  const step = tap(selection, seatKey, more);
  expect([told(step), ids(step), step.selection.mode]).toEqual([effect, expected, 'adding']);
});

test('tickets move from the last picked to the target, and the mode ends with it', () => {
  let selection = select({ mode: 'moving', target: first, references: [other, second] });
  const moved: string[] = [];
  // The last reference goes first, so the order is 2, 3, 1. Each moved ticket is removed before
  // the next tap, or the same one would move again. A4 can be used twice because the map is not
  // reloaded in between.
  for (const seatKey of [A4, B3, A4]) {
    const { effect } = tap(selection, seatKey);
    if (effect?.kind !== 'move') break;
    moved.push(`${effect.ticket.id} to ${effect.seat}`);
    selection = withoutTickets(selection, new Set([effect.ticket.id]));
  }
  expect(moved).toEqual([`2 to ${A4}`, `3 to ${B3}`, `1 to ${A4}`]);
  expect(selection).toEqual(nothingSelected);

  expect(told(tap(select({ mode: 'moving', target: first }), A1))).toBe('error_valid_ticket');

  const cancelled = select({ mode: 'moving', target: { ...first, status: 3 } });
  // A cancelled ticket takes the same tap as a moving one, but is restored to the seat instead of
  // moved.
  expect(tap(cancelled, A4).effect).toMatchObject({ kind: 'restore', seat: A4 });
  expect(told(tap(cancelled, A2))).toBe('error_valid_ticket');
  const late = tap(cancelled, A4, { trip: { ...trip, date: '2024-05-02', closeStatus: 1 } });
  expect([told(late), late.isCounted]).toEqual(['error_move_to_exported_ticket', false]);
});

test('the seats of a return trip are picked, held and handed on', () => {
  const rounding = select({ mode: 'rounding' });
  const picked = tap(tap(rounding, A4).selection, B3).selection;
  expect([picked.codes, told(tap(picked, A1))]).toEqual([[A4, B3], 'error_valid_ticket']);
  expect(seatsToHold(picked)).toEqual([A4, B3]);
  const [made, also] = [ticket('8', A4), ticket('9', B3)];
  // On a return trip the codes stay after the hold. `seatsToHold` is empty all the same, because
  // it leaves out the seats of selected tickets.
  const after = heldSelection(picked, [made, also]);
  expect([ids({ selection: after }), seatsToHold(after)]).toEqual(['8,9', []]);
  // With held tickets the press asks for `regain` and clears everything; with seats merely picked
  // there is nothing to give back.
  expect(pressEmpty(after)).toMatchObject({ selection: nothingSelected, effect: { kind: 'regain' } });
  expect(pressEmpty(select({ codes: [A4] })).effect).toBeUndefined();
});

// A long press handles single tickets and does not gather a booking: A2 gives "3" alone. Ticket 4
// has an empty booking key, which does not count as one booking even with itself, so it starts
// anew.
test.each<[string, SeatSelection, string, string]>([
  ['joins its booking', select({ target: first }), B1, '1,2'],
  ['starts anew with another one', select({ target: first, references: [second] }), A2, '3'],
  ['starts anew with a selected ticket', select({ target: first, references: [second] }), B1, '2'],
  ['starts anew without a booking', select({ target: held }), A3, '4'],
  ['does nothing on a free seat', select({ target: first }), A4, '1'],
  ['does nothing in a mode', adding, B1, '1'],
])('a long press %s', (_name, selection, seatKey, expected) => {
  expect(ids(longPressSeat(selection, { seatKey, seatType: 'normal' }, map))).toBe(expected);
});

test('new tickets join a mode, and are the selection without one', () => {
  expect(ids({ selection: heldSelection(adding, [held]) })).toBe('1,4');
  // Without a mode the held ticket replaces the picked codes, so A3 is not asked for a second
  // time.
  const selection = heldSelection(select({ codes: [A3] }), [held]);
  expect([ids({ selection }), seatsToHold(selection)]).toEqual(['4', []]);
  // A colleague has cancelled it meanwhile: the arrow holds nothing anew.
  expect(seatsToHold({ ...selection, target: other })).toEqual([]);
});

// Tickets win over picked seats where no mode is on. In a mode, codes must be present for
// `rounding` and absent for the others; otherwise no bar is shown.
test.each<[SeatSelection, string | undefined]>([
  [nothingSelected, 'idle'],
  [select({ codes: [A4] }), 'seats'],
  [select({ codes: [A4], target: first }), 'tickets'],
  [adding, 'adding'],
  [{ ...adding, codes: [A4] }, undefined],
  [select({ mode: 'rounding' }), undefined],
  [select({ mode: 'rounding', codes: [A4] }), 'rounding'],
])('the bar of selection %#', (selection, bar) => {
  expect(seatMapBar(selection, true)).toBe(bar);
  if (bar === 'idle') expect(seatMapBar(selection, false)).toBeUndefined();
});

/**
 * Ticket 3 runs from A to D, so both its ends differ from these stops. One equal end would be
 * enough to keep the selection.
 */
const elsewhere = { fromId: '2', toId: '3' };

// The last column holds the ids still selected when the seat is to be pressed. The empty code is
// looked up although ticket 4 has an empty code itself, which must not count as a match.
test.each<[string, string, TripTicket | undefined, object, string, string | undefined]>([
  ['of another trip', 'ZZZ', first, {}, 'lookUp', undefined],
  ['that is empty', '', first, {}, 'lookUp', undefined],
  ['of the selected booking', 'X', first, {}, 'show', undefined],
  ['of another booking', 'Y', first, {}, 'press', '1'],
  ['on other stops', 'Y', first, elsewhere, 'press', ''],
])('a scanned code %s', (_name, code, target, chosen, kind, kept) => {
  const step = scanTicket(select({ target }), code, taken, chosen);
  expect([step.kind, step.kind === 'press' ? ids(step) : undefined]).toEqual([kind, kept]);
  if (step.kind === 'press') expect(step.selection.groupBy).toBe('code');
});

/**
 * With status 3 it is searched among the drafts, not among the tickets that hold a seat. The copy
 * with id 7 below is on neither list, so it counts as gone.
 */
const cancelled = { ...second, id: '8', status: 3 };
const elsewhereToo = { ...second, tripDate: '2024-05-02' };

test.each<[string, SeatSelection, string, SelectionMode]>([
  ['the others of a booking stay', select({ target: second, references: [first] }), '1', 'none'],
  ['the last one ends the mode', select({ mode: 'moving', target: second }), '', 'none'],
  ['the others go on moving', select({ mode: 'moving', target: second, references: [first] }), '1', 'moving'],
  ['a return trip goes on without', select({ mode: 'rounding', target: second, codes: [A4] }), '', 'rounding'],
  ['a cancelled one was selected as such', select({ target: cancelled }), '8', 'none'],
  ['one that a colleague restored', select({ mode: 'moving', target: { ...cancelled, id: '7' } }), '', 'none'],
  ['one of another trip is not missed', select({ mode: 'moving', target: elsewhereToo }), '2', 'moving'],
])('of tickets that have left the trip: %s', (_name, selection, expected, mode) => {
  // `second` is left out of both lists, as if a colleague had taken it away. Its copy with another
  // date is missing as well, but belongs to another trip and so stays selected.
  const gone = goneTickets(selectedTickets(selection), { tickets: [first, other], drafts: [cancelled] }, trip);
  const left = withoutTickets(selection, new Set(gone.map(({ id }) => id)));
  expect([ids({ selection: left }), left.mode]).toEqual([expected, mode]);
});
