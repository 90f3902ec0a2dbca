/*
 * Checks the model behind the seat map: how seat keys and plans are read, how tickets become
 * cells, and which cells and stops a selection touches. Cases about tickets build an occupancy
 * with `sold`, from tickets plus the settings that matter, then look up single cells by seat key.
 * An earlier occupancy passed as the last argument replays a reload, so that object identity can
 * be checked as well as content.
 */
import {
  compareSeats,
  NO_SEAT,
  nothingSelected,
  placementRefusal,
  SeatKeyUtil,
  seatPlan,
  selectedCells,
  stageView,
  stretchOnMove,
  toMatrix,
} from '.';
import { sold, templateInfo, ticket, trip } from './testing';

const [A1, A2, A3, B1] = ['A1|1|1|1', 'A2|1|1|2', 'A3|1|2|1', 'B1|2|1|1'] as const;
const area = (id: string) => ({ id, code: id, name: id });

test('seat keys', () => {
  const seat = { code: 'A:1', floor: 1, row: 2, column: 3 };
  expect([SeatKeyUtil.getPattern(seat), SeatKeyUtil.getShorten(seat)]).toEqual(['A:1|1|2|3', '1|2|3']);
  expect(SeatKeyUtil.getSeat('A:1|1|2|3')).toEqual(seat);
  expect(SeatKeyUtil.getSeat('X')).toEqual({ code: 'X', floor: 0, row: 0, column: 0 });
  expect(['X|1|2|3', 'X|2|10|1', ''].map(SeatKeyUtil.getIndex)).toEqual([123, 2101, 0]);
  // Places are compared as numbers, floor first: row 10 comes after row 2, where a comparison as
  // texts would put it before.
  expect(['a|2|1|1', 'b|1|10|1', 'c|1|2|2', 'd|1|2|1'].sort(compareSeats)).toEqual([
    'd|1|2|1',
    'c|1|2|2',
    'b|1|10|1',
    'a|2|1|1',
  ]);
});

test('the plan of a vehicle', () => {
  // Only the first entry locks a seat. Entries are matched whole, so `2|2|20` does not lock B3,
  // which lies at `2|2|2`.
  const { floors, seats } = seatPlan(templateInfo, '1|1|2~2|2|20');
  expect(
    floors.map(({ name, places }) => [name, places.map((place) => (place === NO_SEAT ? '' : place.code)).join()]),
  ).toEqual([
    ['Dưới', 'A1,A2,A3,A4'],
    ['Trên', 'B1,B2,,B3'],
  ]);
  expect([...seats.values()].filter(({ isLocked }) => isLocked).map(({ code }) => code)).toEqual(['A2']);
  expect(seatPlan('', '')).toMatchObject({ floors: [], seats: new Map() });
  // The grid has one row of two columns: column 3 and row 0 lie outside and are dropped, so only
  // the last seat lands.
  const grid = toMatrix(1, 2, [
    { row: 1, column: 3 },
    { row: 0, column: 1 },
    { row: 1, column: 2 },
  ]);
  expect(grid).toEqual([[NO_SEAT, { row: 1, column: 2 }]]);
});

