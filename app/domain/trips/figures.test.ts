/*
 * Checks the numbers shown for a trip: seats sold, locked and free, where passengers get on, who
 * has boarded on each stretch, and sales by office. Templates and tickets are packed texts built
 * here, so the expected figures can be counted by hand from the positions and changes given.
 */
import type { TemplateRecord, TripRecord, VehicleRecord } from '@/domain/records';
import { ticketWith } from '@/domain/tickets/testing';
import { percentOf, readOfficeSales, sellerName, tripFigures } from '.';

/** A template of one floor with seats in one column. */
const seat = (row: number) => `1|${row}|1|A${row}|A${row}|1|${row}|1||||`;
/**
 * The leading "5" is the id that ties the layout to `template`. The case with 8 seats replaces
 * just this first 5, so no template is found and no seat is locked.
 */
const templateInfo = (seats: number) =>
  ['5', `1|1|${seats}|1|T|T`, '1|9|9', '', '', ...Array.from({ length: seats }, (_, index) => seat(index + 1))].join(
    '~',
  );

const tripWith = (change: Partial<TripRecord>) =>
  ({
    templateInfo: templateInfo(40),
    vehicleInfo: '',
    totalPaidSeats: 0,
    totalBookedSeats: 0,
    ...change,
  }) as TripRecord;

/**
 * Two positions are locked here, and the bus below opens the second of them again.
 */
const template = { id: '5', lockPositions: '1|1|1~1|2|1', unlockPositions: '' } as TemplateRecord;
const vehicle = { id: '9', unlockPositions: '1|2|1' } as VehicleRecord;

// In the first case 40 seats less 2 locked plus 1 opened give a capacity of 39, and 39 - 20 - 5
// leaves 14 empty. In the last, 5 of 8 is 62.5 and 3 of 8 is 37.5, so the shares 63 and 38 add up
// to 101 while the whole stays 100.
test.each([
  [
    'two seats are locked, the bus opens one of them',
    { vehicleInfo: '1~9|1|51B|||', totalPaidSeats: 20, totalBookedSeats: 5 },
    { paid: 20, booked: 5, empty: 14, locked: 1, capacity: 39 },
    [51, 13, 64],
  ],
  [
    'the bus has no seats',
    { templateInfo: '', totalPaidSeats: 3 },
    { paid: 3, booked: 0, empty: -3, locked: 0, capacity: 0 },
    [0, 0, 0],
  ],
  [
    'halves are rounded up, each share for itself',
    { templateInfo: templateInfo(8).replace('5', '6'), totalPaidSeats: 5, totalBookedSeats: 3 },
    { paid: 5, booked: 3, empty: 0, locked: 0, capacity: 8 },
    [63, 38, 100],
  ],
])('seats: %s', (_name, trip, seats, shares) => {
  const { paid, booked, capacity } = seats;
  expect(tripFigures(tripWith(trip), [], [template], [vehicle]).seats).toEqual(seats);
  expect([paid, booked, paid + booked].map((part) => percentOf(part, capacity))).toEqual(shares);
});

test('passengers by their way to the bus, and who has boarded on each stretch', () => {
  // One ticket for each way: picked up, at the office because its pick-up area is not below 1, by
  // shuttle although it names a pick-up too, and at the office for want of either.
  const tickets = [
    { pickUpInfo: '|Chợ|0||', boardingStatus: 1 },
    { pickUpInfo: '|Chợ|0||', pickUpPointArea: '2', boardingStatus: 2 },
    { pickUpTransitInfo: '|Nhà|0||', pickUpInfo: '|Chợ|0||', toArea: '1~5|1|E|E' },
    {},
  ].map((change) => ticketWith(change));
  expect(tripFigures(tripWith({}), tickets, [], [])).toMatchObject({
    pickedUp: 1,
    byShuttle: 1,
    atOffice: 2,
    boarding: { boarded: 2, tickets: 4 },
    stretches: [
      { toArea: '1~4|1|D|D', boarded: 2, tickets: 3 },
      { toArea: '1~5|1|E|E', boarded: 0, tickets: 1 },
    ],
  });
});

test('sales by office, with the names that are known', () => {
  // An object lists number-like keys first and in rising order, so 3 comes before 12 and "x" comes
  // last. A total given as text is counted, and null gives zeros.
  expect(readOfficeSales({ 12: { paid: { total: 3 } }, 3: { unpaid: { total: '1' } }, x: null })).toEqual([
    { id: '3', paid: 0, booked: 1 },
    { id: '12', paid: 3, booked: 0 },
    { id: 'x', paid: 0, booked: 0 },
  ]);
  expect(readOfficeSales(null)).toEqual([]);
  // The seller with id 123 stands first, so a match on the beginning of the text would give office
  // 12 the wrong name.
  const tickets = [{ agentInfo: '123|1|DL|Khác' }, { agentInfo: '12|1|DL|Đại lý Mười Hai' }];
  expect(['1', '7', '12', '8'].map((id) => sellerName(id, [{ id: 7, name: 'Bến xe' }], tickets))).toEqual([
    'Tolvan',
    'Bến xe',
    'Đại lý Mười Hai',
    '',
  ]);
});
