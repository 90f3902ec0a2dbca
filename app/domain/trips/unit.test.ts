import type { MemberRecord, TemplateRecord, TripRecord, VehicleRecord } from '@/domain/records';
import {
  auditForm,
  auditMessage,
  crewChange,
  crewOn,
  isGiven,
  onlineSeats,
  readSummary,
  saleStateOf,
  seatLockOffer,
  staffFor,
  templateFields,
  vehicleFields,
  withOwn,
  type SeatState,
} from '.';

const seat = (fullCode: string, status: string, type = ''): SeatState => ({ fullCode, status, type });
const seats = [seat('A', 'free'), seat('B', 'locked'), seat('C', 'paid'), seat('D', 'locked', '6')];

test.each<['lock' | 'unlock', string[], string[], string[]]>([
  ['lock', ['A'], ['C'], ['B', 'D', 'A']],
  ['lock', ['B'], ['A', 'C'], ['B', 'D']],
  ['unlock', ['B'], ['A', 'C', 'B'], ['D']],
  ['unlock', ['A'], ['A', 'C'], ['B', 'D']],
])('to %s %j writes all seats, each once', (action, changed, include, exclude) => {
  expect(onlineSeats(seats, changed, action)).toEqual({ include, exclude });
});

test.each<[string[], 'lock' | 'unlock' | undefined]>([
  [['A'], 'lock'],
  [['B'], 'unlock'],
  [['A', 'B'], undefined],
  [['C'], undefined],
  [['D'], undefined],
  [['A', 'X'], undefined],
  [[], undefined],
])('of the seats %j the offer is %s', (keys, expected) => {
  expect(seatLockOffer(keys.map((key) => seats.find(({ fullCode }) => fullCode === key)))).toBe(expected);
});

test('a summary comes by coach, lists within lists', () => {
  const data = {
    seats_by_coach: { a: [seats[0]], b: [[seats[1]], seats[2]] },
    detail: { free_seat_count: 1 },
    agentByCode: {
      x: { code: 'VP1', paid: { total: 2 } },
      y: { code: 'DL', paid: { total: 1 }, unpaid: { total: 3 } },
    },
  };
  expect(readSummary(data)).toMatchObject({
    seats: seats.slice(0, 3),
    free: 1,
    pickedUp: undefined,
    paid: [
      { code: 'VP1', total: 2 },
      { code: 'DL', total: 1 },
    ],
    booked: [{ code: 'DL', total: 3 }],
  });
  expect(readSummary({ detail: { free_seat_count: 1 } })).toBeUndefined();
  const odd = { seats_by_coach: { a: [null], b: null }, detail: { free_seat_count: {} }, agentByCode: { x: null } };
  expect(readSummary(odd)).toMatchObject({ seats: [], free: 0, paid: [] });
});

const now = new Date(2026, 2, 10, 9).getTime();
const trip = (fields: Partial<TripRecord>) =>
  ({
    date: '2026-03-10',
    time: '10:00',
    closeStatus: 0,
    infoStatus: 1,
    teamInfo: '',
    vehicleInfo: '',
    ...fields,
  }) as TripRecord;

test.each<[string, Partial<TripRecord>, boolean]>([
  ['cancelled', { infoStatus: 3, closeStatus: 1 }, true],
  ['confirmed', { closeStatus: 2 }, true],
  ['departed', { closeStatus: 1, time: '08:00' }, false],
  ['online', {}, true],
  ['past', { time: '08:00' }, false],
  ['offline', {}, false],
])('a trip is %s', (state, fields, isOnline) => {
  expect(saleStateOf(trip(fields), isOnline, now)).toBe(state);
});

const member = (id: string, type: number) => ({ id, type, name: `N${id}`, phone: '' }) as MemberRecord;
const members = [member('12', 2), member('123', 2), member('7', 4)];
const template = { id: '41', info: '1|2' } as TemplateRecord;
const vehicle = {
  id: '9',
  license: '51B-1',
  phone: '09',
  template: '41~old',
  unlockPositions: '',
  driverIds: '123',
  assistantIds: '7',
} as VehicleRecord;
const gone = '1~2|99|Thôi|';