// After the name come the stretches sold on A1, the id of the ticket shown, whether the cell is
// disabled, its ticket count and what A1 adds to the free seats. A to C and B to C overlap B to D
// without matching it: the seat is taken but has no ticket to show, which disables it.
test.each([
  ['nobody', [], undefined, false, 0, 1],
  ['A to B', ['AB'], undefined, false, 1, 1],
  ['B to D', ['BD'], '0', false, 1, 0],
  ['A to C', ['AC'], undefined, true, 1, 0],
  ['B to C', ['BC'], undefined, true, 1, 0],
  ['A to B and B to D', ['AB', 'BD'], '1', false, 2, 0],
])('a seat sold from B to D that carries %s', (_name, ways, shown, isDisabled, quantity, free) => {
  const stops = { isStageMode: true, fromArea: area('2'), toArea: area('4') };
  const tickets = ways.map((way, index) => ticket(String(index), A1, way));
  const { cells, freeSeats } = sold(tickets, { stops });
  const cell = cells.normal.get(A1);
  expect([cell?.ticket?.id, cell?.isDisabled, cell?.quantity]).toEqual([shown, isDisabled, quantity]);
  expect(freeSeats).toEqual([3 + free, 3]);
  expect(cells.duplicate.size).toBe(0);
  // With both flags off, tickets off the chosen stretch are shown too: A to C, hidden above, now
  // appears.
  const fullRoute = sold(tickets, { stops: { ...stops, isFromArea: false, isToArea: false } });
  // Of several passengers the one on the chosen stretch comes first.
  expect(fullRoute.cells.normal.get(A1)?.ticket?.id).toBe(shown ?? tickets[0]?.id);
});

test.each([
  ['the stops chosen', true, 'AB', '2,4'],
  ['its own where all tickets are shown', false, 'AB', '1,2'],
  ['the stops chosen where the trip lacks its own', false, 'AX', '2,4'],
])('a ticket that moves gets %s', (_name, isFiltered, way, expected) => {
  const view = stageView({
    isStageMode: true,
    fromArea: area('2'),
    toArea: area('4'),
    isFromArea: isFiltered,
    isToArea: isFiltered,
  });
  const { fromId, toId } = stretchOnMove(view, ticket('1', A1, way), trip.routeInfo);
  expect([fromId, toId].join()).toBe(expected);
});

test('a stretch on stops that the trip has lost blocks its seat', () => {
  const stops = { isStageMode: true, fromArea: area('3'), toArea: area('4') };
  // B comes before the chosen C, so wherever XB began, it has ended in time. The end of AX is
  // unknown, so it has to count as a clash.
  expect(sold([ticket('1', A1, 'XB')], { stops }).cells.normal.get(A1)?.isDisabled).toBe(false);
  expect(sold([ticket('1', A1, 'AX')], { stops }).cells.normal.get(A1)?.isDisabled).toBe(true);
});

test('misplaced and doubled tickets are listed, and each seat counts once', () => {
  const tickets = [ticket('1', A1), ticket('2', A2), ticket('3', 'Z|3|1|1'), ticket('4', A1), ticket('5', B1)];
  // Ticket 2 now sits on a locked place, and ticket 3 on a seat that the vehicle lacks. `1|2|10`
  // matches no seat.
  const taken = sold(tickets, { locked: '1|1|2~1|2|10' });
  const listed = (type: 'incorrect' | 'duplicate') => [...taken.cells[type].values()].map((cell) => cell.ticket?.id);
  expect([listed('incorrect'), listed('duplicate'), taken.cells.normal.get(A1)?.ticket?.id]).toEqual([
    ['2', '3'],
    ['4'],
    '1',
  ]);
  // A2 is disabled on the plan but not in the list, where its ticket must stay reachable to be
  // moved away.
  expect([taken.cells.normal.get(A2)?.isDisabled, taken.cells.incorrect.get(A2)?.isDisabled]).toEqual([true, false]);
  // On floor one A1 is taken and A2 locked, which leaves two of four; the second ticket on A1
  // takes off nothing more.
  expect(taken.freeSeats).toEqual([2, 2]);
  expect(placementRefusal(taken)?.text).toBe('error_valid_error_incorrect_ticket');
  expect(placementRefusal(sold([ticket('1', A1), ticket('4', A1)]))?.text).toBe('error_valid_error_duplicate_ticket');
  expect(placementRefusal(sold([ticket('1', A1)]))).toBeUndefined();
  // An empty plan fills neither list, so even the two tickets on A1 cause no refusal.
  expect(placementRefusal(sold(tickets, { plan: seatPlan('', '') }))).toBeUndefined();
});

