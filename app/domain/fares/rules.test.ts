/*
 * Checks the rule filter, the route measures, the seat counts and the readers of packed text
 * through the public entry of the folder. Each rule case passes a single rule, so its outcome is
 * simply whether one rule or none is left. The measures and the seat counts share one route of
 * three stops.
 */
import {
  filterRouteConfigs,
  getMeasureBetweenTwoLegs,
  parseHistoryInfo,
  parseOperatorPaymentInfo,
  parseSeatTemplateInfo,
  parseTeamInfo,
  removeAccents,
  RouteConfigType,
  type RouteConfig,
  type RouteFilter,
} from '.';

/**
 * The month counts from 0, so this is 1 May, 09:00 local time. The sale cases depend on it: 60
 * minutes before 10:00 is exactly now and open, while 60 minutes before 11:00 is still to come.
 */
const now = new Date(2024, 4, 1, 9, 0).getTime();

test.each<[string, RouteConfig, RouteFilter, boolean]>([
  ['a listed time', { ListTimes: '07:00 | 08:00' }, { tripTime: '08:00' }, true],
  ['another time', { ListTimes: '07:00|08:00' }, { tripTime: '09:00' }, false],
  ['reinforcements', { ListTimes: 'enhance' }, { tripTime: '09:00', enhanceTrip: 1 }, true],
  ['a window', { TripType: 1, FromTime: '22:00', ToTime: '02:00' }, { tripTime: '01:00' }, true],
  ['an exception', { XTypeId: RouteConfigType.SOLD_OUT, ExceptTime: '09:00~10:00' }, { tripTime: '10:00' }, false],
  ['before the first day', { XDate: '2024-05-03T00:00:00Z' }, { tripDate: '2024-05-02' }, false],
  ['a sale that opens later', { UnlockSaleTime: 60 }, { tripDate: '2024-05-01', tripTime: '11:00' }, false],
  ['a sale that is open', { UnlockSaleTime: 60 }, { tripDate: '2024-05-01', tripTime: '10:00' }, true],
  ['its stretch', { ListStopPoints: '1-2|1-3' }, { fromId: 1, toId: '3' }, true],
  ['another stretch', { ListStopPoints: '11-3' }, { fromId: 1, toId: 3 }, false],
  ['online sale after departure', { XTypeId: '3' }, { departed: true }, false],
  ['one of several types', { XTypeId: 9 }, { types: ['1', '9'] }, true],
])('a route rule for %s', (_name, config, filter, expected) => {
  expect(filterRouteConfigs([config], filter, now)).toHaveLength(expected ? 1 : 0);
});

/**
 * Stop 2 lies 20000 and one hour behind stop 1, stop 3 another 15000 and 30 minutes behind stop 2.
 */
const route = '1~1|1||A||5|0|0|~2|1||B||20000|1|0|~3|1||C||15000|0|30|';

// From 1 to 3 the time is 60 + 30 = 90, and the distance of 35000 is cut to 30000.
test.each([
  [1, 3, { distance: 30000, duration: 90 }],
  ['2', '3', { distance: 15000, duration: 30 }],
  [3, 2, { distance: 15000, duration: -30 }],
])('from stop %s to %s', (from, to, measure) => {
  expect(getMeasureBetweenTwoLegs(route, from, to)).toEqual(measure);
});

// Seat A1 is sold from 1 to 2 and A2 from 1 to 3. Both touch 1-2 and 1-3, but only A2 touches 2-3.
test('seats taken are counted on every stretch that they touch', () => {
  const sales = {
    route: { RouteInfo: route },
    ticketById: { 7: { fid: 1, tid: 2, stc: 'A1', stt: 1, exp: 90 }, 8: { fid: 1, tid: 3, stc: 'A2', stt: 2, hid: 1 } },
  };
  const counts = JSON.parse(parseHistoryInfo(JSON.stringify(sales))) as { From: string; To: string; Count: number }[];
  expect(counts.map(({ From, To, Count }) => [From, To, Count])).toEqual([
    ['1', '2', 2],
    ['1', '3', 2],
    ['2', '3', 1],
  ]);
  // Ticket 7 has status 1 and an expiry, so it is listed as reserved; without a boarding status it
  // falls under 0.
  expect(counts[0]).toMatchObject({ Reserved: { 7: 90 }, BoardingStatus: { 0: [7] } });
  expect(counts[1]).toMatchObject({ HiddenPaid: [8] });
  // Text that is no JSON object comes back unchanged.
  expect(parseHistoryInfo('broken')).toBe('broken');
});

test('payments, crews, layouts and names', () => {
  expect(parseOperatorPaymentInfo(' 6:Agent:5|3|AG|An ')).toMatchObject({ type: 6, agent_id: 5, agent_name: 'An' });
  // Sub type 5 is not 2, so the remark is read from field 9.
  expect(parseOperatorPaymentInfo('7:X:5:Online:1|a|B|||||||code')).toMatchObject({
    transaction_info: { remark: 'code' },
  });
  expect(parseTeamInfo('1~2|9|An|090~4|8|Bình|')).toEqual({
    drivers: [{ name: 'An', phone: '090' }],
    assistants: [{ name: 'Bình', phone: '' }],
  });
  // The places have types 4, 5, 1 and 9, of which only 1 can be booked, while the total of 2 comes
  // from the header.
  const layout = parseSeatTemplateInfo(
    '7~1|1|2|3||Bus~1|1|2~0|0|4||D|1|0|0~0|0|5||E|1|0|1~0|0|1||A1|1|1|1~0|0|9||X|1|1|2',
  );
  expect(layout).toMatchObject({ name: 'Bus', totalSeats: '2', totalBookableSeats: 1 });
  expect(removeAccents(' Đà Nẵng Ω ')).toBe('Da Nang Ω');
});
