import { RouteInfoUtil } from '@/domain/packed';
import { discounted, fareTable, filterFareConfigs, seatFares, type FareConfig, type FareFilter } from '.';

const now = new Date(2024, 4, 1, 9, 0).getTime();
const at = (hours: number) => now + hours * 3_600_000;
const applies = (config: FareConfig, filter: FareFilter, moment = now) =>
  filterFareConfigs([config], filter, moment).length > 0;

test.each<[string, FareConfig, FareFilter, boolean]>([
  ['any time', { times: '0' }, { TripTime: '07:15' }, true],
  ['a listed time', { times: '08:00|09:30' }, { TripTime: '09:30' }, true],
  ['another time', { times: '08:00|09:30' }, { TripTime: '09:00' }, false],
  ['a window over midnight', { enhance_from_time: '22:00', enhance_to_time: '02:00' }, { TripTime: '02:00' }, true],
  ['noon outside of it', { enhance_from_time: '22:00', enhance_to_time: '02:00' }, { TripTime: '12:00' }, false],
  ['reinforcement only', { enhance_trip: 1, enhance_from_time: '08:00' }, { TripTime: '09:00', EnhanceTrip: 0 }, false],
  ['a reinforcement', { enhance_trip: 1, enhance_from_time: '08:00' }, { TripTime: '09:00', EnhanceTrip: 1 }, true],
  ['normal trips', { trip_type: 1 }, { EnhanceTrip: 1 }, false],
  ['weekends on a Saturday', { date_of_week: 1, date_of_week_value: 65 }, { TripDate: '2024-05-04' }, true],
  ['weekends on a Friday', { date_of_week: 1, date_of_week_value: 65 }, { TripDate: '2024-05-03' }, false],
  ['no weekday', { date_of_week: 1 }, { TripDate: '2024-05-04' }, false],
  [
    'a span with a Saturday',
    { date_of_week: 1, date_of_week_value: 64 },
    { TripDate: ['2024-05-02', '2024-05-05'] },
    true,
  ],
  ['a span back in time', {}, { TripDate: ['2024-05-05', '2024-05-02'] }, false],
  ['the last day', { end_date: '2024-05-01' }, { AppliedDate: '2024-05-01' }, true],
  ['the day after', { end_date: '2024-05-01' }, { AppliedDate: '2024-05-02' }, false],
  ['another template', { seat_template: 1, resource_id: 7 }, { SeatTemplate: '8' }, false],
  ['its template', { seat_template: 1, resource_id: 7 }, { SeatTemplate: '7' }, true],
  ['status 0', { status: 1 }, { Status: 0 }, false],
  ['both channels', { apply_for: 4 }, { ApplyFor: 2 }, true],
  ['another channel', { apply_for: 1 }, { ApplyFor: 2 }, false],
  ['all of several', { apply_for: 9 }, { ApplyFor: (sells) => sells(1) && sells(8) }, true],
])('%s', (_name, config, filter, expected) => {
  expect(applies(config, filter)).toBe(expected);
});

const departure = { TripDate: '2024-05-11', TripTime: '09:00' };
const early: FareConfig = { promotion_type: 'EARLY_BIRD', trip_date_relative_from: 1440, trip_date_relative_to: 10080 };
const late: FareConfig = { id: 5, promotion_type: 'LAST_MINUTE', trip_date_relative_to: 120 };

test.each<[string, FareConfig, number, FareFilter, boolean]>([
  ['early: eight days before', early, 48, {}, false],
  ['early: seven days before', early, 72, {}, true],
  ['early: on the last day', early, 217, {}, false],
  [
    'early: exactly as full as allowed',
    { ...early, fill_rate: 50 },
    100,
    { TotalSeats: 40, TotalOccupiedSeats: 20 },
    false,
  ],
  ['late: three hours before', late, 237, {}, false],
  ['late: one hour before', late, 239, {}, true],
  [
    'late: exactly as full as allowed',
    { ...late, fill_rate: 50 },
    239,
    { TotalSeats: 40, TotalOccupiedSeats: 20 },
    true,
  ],
  ['late: too empty', { ...late, min_fill_rate: 30 }, 239, { TotalSeats: 40, TotalOccupiedSeats: 4 }, false],
  ['late: too empty, but switched on', { ...late, min_fill_rate: 30 }, 239, { LastMinuteActivatedIdList: ['5'] }, true],
])('a promotion that is %s', (_name, config, hours, filter, expected) => {
  expect(applies(config, { ...departure, ...filter }, at(hours))).toBe(expected);
});

