/*
 * Works through the incident side of the quality rules with tables of worked cases: which
 * incidents count, what they cost for each booking, where the bands begin and what the list shows.
 * A small factory builds the incidents, and the cases set only the fields that matter to them. The
 * list and severity cases share one set of five incidents, so they rely on no call changing its
 * order.
 */
import {
  bandOf,
  daysLeft,
  filterFunc,
  penaltyOf,
  scoreOf,
  severitiesOf,
  shownIncidents,
  stretchesOf,
  ticketCodes,
  toggleWithAll,
  type Incident,
  type IncidentFilter,
} from '.';

const incident = (type: string, level: number): Incident => ({
  key: '',
  type,
  path: 'Nhà xe/Sai giờ',
  level,
  routeId: '',
  routeName: '',
  date: '',
  time: '',
  mass: '',
  ticketCode: '',
  customerName: '',
  customerPhone: '',
});

// Text around a known id is allowed, but an empty path or an empty type is enough to fail.
test.each([
  ['16512', 'Giá tiền thay đổi', true],
  ['[16512] thu thêm', 'Giá tiền thay đổi', true],
  ['16512', '', false],
  ['16599', 'Thái độ tổng đài', false],
  ['', 'Sai giờ', false],
])('an incident of type "%s" under "%s" counts: %s', (type, path, counts) => {
  expect(filterFunc({ type, path })).toBe(counts);
});

// Level 5 weighs 4 points, so 5, 3 and 1 make 4 + 3 + 1 = 8, and 8 / 200 = 0.04.
test.each([
  ['nothing at all', [], 0, 0],
  ['the most severe ones weigh 4', [5, 3, 1], 200, 0.04],
  ['one that nobody has judged weighs nothing', [0, 2], 100, 0.02],
  ['without bookings the points count whole', [3], 0, 3],
])('score: %s', (_, levels, bookings, score) => {
  const incidents = levels.map((level) => incident('16514', level));
  expect(scoreOf(incidents, bookings).total_penalty_score).toBe(score);
});

test('each type has its own score; a text around its id counts for the whole alone', () => {
  const incidents = [incident('16512', 5), incident('16515', 2), incident('16512', 1), incident('x16512', 3)];
  const score = scoreOf(incidents, 100);
  // The points are 4 + 2 + 1 + 3 = 10. "x16512" is in these totals, but it forms a group of its
  // own that no known type id looks up.
  expect(score).toMatchObject({ totalBooking: 100, totalIssue: 4, totalLevel: 10, total_penalty_score: 0.1 });
  // 16513 has no group at all; the fallback to an empty list makes it 0 instead of failing.
  expect(score).toMatchObject({ 16512: 0.05, 16515: 0.02, 16513: 0 });
  expect(score.details['16512']).toEqual([incidents[0], incidents[2]]);
});

// A limit belongs to the band above it. The penalty changes once more at 40, inside "danger".
test.each([
  [9.99, 'good', undefined],
  [10, 'warning', undefined],
  [19.99, 'warning', undefined],
  [20, 'danger', 'offline'],
  [39.99, 'danger', 'offline'],
  [40, 'danger', 'stopped'],
])('%s %% is "%s" and costs: %s', (percent, band, penalty) => {
  expect([bandOf(percent), penaltyOf(percent)]).toEqual([band, penalty]);
});

// Both the current day and the last day count, and a period that is over still gives 1.
test.each([
  ['2024-02-16', '2024-02-29', 14],
  ['2024-02-01', '2024-02-15', 15],
  ['2024-02-29', '2024-02-29', 1],
  ['2024-03-20', '2024-02-29', 1],
])('on %s a period until %s has %s days left', (today, toDate, days) => {
  expect(daysLeft(today, toDate)).toBe(days);
});

// 0 stands for all: it gives way to the first real choice, and returns when the last one is
// removed.
test.each([
  [[0], 5, [5]],
  [[5], 4, [5, 4]],
  [[5, 4], 5, [4]],
  [[4], 4, [0]],
  [[5, 4], 0, [0]],
])('%j and a tap on %s: %j are chosen', (chosen, value, next) => {
  expect(toggleWithAll(chosen, value)).toEqual(next);
});

const listed = [
  { ...incident('16512', 3), key: 'a', routeId: '12' },
  { ...incident('16514', 5), key: 'b', routeId: '13' },
  { ...incident('16512', 1), key: 'c', routeId: '13' },
  { ...incident('16512', 3), key: 'd', routeId: '21' },
  { ...incident('x16512', 0), key: 'e', routeId: '21' },
];
const everything: IncidentFilter = { type: 'all', routes: [], levels: [0], order: '' };

// An unjudged level 0 ranks as 6, above 5, so "e" comes last in "asc" and first in "desc". "a" and
// "d" tie at 3 and keep their list order both ways, as the sort is stable.
test.each<[Partial<IncidentFilter>, string]>([
  [{}, 'abcde'],
  [{ type: '16512' }, 'acd'],
  [{ routes: [{ id: 12 }, { id: '21' }] }, 'ade'],
  [{ levels: [3, 5] }, 'abd'],
  [{ order: 'asc' }, 'cadbe'],
  [{ order: 'desc' }, 'ebadc'],
  [{ type: '16512', routes: [{ id: '13' }], levels: [3] }, ''],
])('of the incidents, %j shows "%s"', (filter, keys) => {
  const shown = shownIncidents(listed, { ...everything, ...filter });
  expect(shown.map(({ key }) => key).join('')).toBe(keys);
  // Sorting works in place, so it must run on the array that the filter has just made, never on
  // the caller's list.
  expect(listed.map(({ key }) => key).join('')).toBe('abcde');
});

test('a type offers the severities that it has', () => {
  // The level 0 of "e" is not offered, because the result is picked from the fixed severities 5 to
  // 1.
  expect(severitiesOf(listed, 'all')).toEqual([5, 3, 1]);
  expect(severitiesOf(listed, '16512')).toEqual([3, 1]);
});

// Empty pieces are dropped before trimming, so a lone blank stays and becomes ''.
test.each([
  ['A1, B2,C3', ['A1', 'B2', 'C3']],
  ['A1,,B2', ['A1', 'B2']],
  ['A1, ,B2', ['A1', '', 'B2']],
  ['', []],
])('the tickets "%s" are %j', (ticketCode, codes) => {
  expect(ticketCodes({ ticketCode })).toEqual(codes);
});

// 15 lies halfway between the limits 10 and 20, hence 50; at exactly 40 the third stretch is
// passed and the next starts at 0.
test.each([
  [0, [0]],
  [15, ['passed', 50]],
  [40, ['passed', 'passed', 'passed', 0]],
  [300, ['passed', 'passed', 'passed', 'passed 100']],
])('on the line of limits %s %% stands at %j', (percent, marks) => {
  // Compare with undefined, not by truthiness: a fill of 0 is a real mark.
  const shown = stretchesOf(percent).map(({ isPassed, fill }) =>
    isPassed ? ['passed', fill].filter((part) => part !== undefined).join(' ') : fill,
  );
  expect(shown.filter((mark) => mark !== undefined)).toEqual(marks);
});
