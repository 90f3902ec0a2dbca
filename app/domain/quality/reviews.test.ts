/*
 * Follows a review filter from its first state to the query for the service, the count on the
 * badge and the choice made among loaded reviews. The cases start from the default filter of a
 * fixed day and name only what they change. Reply states stay out of the query, so they are tried
 * on a small local list instead.
 */
import {
  askedCode,
  countFilters,
  firstReviewFilter,
  ReplyState,
  replyChips,
  reviewParameters,
  reviewsIn,
  starChips,
  type Review,
  type ReviewFilter,
} from '.';

const today = '2026-03-10';
const first = firstReviewFilter(today);
/**
 * The merge is shallow: a changed `createdAt` replaces both of its days.
 */
const filterWith = (changes: Partial<ReviewFilter>): ReviewFilter => ({ ...first, ...changes });

// The window cuts the six months at either end. When it holds only later days, the range shrinks
// to its first day, here 2026-03-11 twice.
test.each([
  ['no limit', undefined, '2025-09-10', today],
  ['the last 30 days', { minDate: '2026-02-08', maxDate: today }, '2026-02-08', today],
  ['days to come only', { minDate: '2026-03-11', maxDate: '2026-03-20' }, '2026-03-11', '2026-03-11'],
  ['one half of a window', { maxDate: '2026-01-01' }, '2025-09-10', '2026-01-01'],
])('with %s the first reviews are of %s to %s', (_name, window, fromDate, toDate) => {
  expect(firstReviewFilter(today, window).createdAt).toEqual({ fromDate, toDate });
});

const since = { created_at: { from: '2025-09-10 00:00:00', to: '2026-03-10 23:59:59' } };
const routes = [{ id: 12, name: 'Sài Gòn - Đà Lạt' }, { id: 40 }];

// A code of six or more characters returns early and drops routes and stars; "hl700" has five, so
// the other filters apply. A 0 among the stars removes `rating` even beside a 5, and a range
// lacking one of its days is left out.
test.each<[string, Partial<ReviewFilter>, object]>([
  ['nothing chosen', {}, since],
  ['a booking code stands alone', { bookingCode: 'hl7001', routes, stars: [5] }, { booking_code: 'HL7001' }],
  ['a pasted one comes with blanks', { bookingCode: ' HL7001 ' }, { booking_code: 'HL7001' }],
  ['too short to be one', { bookingCode: 'hl700', stars: [5, 4] }, { ...since, rating: [5, 4] }],
  ['all stars', { stars: [0, 5] }, since],
  ['reply states stay here', { statuses: [ReplyState.OPEN] }, since],
  [
    'lists',
    {
      routes,
      trips: [{ id: '07:00', name: '07:00' }],
      vehicles: [{ id: -1, license: 'Chưa gán biển số xe' }],
      drivers: [{ id: 6001, name: 'Lê An' }],
    },
    { ...since, trip_id: [12, 40], trip_time: ['07:00'], vehicle_id: [-1], driver_id: [6001] },
  ],
  [
    'days of the trip',
    { createdAt: { fromDate: '', toDate: '' }, tripDate: { fromDate: '2026-03-01', toDate: '2026-03-01' } },
    { trip_date: { from: '2026-03-01 00:00:00', to: '2026-03-01 23:59:59' } },
  ],
  ['a day without an end', { createdAt: { fromDate: '2026-03-01', toDate: '' } }, {}],
])('the query of a filter: %s', (_name, changes, query) => {
  expect(reviewParameters(filterWith(changes))).toEqual(query);
});

test('the badge counts what the service is asked for, a short booking code too', () => {
  expect(countFilters(first)).toBe(1);
  // The three are the creation range, the routes and the booking code. "hl7" counts because it is
  // not empty, though it is too short to be sent; statuses and stars do not count.
  expect(countFilters(filterWith({ bookingCode: 'hl7', routes, statuses: [1], stars: [5] }))).toBe(3);
  expect([askedCode('HL700'), askedCode('hl7001')]).toEqual([undefined, 'HL7001']);
});

const reply = { id: '1', author: '', date: '', time: '', content: 'Cảm ơn' };
/**
 * The cast skips the type check, so these records hold just what the cases read: `id`, `stars` and
 * `replies`. Code that reads another field needs it added here.
 */
const reviews = [
  { id: 'open', stars: 5, replies: [] },
  { id: 'replied', stars: 4.5, replies: [reply] },
  { id: 'bad', stars: 1, replies: [] },
] as unknown as Review[];

// An empty list and 0 both keep everything. The result follows the order of the reviews, not of
// the states: [3, 1] still begins with "open".
test.each([
  [[], ['open', 'replied', 'bad']],
  [[0], ['open', 'replied', 'bad']],
  [[1], ['open', 'bad']],
  [[3], ['replied']],
  [
    [3, 1],
    ['open', 'replied', 'bad'],
  ],
])('the reply states %j leave %j', (statuses, left) => {
  expect(reviewsIn(reviews, statuses).map(({ id }) => id)).toEqual(left);
});

test('the chips count the reviews at hand', () => {
  expect(replyChips(reviews).map(({ title }) => title)).toEqual(['Tất cả (3)', 'Chưa phản hồi (2)', 'Đã phản hồi (1)']);
  // Stars are compared exactly, so the review with 4.5 is counted under neither 5 nor 4.
  expect(starChips(reviews).map(({ title }) => title)).toEqual(['Tất cả', '5 (1)', '4 (0)', '3 (0)', '2 (0)', '1 (1)']);
  // Without a list the chips show a dash; an empty list would show 0.
  expect(replyChips().map(({ title }) => title)).toEqual(['Tất cả (–)', 'Chưa phản hồi (–)', 'Đã phản hồi (–)']);
});
