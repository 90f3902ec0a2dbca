/*
 * Checks which cards of a board are open, and which line objects survive a change of the trips.
 * Each test starts from three routes, trips on '2' and '3' alone, and a fresh board, then changes
 * the shared TripStore and reads the board again.
 */
import { autorun } from 'mobx';
import { TripStore } from '@/data/stores';
import type { TripRecord } from '@/domain/records';
import { createBoard, ofCompany, ofRoute, type Board } from './model';

const route = (id: string) => ({ id, name: `Tuyến ${id}`, code: id }) as TripRecord;
/**
 * The time doubles as the id, so trips of two routes at 07:00 share one; `baseId` is what tells
 * them apart.
 */
const trip = (baseId: string, time: string) =>
  ({ id: time, baseId, code: '', date: '2024-05-01', time, templateInfo: '', vehicleInfo: '' }) as TripRecord;

const cards = (board: Board) =>
  board.layout.cards.map((card) => `${card.route?.id} ${board.isOpen(card) ? 'open' : 'folded'}`);

let stop: () => void;
let board: Board;
// The autorun keeps the computed values of the board alive and runs the layout after each change,
// so that it can compare with the one before. Stopping it afterwards frees the board from the
// shared store.
beforeEach(() => {
  TripStore.assign({
    fromDate: '2024-05-01',
    routes: ['1', '2', '3'].map(route),
    trips: [trip('2', '07:00'), trip('3', '07:00')],
  });
  board = createBoard({}, ofCompany);
  stop = autorun(() => board.rows);
});
afterEach(() => stop());

test('the first card starts unfolded, and stays so when another one comes before it', () => {
  expect(cards(board)).toEqual(['2 open', '3 folded']);
  TripStore.setTrips([trip('1', '08:00'), ...TripStore.trips]);
  expect(cards(board)).toEqual(['1 folded', '2 open', '3 folded']);
  // A new filter object ends the hold on card '2', so the first card left, '3', opens.
  board.setClassifier({ routes: [{ id: '3' }] });
  expect(cards(board)).toEqual(['3 open']);
});

test('what the user folds and unfolds belongs to the route, not to its place', () => {
  board.layout.cards.forEach(board.fold);
  expect(cards(board)).toEqual(['2 folded', '3 open']);
  // Route '2' has lost its trip, so the untouched '1' becomes the first card, while '3' keeps what
  // the user chose.
  TripStore.setTrips([trip('1', '08:00'), trip('3', '07:00')]);
  expect(cards(board)).toEqual(['1 open', '3 open']);
});

test('the lines of other cards stay as they are when one is folded, or gets another trip', () => {
  const linesOf = (id: string) => board.rows.filter(({ card }) => card.route?.id === id);
  const before = linesOf('3');
  board.layout.cards.slice(0, 1).forEach(board.fold);
  TripStore.setTrips([...TripStore.trips, trip('2', '09:00')]);
  expect(linesOf('3').every((line, index) => line === before[index])).toBe(true);
});

test('a board of one route has its card also without trips, and none without a route', () => {
  const outline = (id: string) =>
    createBoard({}, ofRoute(id)).layout.cards.map(({ name, trips }) => [name, trips.length]);
  expect([outline('1'), outline('2'), outline('')]).toEqual([[['Tuyến 1', 0]], [['Tuyến 2', 1]], []]);
});
