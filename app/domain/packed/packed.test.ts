/*
 * Pins down how packed texts of seat layouts, routes, fares, places and vehicles are read and
 * written. Small builders join the texts by position, and the tests pass them through the public
 * helpers, with emphasis on blank parts, missing input and entries that resemble each other.
 */
import { CustomerInfoUtil, getFares, placeInfo, RouteInfoUtil, SeatTemplateInfoUtil, vehicleInfo, writeFares } from '.';

/**
 * The code at position 2 is left blank, so the name has to stand in for it. In the flags the third
 * character allows getting off and the fourth getting on: "0001" is a stop for getting on only.
 */
const stop = (id: number, hours: number, minutes: number, flags: string) =>
  `${id}|1||Stop ${id}||9|${hours}|${minutes}|${flags}`;
const route = ['1', stop(10, 0, 0, '0001'), stop(20, 1, 30, '0011'), stop(30, 0, 45, '0010')].join('~');

/**
 * The label goes into the name, not the code, which stays blank; the place is floor, row and
 * column.
 */
const seat = (code: string, place: string) => `1|0|1||${code}|${place}|0|0|0||`;
/**
 * The order matters: id, header, as many floors as the header says, driver, door, then the seats.
 * Only the header's seat total varies, not the seats that follow.
 */
const layout = (totalSeats: number) =>
  [
    '77',
    `1|2|${totalSeats}|3||Sleeper||`,
    '1|2|2|2|1|1||Lower||',
    '1|2|2|1|2|1||Upper||',
    seat('driver', '1|0|0'),
    seat('door', '1|0|1'),
    seat('A1', '1|1|1'),
    seat('A2', '1|1|2'),
    seat('B1', '2|1|10'),
  ].join('~');

test('a layout has its floors, the two places that are no seats, and the seats', () => {
  const diagram = SeatTemplateInfoUtil.getDiagram(layout(3));
  expect(diagram.floors.map((floor) => floor.name)).toEqual(['Lower', 'Upper']);
  expect([diagram.driver.name, diagram.door.name]).toEqual(['driver', 'door']);
  expect(diagram.seats.map(({ name, floor, row, column }) => [name, floor, row, column])).toEqual([
    ['A1', 1, 1, 1],
    ['A2', 1, 1, 2],
    ['B1', 2, 1, 10],
  ]);
  // A repeated id in front must not be taken for the header.
  expect(SeatTemplateInfoUtil.getDiagram(`77~${layout(3)}`)).toEqual(diagram);
  // A total of 0 hides the seats even though three are in the text.
  expect(SeatTemplateInfoUtil.getDiagram(layout(0)).seats).toEqual([]);
  for (const none of ['', undefined, null]) {
    expect(SeatTemplateInfoUtil.getDiagram(none)).toMatchObject({ id: '', floors: [], seats: [] });
  }
  expect(SeatTemplateInfoUtil.getName('77')).toBe('');
});

test('locks count only where the layout has a seat, and whole', () => {
  // The layout has no seat at "2|1|1", only at "2|1|10", so two of these three count once the
  // layout is given.
  const locks = '1|1|1~2|1|1~2|1|10';
  expect(SeatTemplateInfoUtil.getTotalLockSeats(locks)).toBe(3);
  expect(SeatTemplateInfoUtil.getTotalLockSeats(locks, layout(3))).toBe(2);
  expect(SeatTemplateInfoUtil.getTotalLockSeats('')).toBe(0);
  const lists = { unlockPositions: '1|1|1~1|1|2', lockPositions: locks };
  // Of the two opened places only "1|1|1" is also locked, hence 1.
  expect(SeatTemplateInfoUtil.getTotalUnlockSeats(lists, layout(3))).toBe(1);
  expect(SeatTemplateInfoUtil.pullLockPositions('2|1|1~2|1|10', '2|1|1')).toBe('2|1|10');
  expect(SeatTemplateInfoUtil.uniqUnlockPositions('', '1|1|1~2|1|1~1|1|1')).toBe('1|1|1~2|1|1');
});

test('a vehicle opens seats that the template locks', () => {
  const locked = SeatTemplateInfoUtil.getLockedPositions(
    { lockPositions: '1|1|1~1|1|2~2|1|10', unlockPositions: '1|1|1' },
    { unlockPositions: '2|1|10' },
  );
  expect(locked).toBe('1|1|2');
});

test('stops, stretches, and when the trip reaches each stop', () => {
  expect(RouteInfoUtil.getRoutes(route)[0]).toMatchObject({
    id: '10',
    code: 'Stop 10',
    isPickUp: true,
    isDropOff: false,
  });
  expect(RouteInfoUtil.getStages(route).map(({ from, to }) => `${from.id}-${to.id}`)).toEqual([
    '10-20',
    '10-30',
    '20-30',
  ]);
  const times = (fromId: string, time: string) =>
    RouteInfoUtil.getPoints(route, fromId, time).map((point) => point.time);
  // The legs take 0, 90 and 45 minutes, so the last stop falls after midnight.
  expect(times('10', '22:00')).toEqual(['22:00', '23:30', '00:15']);
  // Leaving from the second stop, the first lies 90 minutes earlier, on the evening before.
  expect(times('20', '01:00')).toEqual(['23:30', '01:00', '01:45']);
  // An unknown start stop counts as if the trip left from the first one.
  expect(times('none', '08:00')).toEqual(['08:00', '09:30', '10:15']);
  expect(RouteInfoUtil.getDescriptions('07:00|Via the bridge~08:30|')).toEqual([
    { time: '07:00', message: 'Via the bridge' },
    { time: '08:30', message: '' },
  ]);
  // The area is looked for after a "~"; a bare area text without one reads as blank.
  expect(RouteInfoUtil.getArea('3|1|SG|Sài Gòn')).toEqual({ id: '', code: '', name: '' });
});

// The first "||" parts the stretch from its groups. Nothing after it still gives one blank group,
// while no "||" at all gives none. With an empty unit the "||" comes one bar early, so a blank
// group precedes A.
test.each([
  [
    '1~10|20|150|đ||A:150|B:180',
    [
      { code: 'A', amount: 150 },
      { code: 'B', amount: 180 },
    ],
  ],
  ['1~10|20|150|đ||', [{ code: '', amount: 0 }]],
  [
    '1~10|20|150|||A:150',
    [
      { code: '', amount: 0 },
      { code: 'A', amount: 150 },
    ],
  ],
  ['1~10|20|150|đ', []],
])('fares of %s', (packed, groups) => {
  expect(getFares(packed)).toMatchObject([{ fromId: '10', toId: '20', amount: 150, groups }]);
});

test('fares without both stops are no fares, and written ones read back', () => {
  expect(getFares('1~10||150')).toEqual([]);
  const fares = getFares('1~10|20|150|đ||A:150|B:180~20|30|0|đ||');
  expect(getFares(writeFares(fares))).toEqual(fares);
});

test('a place is an ordinary one or one of the shuttles', () => {
  expect(CustomerInfoUtil.getPickUp('|Market|0|4|5')).toBe('Market');
  expect(CustomerInfoUtil.getTransitDropOff('Gate||0|4|')).toBe('Gate');
  // A bar inside a name becomes a space, as it would otherwise shift the fields behind it. The 0
  // comes from the template text, not from the caller.
  expect(placeInfo.write({ place: 'Gate | 2', pointId: '4' })).toBe('Gate   2||0|4|');
  expect(vehicleInfo.write({ vehicle: { id: '9', license: '51B-123.45', phone: '', type: '' } })).toBe(
    '1~9|1|51B-123.45|||',
  );
});
