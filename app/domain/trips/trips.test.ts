import { Right } from '@/core/rights';
import { getFares } from '@/domain/packed';
import type { TemplateRecord, TripRecord, VehicleRecord } from '@/domain/records';
import {
  allowedTripActions,
  buildFareInfo,
  buildParamTrip,
  convertTime,
  crewFields,
  departureTimes,
  isBetween,
  isPastDeparture,
  isSameTrip,
  isStatus,
  minutesSinceDeparture,
  missingForDeparture,
  parseStatus,
  TeamInfoUtil,
  toStatistic,
  toTime,
  type TripAction,
} from '.';

test('a trip is known by route, date and time, and a planned one is written without its id', () => {
  const trip = { id: '5', baseId: '12', date: '2024-05-01', time: '07:00' };
  expect(buildParamTrip(trip, '1')).toEqual({
    id: '5',
    company_id: '1',
    base: '12',
    date: '01-05-2024',
    time: '07:00',
  });
  expect(buildParamTrip({ ...trip, isVirtual: true }, '1')).not.toHaveProperty('id');
  expect([isSameTrip(trip, { ...trip }), isSameTrip(trip, { ...trip, baseId: '112' }), isSameTrip(null, null)]).toEqual(
    [true, false, false],
  );
});

test.each([
  [new Date(2024, 4, 1, 23, 50, 59), 0, true],
  [new Date(2024, 4, 1, 23, 50, 0), 0, false],
  [new Date(2024, 4, 2, 0, 20), 30, true],
  [new Date(2024, 3, 30, 23, 50), -1440, false],
])('minutes since 23:50 at %s', (moment, minutes, isPast) => {
  const trip = { date: '2024-05-01', time: '23:50' };
  expect([minutesSinceDeparture(trip, moment.getTime()), isPastDeparture(trip, moment.getTime())]).toEqual([
    minutes,
    isPast,
  ]);
});

test('states of trips', () => {
  const cancelled = { infoStatus: 3, closeStatus: 0 };
  expect(
    [cancelled, { infoStatus: 1, closeStatus: 2 }, { StatusInfo: 1, ClosedStatus: 1 }, {}].map(parseStatus),
  ).toEqual(['text_trip_info_status_3', 'text_trip_close_status_2', 'text_trip_close_status_1', '']);
  const asked = ['closeStatus|0', 'infoStatus|3', 'closeStatus|1', 'constructor|0', ''];
  expect(asked.map((key) => isStatus(cancelled, key))).toEqual([false, true, false, false, false]);
  expect([isStatus({ closeStatus: 0, infoStatus: 1 }, 'closeStatus|0'), isStatus(null, 'closeStatus|0')]).toEqual([
    true,
    false,
  ]);
});

test('times of day', () => {
  expect([0, 90, 1440].map(toTime)).toEqual(['00:00', '01:30', '24:00']);
  expect(['9:30 AM', '12:15 AM', '12:15 PM', '1:05 PM', ''].map(convertTime)).toEqual([
    '9:30',
    '00:15',
    '12:15',
    '13:05',
    '',
  ]);
  const ranges = ['07:00|08:00', '06:00|07:00', '08:00|06:00', ''];
  expect(ranges.map((range) => isBetween({ time: '07:00' }, range))).toEqual([true, true, false, false]);
});

test('what a set of trips offers and has sold', () => {
  const seat = (column: number) => `1|1|1|A${column}|A${column}|1|1|${column}`;
  const templateInfo = `8~1|1|4~1|1|4|4~driver~door~${[1, 2, 3, 4].map(seat).join('~')}`;
  const template = {
    id: '8',
    lockPositions: '1|1|1~1|1|2~1|1|10',
    unlockPositions: '1|1|3',
  } as TemplateRecord;
  const vehicle = { id: '5', unlockPositions: '1|1|2' } as VehicleRecord;
  const trip = {
    templateInfo,
    vehicleInfo: '1~5|1',
    closeStatus: 0,
    totalBookedSeats: 1,
    totalPaidSeats: 1,
  } as TripRecord;
  const trips = [
    trip,
    { ...trip, infoStatus: 3 },
    { ...trip, infoStatus: 3, closeStatus: 1 },
    { ...trip, isEnhanced: true },
  ];
  expect(toStatistic(trips, [template], [vehicle])).toEqual([
    {
      sum: 4,
      exported: 1,
      confirmed: 0,
      enhanced: 1,
      canceled: 1,
      totalSeats: 16,
      totalLockSeats: 8,
      totalUnlockSeats: 4,
      totalActualSeats: 3 + 2 + 2 + 3,
      totalBookedSeats: 4,
      totalPaidSeats: 4,
    },
  ]);
  expect(toStatistic([], [template], [vehicle])).toEqual([]);
});

