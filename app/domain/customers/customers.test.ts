import type { TripTicket } from '@/domain/records';
import { ticketWith } from '@/domain/tickets/testing';
import { areCustomersHidden, isServedBy, placeOf, toDropOffSection, toPickUpSection } from '.';

const trip = { date: '2024-05-01', time: '23:30' };
const after = (minutes: number) => new Date(2024, 4, 1, 23, 30 + minutes).getTime();

test.each([
  ['at the limit in hours', '1', 'H', '2', 120, false],
  ['a minute later', '1', 'H', '2', 121, true],
  ['minutes', '1', 'M', '45', 46, true],
  ['a day and a minute', '1', 'D', '1', 1441, true],
  ['switched off', '0', 'M', '45', 900, false],
  ['an unknown unit', '1', 'X', '45', 900, false],
  ['no limit', '1', 'M', '', 900, false],
  ['before departure', '1', 'M', '0', -30, false],
])('customers hidden: %s', (_name, isHiddenCustomerInfo, timeTypeHiddenInfo, timeHiddenInfo, minutes, expected) => {
  const rule = { isHiddenCustomerInfo, timeTypeHiddenInfo, timeHiddenInfo };
  expect(areCustomersHidden(trip, rule, after(minutes))).toBe(expected);
  expect(areCustomersHidden(undefined, rule, after(minutes))).toBe(false);
});

const ticket = (more: Partial<TripTicket>) => ticketWith({ pickUpPriority: 1, ...more });

test.each([
  ['the shuttle', { pickUpInfo: 'Cổng 1||0||', pickUpTransitInfo: '|Ngã tư|0||' }, 'Ngã tư', true, false],
  ['an ordinary place', { pickUpInfo: 'Cổng 1||0||' }, 'Cổng 1', false, false],
  ['a shuttle area without a place', { pickUpInfo: 'Cổng 1||0||', pickUpPointArea: '12' }, 'Cổng 1', true, false],
  ['the stop', {}, 'A', false, true],
])('picked up by %s', (_name, places, name, isTransit, isStop) => {
  expect(placeOf(ticket(places), 'pickUp')).toEqual({ name, isTransit, isStop });
});

test.each<[string, Partial<TripTicket>, ('bus' | 'shuttle')[]]>([
  ['nothing', {}, ['bus']],
  ['a place of the shuttle', { pickUpTransitInfo: '|Ngã tư|0||', pickUpPointArea: 'Q1' }, ['shuttle']],
  ['an area of the shuttle', { pickUpPointArea: '12' }, ['shuttle']],
  ['an area that is no number', { pickUpPointArea: 'Q1' }, []],
])('%s decides who picks the passenger up', (_name, places, served) => {
  const vehicles = (['bus', 'shuttle'] as const).filter((vehicle) => isServedBy(vehicle, ticket(places), 'pickUp'));
  expect(vehicles).toEqual(served);
});

test('passengers stand under their places, in the order of the way', () => {
  const tickets = [
    ticket({ id: '1', pickUpPriority: 3, transitPickUpPriority: 0 }),
    ticket({
      id: '2',
      pickUpInfo: 'Cổng 1',
      pickUpPriority: 2,
      transitPickUpPriority: 5,
      dropOffPriority: 4,
    }),
    ticket({ id: '3', pickUpPriority: 1, transitPickUpPriority: 9, toName: '' }),
  ];
  const titles = (sections: ReturnType<typeof toPickUpSection>) =>
    sections.map((section) => [section.title, ...section.tickets.map(({ id }) => id)]);
  expect(titles(toPickUpSection(tickets, false))).toEqual([
    ['A', '1', '3'],
    ['Cổng 1', '2'],
  ]);
  expect(titles(toPickUpSection(tickets.slice(1), true))).toEqual([
    ['Cổng 1', '2'],
    ['A', '3'],
  ]);
  expect(titles(toDropOffSection(tickets, false))).toEqual([
    ['D', '1', '2'],
    ['', '3'],
  ]);
});
