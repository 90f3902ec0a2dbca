import type { StageRecord, TripRecord } from '@/domain/records';
import {
  buildDay,
  chooseRoute,
  chooseTrip,
  followTrip,
  fromNow,
  returnJourney,
  routesSoldWith,
  runsBetween,
  withStageTimes,
} from '.';

const date = '2024-05-01';
const at = (hours: number, minutes = 0, seconds = 0) =>
  new Date(2024, 4, 1, hours, minutes, seconds).getTime();

const record = (more: Partial<TripRecord>) =>
  ({
    closeStatus: 0,
    infoStatus: 1,
    childInfo: '',
    kidInfo: '',
    templateInfo: '',
    totalSeats: 0,
    ...more,
  }) as TripRecord;
const route = (id: string, more: Partial<TripRecord> = {}) =>
  record({ id, type: 1, displayOrder: Number(id), ...more });
const trip = (baseId: string, time: string, more: Partial<TripRecord> = {}) =>
  record({ id: `${baseId}${time}`, type: 2, baseId, date, time, ...more });

const all = { seesAllRoutes: false, allowedRoutes: '', seesDeparted: true };
const times = (trips: readonly TripRecord[]) => trips.map(({ time }) => time);

test('a day holds the written trips and, for every other time of the timetable, a planned one', () => {
  const schedule = { '07:00': { TotalSeats: '40', SeatTemplateInfo: '9~40' }, '06:00': null };
  const twelve = route('12', {
    childInfo: JSON.stringify(schedule),
    kidInfo: '07:00~09:30~',
    vehicleInfo: '1~5',
    templateInfo: '8~30',
    totalSeats: 30,
  });
  const written = trip('12', '09:30', { closeStatus: 1 });
  const records = [twelve, written, trip('99', '08:00')];
  const [six, seven, half] = buildDay(records, all, date, at(10)).tripsOf();
  expect(half).toBe(written);
  expect(six).toMatchObject({ totalSeats: 30, templateInfo: '8~30', vehicleInfo: '' });
  expect(seven).toMatchObject({
    id: String(at(7) / 1000),
    type: 2,
    baseId: '12',
    date,
    totalSeats: 40,
    templateInfo: '9~40',
    closeStatus: 0,
    infoStatus: 1,
    childInfo: '',
    isVirtual: true,
  });
  const ofSeller = buildDay(records, { ...all, seesDeparted: false }, date, at(10));
  expect(times(ofSeller.tripsOf())).toEqual(['06:00', '07:00']);
});

test('departures stand by time, and can be asked for some routes only', () => {
  const day = buildDay(
    [route('2', { kidInfo: '05:00~21:00' }), route('1', { kidInfo: '12:00' })],
    all,
    date,
    at(0),
  );
  expect(day.routes.map(({ id }) => id)).toEqual(['1', '2']);
  expect(times(day.tripsOf())).toEqual(['05:00', '12:00', '21:00']);
  expect(times(day.tripsOf(['1', '7']))).toEqual(['12:00']);
});

test.each([
  ['no list', undefined, false, ['12', '112']],
  ['a text', '112|5', false, ['112']],
  ['a list', [12, '5'], false, ['12']],
  ['another route', '1', false, []],
  ['the right to all', '1', true, ['12', '112']],
])('an agent with %s', (_name, allowedRoutes, seesAllRoutes, ids) => {
  const day = buildDay([route('12'), route('112')], { ...all, allowedRoutes, seesAllRoutes }, date, at(0));
  expect(day.routes.map(({ id }) => id)).toEqual(ids);
});

const three = [trip('12', '06:00'), trip('12', '10:15'), trip('12', '12:00')];

test.each([
  ['before the first', at(5), ['06:00', '10:15', '12:00'], '06:00'],
  ['just before the second', at(10, 14), ['10:15', '12:00', '06:00'], '10:15'],
  ['within its minute', at(10, 15, 30), ['10:15', '12:00', '06:00'], '10:15'],
  ['in the minute of the last', at(12), ['06:00', '10:15', '12:00'], '12:00'],
  ['after the last', at(13), ['06:00', '10:15', '12:00'], '12:00'],
  ['the day before', at(-12), ['06:00', '10:15', '12:00'], '06:00'],
])('the list and its trip %s', (_name, now, order, chosen) => {
  const trips = fromNow(three, date, now);
  expect([times(trips), chooseTrip(trips, undefined, now)?.time]).toEqual([order, chosen]);
});

test('a chosen trip stays chosen after a reload, unless it was cancelled', () => {
  const planned = trip('12', '12:00', { id: 'made up', isVirtual: true });
  expect(chooseTrip(three, planned, at(5))).toBe(three[2]);
  expect(chooseTrip([trip('12', '11:00', { id: '1206:00' })], three[0], at(5))?.time).toBe('11:00');
  expect(chooseTrip([three[0]!, { ...three[2]!, infoStatus: 3 }], planned, at(5))?.time).toBe('06:00');
  expect(chooseTrip([], planned, at(5))).toBeUndefined();

  const left = trip('12', '09:00');
  expect(followTrip(three, left, false, at(9, 30)).time).toBe('10:15');
  expect([followTrip(three, left, true, at(9, 30)), followTrip([], left, false, at(9, 30))]).toEqual([
    left,
    left,
  ]);
});

test('the chosen route', () => {
  const [one, two] = [route('1'), route('2')];
  const choices = [
    chooseRoute([one, two], undefined, false, '2'),
    chooseRoute([one, two], undefined, false, '3'),
    chooseRoute([one], two, false),
    chooseRoute([one, two], undefined, true, '2'),
    chooseRoute([one], two, true),
    chooseRoute([one, two], { ...two, name: 'old' }, true),
  ];
  expect(choices).toEqual([two, one, one, undefined, undefined, two]);
  expect(
    routesSoldWith('12', [
      null,
      { details: [{ trip_id: 112 }] },
      { details: [{ trip_id: 12 }, { trip_id: 5 }] },
    ]),
  ).toEqual(['12', '5']);
  expect(routesSoldWith('12', undefined)).toEqual(['12']);
});

test('the way back is sold from the next day on', () => {
  const [out, back] = [route('1', { fromId: '1', toId: '4' }), route('2', { fromId: '4', toId: '1' })];
  expect(returnJourney('2024-05-31', out, [out, back])).toEqual({ date: '2024-06-01', route: back });
  expect(returnJourney('2024-05-31', out, [out]).route).toBeUndefined();
});

test('in stage selling trips run between the chosen stops, at the time they reach the first', () => {
  const stops = { routeInfo: '1~1|1|A|A~2|1|B|B~3|1|C|C' };
  const pairs = [
    ['1', '3'],
    ['2', '3'],
    ['3', '1'],
    ['2', '2'],
    ['9', '3'],
  ] as const;
  expect(pairs.map(([from, to]) => runsBetween(stops, from, to))).toEqual([true, true, false, false, false]);

  const stage = { id: '', baseId: '12', time: '06:00', pickUpDate: date, pickUpTime: '07:20' } as StageRecord;
  const trips = withStageTimes(three, [stage, { ...stage, time: '12:00', pickUpTime: '' }]);
  expect(trips).toEqual([{ ...three[0], pickUpDate: date, pickUpTime: '07:20' }]);
});