// The flags expected are: A1 disabled, the free A2 disabled, A1 locked. Another agent's ticket
// closes only its own seat, while hidden customers close free seats as well.
test.each([
  ['an own ticket', {}, [], [false, false, false]],
  ['that of another agent', { agentId: '9' }, [], [true, false, false]],
  ['a hidden customer', {}, ['10063'], [true, true, false]],
])('%s', (_name, fields, rights, expected) => {
  const { cells } = sold([ticket('1', A1, 'AD', fields)], { rights, areCustomersHidden: true });
  const [taken, free] = [cells.normal.get(A1), cells.normal.get(A2)];
  expect([taken?.isDisabled, free?.isDisabled, taken?.isLocked]).toEqual(expected);
  const confirmed = sold([], { trip: { ...trip, closeStatus: 2 }, rights });
  expect(confirmed.cells.normal.get(A1)?.isLocked).toBe(true);
});

test('a booking counts by code or by phone', () => {
  const lan = { code: 'X', customerInfo: '|||Lan|09' };
  const tickets = [
    ticket('1', A1, 'AD', lan),
    ticket('2', A2, 'AD', { ...lan, code: 'Y' }),
    ticket('3', A3),
    ticket('4', B1),
  ];
  // Tickets 1 and 2 share a phone but no code. Tickets 3 and 4 share only an empty key, which is
  // no booking, so A3 counts 0 and not 2.
  const counts = (groupBy: 'code' | 'phone') =>
    [A1, A3].map((key) => sold(tickets, { groupBy }).cells.normal.get(key)?.count);
  expect([counts('code'), counts('phone')]).toEqual([
    [1, 0],
    [2, 0],
  ]);
});

test('a reload changes the cells whose tickets changed, and no other', () => {
  const tickets = [ticket('1', A1), ticket('2', A2)];
  const before = sold(tickets);
  const same = sold([...tickets], {}, before);
  expect([same.cells.normal, same.cells.incorrect]).toEqual([before.cells.normal, before.cells.incorrect]);
  expect(same.cells.normal).toBe(before.cells.normal);

  // Ticket 1 stays the same object, while ticket 2 is a new one with equal content. Cells compare
  // tickets by identity, so only the cell of A2 is replaced.
  const after = sold(
    [ticket('1', A1), ticket('2', A2)].map((entry, index) => (index ? entry : tickets[0]!)),
    {},
    before,
  );
  const changed = [...after.cells.normal].filter(([key, cell]) => before.cells.normal.get(key) !== cell);
  expect(changed.map(([key]) => key)).toEqual([A2]);
});

test('only what was tapped is marked', () => {
  const [first, last, locked] = [ticket('1', A1), ticket('2', A1), ticket('3', A2)];
  const taken = sold([first, last, locked], { locked: '1|1|2' });
  const marks = (selection: object) => [...selectedCells({ ...nothingSelected, ...selection }, taken)];
  // Both tickets are on A1: the plan shows the first and the list of doubled ones the last, so
  // each marks a different cell.
  expect(marks({ target: first, references: [last] })).toEqual([`normal ${A1}`, `duplicate ${A1}`]);
  expect(marks({ target: locked, seatType: 'incorrect' })).toEqual([`incorrect ${A2}`]);
  expect(marks({ codes: [A3] })).toEqual([`normal ${A3}`]);
  // A ticket that is being moved from another trip marks nothing here.
  expect(marks({ target: ticket('9', A1) })).toEqual([]);
});

test('for whoever works on a whole trip the chosen stops do not count', () => {
  const stop = (id: string) => ({ id, code: id, name: id });
  const choice = { isStageMode: true, fromArea: stop('2'), toArea: stop('3'), isFromArea: true, isToArea: true };
  expect(stageView({ ...choice, isWholeTrip: true })).toMatchObject({ chosen: {}, shown: {} });
  expect(stageView(choice).chosen).toEqual({ fromId: '2', toId: '3' });
});
