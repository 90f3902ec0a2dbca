/*
 * Checks how `buildDay` merges written trips with the timetable of their routes, which routes and
 * departures a user's rights leave, and where a round trip goes on. Routes and trips are bare
 * records built by small helpers, and the clock is passed in as `now`, so the results do not hang
 * on the day the tests run.
 */
import type { TripRecord } from '@/domain/records';
import { buildDay, returnJourney } from '.';

const date = '2024-05-01';
/**
 * Months count from 0, so 4 is May. The time is local, as is the midnight that `buildDay` counts
 * from.
 */
const at = (hours: number, minutes = 0, seconds = 0) => new Date(2024, 4, 1, hours, minutes, seconds).getTime();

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
/**
 * The place in the order follows from the id, so routes are expected by number.
 */
const route = (id: string, more: Partial<TripRecord> = {}) =>
  record({ id, type: 1, displayOrder: Number(id), ...more });
const trip = (baseId: string, time: string, more: Partial<TripRecord> = {}) =>
  record({ id: `${baseId}${time}`, type: 2, baseId, date, time, ...more });

const all = { seesAllRoutes: false, allowedRoutes: '', seesDeparted: true };
const times = (trips: readonly TripRecord[]) => trips.map(({ time }) => time);

test('a day holds the written trips and, for every other time of the timetable, a planned one', () => {
  // 07:00 has a full entry. The null and the values of the wrong type must both fall back to the
  // route's 30 seats and layout.
  const schedule = {
    '07:00': { TotalSeats: '40', SeatTemplateInfo: '9~40' },
    '06:00': null,
    '05:00': { TotalSeats: {}, SeatTemplateInfo: 9, VehicleInfo: 5 },
  };
  // 07:00 is in both texts but may come only once, and the last "~" leaves an empty time that must
  // be dropped.
  const twelve = route('12', {
    childInfo: JSON.stringify(schedule),
    kidInfo: '07:00~09:30~',
    vehicleInfo: '1~5',
    templateInfo: '8~30',
    totalSeats: 30,
  });
  const written = trip('12', '09:30', { closeStatus: 1 });
  const records = [twelve, written, trip('99', '08:00')];
  const [five, six, seven, half] = buildDay(records, all, date, at(10)).tripsOf();
  expect(half).toBe(written);
  const asTheRouteSays = { totalSeats: 30, templateInfo: '8~30', vehicleInfo: '' };
  expect([five, six]).toMatchObject([asTheRouteSays, asTheRouteSays]);
  // The id of a planned trip is its departure in whole seconds, here 07:00 of that day.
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
  // The departed 09:30 trip is hidden, yet its time still counts as written, so no planned trip
  // takes its place.
  const ofSeller = buildDay(records, { ...all, seesDeparted: false }, date, at(10));
  expect(times(ofSeller.tripsOf())).toEqual(['05:00', '06:00', '07:00']);
});

test('departures stand by time, and can be asked for some routes only', () => {
  const day = buildDay([route('2', { kidInfo: '05:00~21:00' }), route('1', { kidInfo: '12:00' })], all, date, at(0));
  expect(day.routes.map(({ id }) => id)).toEqual(['1', '2']);
  expect(times(day.tripsOf())).toEqual(['05:00', '12:00', '21:00']);
  expect(times(day.tripsOf(['1', '7']))).toEqual(['12:00']);
});

// Ids are read as whole runs of digits: "112|5" gives 112 and 5, and the list becomes "12,5"
// first. Searching the text for "12" would wrongly let route 12 through in the second case.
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

test('the way back is sold from the next day on', () => {
  const [out, back] = [route('1', { fromId: '1', toId: '4' }), route('2', { fromId: '4', toId: '1' })];
  // The last of May shows that the day after may fall in the next month.
  expect(returnJourney('2024-05-31', out, [out, back])).toEqual({ date: '2024-06-01', route: back });
  expect(returnJourney('2024-05-31', out, [out]).route).toBeUndefined();
});
