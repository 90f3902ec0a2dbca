/*
 * Checks which selling configurations are kept for a trip, in what order, and whether the first
 * one allows an online sale. Every case uses the same query, so only the configurations differ.
 */
import { findSellingConfig, isSoldOnline, type SellingConfig } from '.';

const query = { tripId: '12', fromId: '12', toId: '56', date: '2026-03-10' };
const [soldOut, online, suspension] = [1, 2, 78];

/**
 * The extra fields are spread last, so a case can replace the route or type set here.
 */
const config = (name: string, x_type_id: number, more: SellingConfig = {}) => ({
  name,
  x_trip_id: 12,
  x_type_id,
  ...more,
});

/**
 * The name is not part of SellingConfig, but the result holds the same objects that went in, so
 * the cast can read it back.
 */
const names = (configs: SellingConfig[]) =>
  findSellingConfig(configs, query).map((found) => (found as ReturnType<typeof config>).name);

// In the last case d leads by priority 1, c and b follow because they have an end, and c beats b
// with change 2 against 1. The change 9 of a does not help, as having an end is compared first.
test.each<[string, SellingConfig[], string[]]>([
  ['nothing for other routes', [config('a', online, { x_trip_id: 112 })], []],
  ['one of its stretches is enough', [config('a', online, { list_stop_points: '12-34|12-56' })], ['a']],
  ['a stretch within another number is none', [config('a', online, { list_stop_points: '112-56' })], []],
  ['both ends count', [config('a', online, { x_date: '2026-03-10T17:00', z_date: '2026-03-10' })], ['a']],
  ['it ended the day before', [config('a', online, { z_date: '2026-03-09' })], []],
  ['of two suspensions the first stays', [config('a', suspension), config('b', suspension)], ['a']],
  ['sold out twice, both stay', [config('a', soldOut), config('b', soldOut, { to_date: '2026' })], ['b', 'a']],
  ['the smaller type leads', [config('a', suspension), config('b', online), config('c', soldOut)], ['c', 'b', 'a']],
  ['top priority leads always', [config('a', online), config('b', suspension, { is_priority: 2 })], ['b', 'a']],
  [
    'of two with top priority the later one',
    [config('a', online, { is_priority: 2, is_prg_c_date: 1 }), config('b', 9, { is_priority: 2, is_prg_c_date: 2 })],
    ['b', 'a'],
  ],
  [
    'then priority, an end, and the last change',
    [
      config('a', online, { is_prg_u_date: 9 }),
      config('b', online, { to_date: '2027', is_prg_u_date: 1 }),
      config('c', online, { to_date: '2027', is_prg_u_date: 2 }),
      config('d', online, { is_priority: 1 }),
    ],
    ['d', 'c', 'b', 'a'],
  ],
])('%s', (_, configs, expected) => {
  expect(names(configs)).toEqual(expected);
});

// The lowest type number governs: 2 goes before 78 and allows the sale, 1 goes before 2 and
// prevents it.
test.each([
  [[online, suspension], true],
  [[soldOut, online], false],
  [[suspension], false],
  [[11], true],
  [[19], true],
  [[], false],
])('of the types %j the first decides about the sale', (types, expected) => {
  expect(
    isSoldOnline(
      types.map((type) => config('', type)),
      query,
    ),
  ).toBe(expected);
});
