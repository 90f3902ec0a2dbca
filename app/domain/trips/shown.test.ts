/*
 * Checks what a card shows of a trip and which message a route has for a time. One trip, one
 * template and one vehicle serve as the base; each case lays a few fields over the trip and
 * compares only the fields it names.
 */
import type { TemplateRecord, TripRecord, VehicleRecord } from '@/domain/records';
import { routeMessage, shownTrip, type ShownTrip } from '.';

const seat = (column: number) => `1|1|1|A${column}|A${column}|1|1|${column}`;
const templateInfo = `8~1|1|4~1|1|4|4~driver~door~${[1, 2, 3, 4].map(seat).join('~')}`;
/**
 * Of the three locked positions, the last matches none of the four seats. The vehicle opens the
 * second again, so one seat stays locked and three can be sold.
 */
const template = { id: '8', name: 'Limousine', label: 'VIP|#FF8800', lockPositions: '1|1|1~1|1|2~1|1|9' };
const vehicle = { id: '5', license: '51B-123.45', unlockPositions: '1|1|2' };
const fleet = { templates: [template as TemplateRecord], vehicles: [vehicle as VehicleRecord] };
const trip = {
  baseId: '12',
  date: '2024-05-01',
  time: '07:00',
  closeStatus: 0,
  infoStatus: 1,
  description: 'Đông khách',
  totalBookedSeats: 2,
  totalPaidSeats: 1,
  templateInfo,
  vehicleInfo: '1~5|1',
  license: '',
  isCustomerTrip: true,
  teamInfo: '1~2|1|Tư|~2|2|Năm|~4|3|Sáu|',
} as TripRecord;

/**
 * Months count from 0, so 4 is May. The 59 seconds put each moment at the very end of its minute,
 * where a trip must still not be past.
 */
const at = (hours: number, minutes: number) => new Date(2024, 4, 1, hours, minutes, 59).getTime();

// All cases run at 06:00, an hour before departure, so the tone "past" cannot hide another one.
// The oversold bus has 2 booked and 4 paid on 3 seats, hence a progress of 2.
test.each<[string, Partial<TripRecord>, Partial<ShownTrip>]>([
  ['its seats, of which the bus opens one again', {}, { sold: 3, capacity: 3, locked: 1, progress: 1 }],
  ['an oversold bus', { totalPaidSeats: 4 }, { sold: 6, progress: 2 }],
  ['a bus whose layout is not known', { templateInfo: '9~1|1|40' }, { capacity: 40, template: '', label: '' }],
  ['no bus and no layout', { templateInfo: '', vehicleInfo: '' }, { capacity: 0, progress: 0, plateNumber: '' }],
  ['the plate in its parts', {}, { plateStart: '51B-', plateNumber: '123.45' }],
  ['a plate as it was written', { vehicleInfo: '1~9|1|60B 7' }, { plateStart: '60B 7', plateNumber: '' }],
  ['the badge and the crew', {}, { label: 'VIP', labelColor: '#FF8800', drivers: 'Tư, Năm', assistants: 'Sáu' }],
  ['when it reaches the chosen stop', { pickUpTime: '07:40' }, { time: '07:40', departure: '07:00' }],
  ['a trip to come, sold online', { isSellOnline: true }, { tone: 'online' }],
  ['one that has left', { closeStatus: 1, isSellOnline: true }, { tone: 'departed' }],
  ['one that left and was cancelled', { closeStatus: 1, infoStatus: 3 }, { tone: 'plain', isCancelled: true }],
  [
    'goods alone',
    { isCustomerTrip: false, isCommodityTrip: true, infoStatus: 2 },
    { isGoodsOnly: true, isEnhanced: true },
  ],
])('%s', (_, fields, expected) => {
  expect(shownTrip({ ...trip, ...fields }, fleet, at(6, 0))).toMatchObject(expected);
});

test('a trip is past when its minute is over, and departed wins over past', () => {
  const tone = (fields: Partial<TripRecord>, now: number) => shownTrip({ ...trip, ...fields }, fleet, now).tone;
  // At 07:00:59 no whole minute has gone by since departure; at 07:01:59 one has.
  expect([tone({}, at(7, 0)), tone({}, at(7, 1)), tone({ closeStatus: 1 }, at(7, 1))]).toEqual([
    'plain',
    'past',
    'departed',
  ]);
});

test('a route has a message for some of its times', () => {
  // Entries are parted by "~", and a time without an entry gives an empty text, as does a missing
  // route.
  const route = { description: '07:00|Đón tại cổng 2~09:00|Xe giường nằm' };
  expect([routeMessage(route, '09:00'), routeMessage(route, '10:00'), routeMessage(undefined, '07:00')]).toEqual([
    'Xe giường nằm',
    '',
    '',
  ]);
});