test('a vehicle brings its seats, and its crew where the trip has none', () => {
  expect(vehicleFields(vehicle, trip({}), { templates: [template], members })).toMatchObject({
    seat_template_id: '41',
    seat_template: '41~1|2',
    vehicle_id: '9',
    vehicle: '1~9|1|51B-1||09|',
    team: '1~2|123|N123|~4|7|N7|',
    first_driver_id: '123',
    second_driver_id: 0,
  });
  const staffed = vehicleFields(vehicle, trip({ teamInfo: gone }), { templates: [], members });
  expect(staffed).toMatchObject({ seat_template: '41~old', team: `${gone}~4|7|N7|` });
});

const own = { id: '48', name: '', info: '48~own' };
test.each([
  ['a plan of the company', '41~old', { seat_template_id: '41', seat_template: '41~1|2' }],
  ['a plan of its own', '47~own', { seat_template_id: '47', seat_template: '47~own' }],
  ['a plan that the device keeps with its number', '48~own', { seat_template_id: '48', seat_template: '48~own' }],
  ['no plan', '', {}],
  ['nothing but the number of a plan that is gone', '52', {}],
])('a bus with %s writes it once or leaves that of the trip, also when it is taken off', (_name, packed, seats) => {
  const bus = { ...vehicle, template: packed };
  const staffing = { templates: [template, own], members };
  const plans = [trip({}), trip({ vehicleInfo: '1~9|1|51B-1||09|' })].map((on) =>
    Object.entries(vehicleFields(bus, on, staffing)).filter(([name]) => name.startsWith('seat_')),
  );
  expect(plans).toEqual([Object.entries(seats), Object.entries(seats)]);
});

test('the vehicle that the trip has is taken off, and its crew stays out of it', () => {
  const fields = vehicleFields(vehicle, trip({ vehicleInfo: '1~9|1|51B-1||09|' }), { templates: [template], members });
  expect(fields).toEqual({ seat_template_id: '41', seat_template: '41~1|2', vehicle_id: 0, vehicle: '' });
  expect(templateFields(undefined)).toEqual({ seat_template_id: 0, seat_template: '' });
});

test.each([
  [
    'a bus with its seats',
    { templateInfo: '41~1|2', vehicleInfo: '1~9|1|51B-1||09|', teamInfo: '1~4|7|N7|~2|123|N|1' },
  ],
  ['another bus', { templateInfo: '41~1|2', vehicleInfo: '1~8|1|51B-1||09|', teamInfo: '1~2|123|N123|~4|7|N7|' }],
  ['no crew', { templateInfo: '41~1|2', vehicleInfo: '1~9|1|51B-1||09|' }],
])('a trip with %s tells whether it was given what no answer came for', (name, now) => {
  const given = vehicleFields(vehicle, trip({}), { templates: [template], members });
  expect(isGiven(given, trip(now))).toBe(name === 'a bus with its seats');
  expect(isGiven({ vehicle_id: 0 }, trip(now))).toBe(false);
});

test('who has left the staff can be taken off the trip, and the other crew stays', () => {
  const on = trip({ teamInfo: `${gone}~4|7|N7|` });
  expect(withOwn(staffFor('drivers', members), crewOn('drivers', on)).map(({ id }) => id)).toEqual(['99', '12', '123']);
  expect(crewChange('drivers', members.slice(0, 1), on).team).toBe('1~2|12|N12|~4|7|N7|');
});

test('a change of online selling is reported as a message and as a form', () => {
  const source = { company: 'Hoàng Lan', user: 'an', trip: { ...trip({}), name: 'SG - ĐL' }, date: 'D', time: 'T' };
  expect(auditMessage({ include: [], exclude: ['A', 'B'] }, source).split('\n')).toEqual([
    '----------Mở/khóa ghế mới----------',
    'NX: Hoàng Lan',
    'Account: an',
    '----------Chi tiết----------',
    'Chuyến: SG - ĐL - 10:00 - 10/03/2026',
    '----------Vị trí mới----------',
    'Ghế mở: ',
    'Ghế khóa: A,B',
    'Source: PLQ',
  ]);
  expect(auditMessage({ isOn: false }, source)).toContain('----------Trạng thái mới----------\nTrạng thái: Tắt\n');
  expect(Object.keys(auditForm({ isOn: true }, source))).toEqual(
    [1, 2, 3, 4, 5, 6, 7, 8, 11, 12].map((entry) => `entry.${1_000_000_000 + entry}`),
  );
});
