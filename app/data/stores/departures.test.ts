import type { StageRecord, TripTicket, TripRecord } from '@/domain/records';
import { ticketWith } from '@/domain/tickets/testing';
import { buildDay } from '@/domain/trips';
import { chooseTrip, departuresBetween, nextFirst, routesSoldWith } from './departures';
import { placeTickets } from './placing';

const trip = (time: string, rest: Partial<TripRecord> = {}) =>
  ({ id: `at ${time}`, baseId: '7', date: '2024-05-01', time, infoStatus: 1, ...rest }) as TripRecord;
const timesOf = (trips: readonly TripRecord[]) => trips.map(({ time }) => time);
const at = (moment: string) => new Date(moment).getTime();

const day = [trip('06:00'), trip('10:15'), trip('12:00')];

test.each([
  // now, order, trip that is chosen by itself
  ['2024-05-01T10:15:30', ['10:15', '12:00', '06:00'], '10:15'],
  ['2024-05-01T10:16:00', ['12:00', '06:00', '10:15'], '12:00'],
  ['2024-05-01T12:00:59', ['06:00', '10:15', '12:00'], '12:00'],
  ['2024-05-01T23:00:00', ['06:00', '10:15', '12:00'], '12:00'],
  ['2024-04-30T10:15:00', ['06:00', '10:15', '12:00'], '06:00'],
  ['2024-05-02T05:00:00', ['06:00', '10:15', '12:00'], '12:00'],
])('at %s the order is %j and the choice %s', (now, order, choice) => {
  const trips = nextFirst(day, at(now));
  expect(timesOf(trips)).toEqual(order);
  expect(chooseTrip(trips, undefined, at(now))?.time).toBe(choice);
});

test.each<[string, Partial<TripRecord>, string]>([
  ['moved to another hour', { id: 'at 12:00', time: '09:00' }, '12:00'],
  ['planned until somebody wrote on it', { id: 'made up', time: '12:00', isVirtual: true }, '12:00'],
  ['of another route', { baseId: '70', time: '12:00' }, '10:15'],
  ['cancelled meanwhile', { id: 'at 18:00', time: '18:00' }, '10:15'],
])('a chosen trip that is %s is followed by the one at %s', (_what, chosen, time) => {
  const trips = [trip('10:15'), trip('12:00'), trip('18:00', { infoStatus: 3 })];
  expect(chooseTrip(trips, trip('09:00', chosen), at('2024-05-01T09:00:00'))?.time).toBe(time);
});

test('routes of one group are sold together', () => {
  const groups = [{ details: {} }, { details: [{ trip_id: 1 }, null] }, { details: [{ trip_id: 7 }, { trip_id: 8 }] }];
  expect(routesSoldWith('7', groups)).toEqual(['7', '7', '8']);
  expect(routesSoldWith('70', groups)).toEqual(['70']);
});

test('between two stops only the trips that reach them in this order are on offer', () => {
  const routeInfo = '1~10|1||A||0|0|0|1111~20|1||B||0|1|0|1111~30|1||C||0|1|0|1111';
  const route = {
    ...trip(''),
    id: '7',
    type: 1,
    routeInfo,
    childInfo: '',
    kidInfo: '07:00~08:00~',
    isCustomerTrip: true,
  };
  const rights = { seesAllRoutes: true, allowedRoutes: '', seesDeparted: true };
  const offer = buildDay([route], rights, '2024-05-01', at('2024-05-01T05:00:00'));
  const stage = {
    baseId: '7',
    id: '',
    time: '08:00',
    pickUpDate: '2024-05-01',
    pickUpTime: '09:00',
  } as StageRecord;
  const stop = (id: string) => ({ id, code: '', name: '' });
  const between = (from: string, to: string) => departuresBetween(offer, stop(from), stop(to), [stage]);
  expect(between('20', '30')).toMatchObject([{ time: '08:00', pickUpTime: '09:00' }]);
  expect(between('30', '20')).toEqual([]);
  expect(between('20', '20')).toEqual([]);

  // The route goes another way by now; the trip that was written before does not.
  const changed = { ...route, routeInfo: routeInfo.replace('~20|', '~21|') };
  const written = { ...route, id: '70', baseId: '7', type: 2, time: '08:00' };
  const now = buildDay([changed, written], rights, '2024-05-01', at('2024-05-01T05:00:00'));
  expect(departuresBetween(now, stop('20'), stop('30'), [stage]).map(({ id }) => id)).toEqual(['70']);
});

test('tickets get their turn among the passengers; those without a seat count but are not shown', () => {
  const ticket = (id: string, onBoardingTime: string, rest: Partial<TripTicket> = {}) =>
    ticketWith({ id, onBoardingTime, ...rest });
  const cancelled = { status: 3, isShowOnBks: 1 };
  const { tickets, drafts } = placeTickets(
    [
      ticket('a', '08:00', { isPrgSortedDate: 9 }),
      ticket('b', '07:30', { isPrgSortedDate: 1 }),
      ticket('c', '08:00', { pickUpPriority: 5, isPrgSortedDate: 5 }),
      ticket('d', '06:00', { seatInfo: '|0|0|0' }),
      ticket('e', '', cancelled),
      ticket('f', '', { ...cancelled, cancelType: 4 }),
      ticket('g', '', { ...cancelled, isShowOnBks: 0 }),
    ],
    trip('07:00', { routeInfo: '', fromId: '' }),
  );
  expect(tickets.map(({ id, pickUpPriority }) => [id, pickUpPriority])).toEqual([
    ['b', 1],
    ['c', 5],
    ['a', 2],
  ]);
  expect(drafts.map(({ id }) => id)).toEqual(['e']);
});

test('passengers of a night bus are in the order in which it reaches them', () => {
  const routeInfo = '1~1|1|SG|Sài Gòn||0|0|0|1111~2|1|DG|Dầu Giây||0|1|10|1111~3|1|BL|Bảo Lộc||0|2|0|1111';
  const [first, second, third] = ['1~1|1|SG|Sài Gòn', '1~2|1|DG|Dầu Giây', '1~3|1|BL|Bảo Lộc'];
  const { tickets } = placeTickets(
    [
      ticketWith({ id: 'after midnight', fromArea: second, onBoardingDate: '2024-05-02', onBoardingTime: '00:40' }),
      ticketWith({ id: 'at the last stop', fromArea: third }),
      ticketWith({ id: 'on the way', fromArea: first, onBoardingDate: '2024-05-01', onBoardingTime: '23:45' }),
      ticketWith({ id: 'at the first stop', fromArea: first }),
    ],
    trip('23:30', { date: '2024-05-01', routeInfo, fromId: '1' }),
  );
  const inTurn = [...tickets].sort((a, b) => a.pickUpPriority - b.pickUpPriority);
  expect(inTurn.map(({ id }) => id)).toEqual(['at the first stop', 'on the way', 'after midnight', 'at the last stop']);
});

test('a ticket that does not name its stops travels from end to end', () => {
  const ends = { fromArea: '1~1|1|SG|Sài Gòn', toArea: '1~4|1|DL|Đà Lạt' };
  const onTrip = trip('07:00', { routeInfo: '', ...ends });
  const { tickets } = placeTickets([ticketWith({ fromArea: '', toArea: '1~3|1|BL|Bảo Lộc' })], onTrip);
  expect(tickets).toMatchObject([{ fromArea: ends.fromArea, fromId: '1', toId: '3' }]);
});