test('the crew of a trip', () => {
  const drivers = [{ id: '1', name: 'Tư', phone: '09' }, { id: '2' }];
  const assistants = [{ id: '3', name: 'Năm|Sáu' }];
  const fields = crewFields(drivers, assistants);
  expect(fields).toMatchObject({
    team: '1~2|1|Tư|09~2|2||~4|3|Năm Sáu|',
    second_driver_id: '2',
    third_driver_id: 0,
  });
  expect(crewFields([], assistants).team).toBe('1~4|3|Năm Sáu|');
  expect(TeamInfoUtil.getPhoneDrivers(fields.team)).toEqual(['09', '']);
  expect(TeamInfoUtil.getNameAssistants(fields.team)).toEqual(['Năm Sáu']);
  expect(['', '1'].map(TeamInfoUtil.getIdDrivers)).toEqual([[], []]);
});

test('quick discounts', () => {
  const stage = { from: { id: '1' }, to: { id: '3' }, unit: 'đ' };
  const fares = [
    {
      ...stage,
      prices: [
        { code: 'VIP', discount: 30 },
        { code: 'STD', discount: 20 },
      ],
    },
    { ...stage, prices: [{ code: '', discount: 10 }] },
  ];
  const write = (id: number) => buildFareInfo({ type: { id }, config: { discount: 50, fares } });
  expect(write(0)).toBe('1~1|3|50|đ||~1|3|50|đ||');
  expect(write(1)).toBe('1~1|3|20|đ||VIP:30|STD:20~1|3|10|đ||');
  expect(write(2)).toBe('');
  expect(getFares(write(1))[0]?.groups).toHaveLength(2);
});

test('the times of several journeys stand once each, in the order of the day; a broken timetable has none', () => {
  const times = ['["07:30","06:00"]', '[["07:30"],["22:15"]]', '[', ''].map((text) => ({ times: text }));
  expect(departureTimes(times)).toEqual(['06:00', '07:30', '22:15'].map((time) => ({ id: time, name: time })));
});

describe('what can be done with a trip', () => {
  const board: readonly TripAction[] = [
    ...(['update', 'restore', 'contract', 'book', 'updateTime', 'cancel', 'export'] as const),
    ...(['import', 'confirm', 'refute'] as const),
  ];
  const sheet: readonly TripAction[] = [
    'export',
    'import',
    'updateTime',
    'confirm',
    'refute',
    'cancel',
    'cancelDeparted',
  ];
  const all = { infoStatus: 1, closeStatus: 0, isCustomerTrip: true };
  const everyRight = () => true;
  const oneOf =
    (...rights: Right[]) =>
    (right: Right) =>
      rights.includes(right);

  test.each([
    ['an open trip', board, {}, everyRight, 'update contract book updateTime cancel export'],
    ['a departed one', board, { closeStatus: 1 }, everyRight, 'update contract book import confirm'],
    ['a confirmed one', board, { closeStatus: 2 }, everyRight, 'update contract refute'],
    ['a cancelled one that had left', board, { infoStatus: 3, closeStatus: 1 }, everyRight, 'update restore'],
    ['a trip for goods', board, { isCustomerTrip: false }, everyRight, 'update updateTime cancel export'],
    [
      'another order, where a departed trip can be cancelled',
      sheet,
      { closeStatus: 1 },
      everyRight,
      'import confirm cancelDeparted',
    ],
    ['without rights', board, {}, oneOf(), 'book'],
    ['without rights, cancelled', board, { infoStatus: 3 }, oneOf(), 'restore'],
    ['either right to depart', board, {}, oneOf(Right.DEPART_TRIP_AS_DISPATCHER), 'book export'],
    ['either right to confirm', board, { closeStatus: 1 }, oneOf(Right.CONFIRM_TRIP), 'book confirm'],
  ])('%s', (_, offered, state, isGranted, expected) => {
    expect(allowedTripActions(offered, { ...all, ...state }, isGranted).join(' ')).toBe(expected);
  });
});

test.each([
  ['', []],
  ['1000', []],
  ['0110', ['driver']],
  ['0111', ['driver', 'assistant']],
  ['01', []],
])('with the marks "%s" a bus without crew lacks %j', (conditions, missing) => {
  expect(missingForDeparture({ vehicleInfo: '1~5|1|51B-123.45', teamInfo: '' }, conditions)).toEqual(missing);
  expect(missingForDeparture({ vehicleInfo: '', teamInfo: '1~2|1|Tư|09~4|3|Năm|' }, conditions)).toEqual(
    conditions[1] === '1' ? ['vehicle'] : [],
  );
});