test('price lists come before promotions, then priority, an end, the last minute and the newest decide', () => {
  const order: FareConfig[] = [
    { id: 1, type: 1, apply_for: 1, created_date: '2024-01-01' },
    { id: 2, type: 1, apply_for: 2, is_priority: 1 },
    { id: 3, type: 2, is_priority: 1 },
    { id: 4, type: 2, end_date: '2024-12-31' },
    { id: 5, type: 2, promotion_type: 'LAST_MINUTE' },
    { id: 6, type: 2, created_date: '2024-02-01' },
    { id: 7, type: 2, created_date: '2024-01-01' },
  ];
  expect(filterFareConfigs([...order].reverse(), {}, now)).toMatchObject(order);
  expect(filterFareConfigs({ message: 'no list' }, {}, now)).toEqual([]);
});

test.each([
  [1, 500, 600, 600],
  [2, 500, 600, -100],
  [3, 50000, 45, 27500],
  [3, 125, 10, 112.5],
  [3, 500, 0, 500],
  [undefined, 500, 10, 500],
])('discount type %s on %i with %i gives %d', (type, amount, value, expected) => {
  expect(discounted(type, amount, value)).toBe(expected);
});

const trip = {
  date: '2024-05-11',
  time: '09:00',
  isEnhanced: false,
  templateInfo: '7~',
  fareInfo: '1~10|20|90|đ||',
  mealInfo: '',
};
const groups = [
  { code: 'VIP', name: 'Front', seats: ['A1', 'A2'] },
  { code: 'BED', name: 'Bed', seats: ['A2'] },
  { code: 'STD', name: 'Others', default: 1 },
];
const base: FareConfig = {
  type: 1,
  status: 1,
  groups,
  fare_info: '1~10|20|100|đ||VIP:150|BED:180|STD:120~20|30|40|đ',
  meal_info: '1~10|20|8|đ||VIP:9',
};
const promotion: FareConfig = {
  type: 2,
  status: 1,
  apply_for: 187,
  discount_type: 3,
  id: 9,
  name: 'Summer',
  fare_info: '1~10|20|10|%||VIP:20',
};
const table = (configs: FareConfig[], options = {}) => fareTable(configs, trip, { now, ...options });

test.each([
  ['A1', { price: 150, discount: 30, meal: 9 }],
  ['A2', { price: 180, discount: 18, meal: 8 }],
  ['B1', { price: 120, discount: 12, meal: 8 }],
])('seat %s has the price of its dearest group, less the promotion', (seat, price) => {
  expect(table([promotion, base]).priceOf('10', '20', seat)).toEqual(price);
});

test('a promotion holds only on its stretch and for the channels asked for', () => {
  const { priceOf } = table([promotion, base]);
  expect(priceOf('20', '30', 'A1')).toEqual({ price: 40, discount: 0, meal: undefined });
  expect(priceOf('10', '30', 'A1')).toEqual({});
  expect(table([promotion, base], { promotionsFor: [0] }).priceOf('10', '20', 'A1').discount).toBe(0);
  expect(table([promotion, base], { promotionsFor: [0, 187] }).priceOf('10', '20', 'A1').discount).toBe(30);
});

test("the trip's own fares count only where asked for and nothing else applies", () => {
  expect(table([]).priceOf('10', '20', 'A1')).toEqual({});
  expect(table([], { ownFares: true }).priceOf('10', '20', 'A1').price).toBe(90);
  expect(table([base], { ownFares: true }).priceOf('10', '20', 'B1').price).toBe(120);
});

test('the fares of the stretches, as the promotions show them', () => {
  const stages = RouteInfoUtil.getStages('1~10|1||A~20|1||B');
  const plain: FareConfig = { ...base, groups: [], fare_info: '1~10|20|500|đ||~30|20|700|đ||' };
  const summer: FareConfig = { ...promotion, fare_info: '1~10|20|10|%||', groups: groups.slice(0, 2) };
  expect(seatFares(table([plain, summer]), stages)).toMatchObject([
    {
      from: { id: '10' },
      fare: 450,
      original: 500,
      prices: [
        { code: 'VIP', group: 'Front', fare: 450, original: 500 },
        { code: 'BED', group: 'Bed', fare: 450, original: 500 },
      ],
      campaigns: [{ id: 9, name: 'Summer' }],
    },
  ]);
  expect(seatFares(table([plain]), stages)).toEqual([
    expect.objectContaining({
      fare: 500,
      original: 500,
      campaigns: [],
      prices: [{ code: '', group: '', fare: 500, original: undefined }],
    }),
  ]);
  const dearer: FareConfig = { ...summer, discount_type: 1, fare_info: '1~10|20|600|đ||' };
  expect(seatFares(table([plain, dearer]), stages)[0]?.fare).toBe(500);
});
