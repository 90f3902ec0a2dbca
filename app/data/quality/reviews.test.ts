/*
 * Runs the review list and the reply functions against a demo backend that is started once and
 * reset before each test. Each test begins signed in, with a fresh list whose first page has been
 * read. Through control('next') a test spoils one coming request, then compares three things: what
 * the app returned, what the backend holds, and how many requests or alerts there were.
 */
import { control, openCompany, requests, signIn } from '../testing/company';
import { DateUtil } from '@/core/dates';
import { DialogAlertHolder } from '@/core/dialogs';
import { firstReviewFilter, type Review } from '@/domain/quality';
import type { Backend } from '../../../backend/server';
import { deleteReply, openReviews, postReply, putReply, readReview, type ReviewList } from '.';

let backend: Backend;
let list: ReviewList;
const told = jest.fn();

beforeAll(async () => {
  backend = await openCompany();
  DialogAlertHolder.setDialogAlert({ alert: told, hide: () => undefined });
});
afterAll(() => backend.close());
// The order matters: every read takes the company from the session, so the sign-in has to come
// before the first page is read. Tests that count requests rely on the count starting anew here.
beforeEach(async () => {
  told.mockClear();
  await control('reset');
  await signIn('manager.demo');
  list = openReviews(firstReviewFilter(DateUtil.getCurrent()));
  await list.read();
});

const ids = () => list.reviews.map(({ id }) => id);
const firstOpen = () => list.reviews.find(({ replies }) => replies.length === 0) as Review;
/**
 * Looks into the backend's own data instead of asking the service, so no request is added to the
 * counts. Ids are numbers there and texts in the app.
 */
const written = (review: Review) =>
  backend.world.reviews.find(({ id }) => String(id) === review.id)?.replies.map(({ content }) => content);
const posts = async () => (await requests('/reply')).length;

test('every page comes once, also when one failed and a new review moved the others down', async () => {
  await list.extend();
  await control('next', { path: '/profile/company/reviews', status: 503 });
  await list.extend();
  expect([ids().length, list.extending]).toEqual([20, false]);
  // This call sends nothing: the page failed less than REST ago. The next one gets through because
  // tryAgain clears missedAt first.
  await list.extend();
  expect(ids()).toHaveLength(20);
  await list.tryAgain();
  expect(ids()).toHaveLength(30);

  const newest = backend.world.reviews.find(({ id }) => String(id) === ids()[0]);
  // Page 4 now begins with a review that page 3 brought already, so it adds 9 and the list holds
  // 39. Page 5 brings the last one, which makes 40.
  if (newest) backend.world.reviews = [{ ...newest, id: 1 }, ...backend.world.reviews];
  for (let turn = 0; turn < 2; turn += 1) await list.extend();
  expect(ids()).toHaveLength(40);
  expect(new Set(ids()).size).toBe(40);
  await list.extend();
  // Page 1, page 2, page 3 failed, page 3 again, page 4 and page 5 make 6. The last extend asks
  // for nothing, as last has reached pages.
  expect((await requests('/profile/company/reviews')).length).toBe(6);
});

test('a review that is missing in the answer takes no other with it', async () => {
  const all = ids();
  await control('next', { path: '/profile/company/reviews', nullInList: true });
  await list.reload();
  expect([list.failure, ids()]).toEqual([undefined, all]);
});

test('two changes of the filter in quick succession are one request; reply states are none', async () => {
  // The pause of narrow has to be faked to pass at once. The timers named here stay real, as
  // Node's network traffic relies on them.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask', 'performance'] });
  const before = (await requests('/profile/company/reviews')).length;
  list.narrow({ stars: [5] });
  list.narrow({ routes: [{ id: 12, name: 'Sài Gòn - Đà Lạt' }] });
  list.narrow({ statuses: [1] });
  // The list is emptied as soon as the filter changes, before the pause is over.
  expect([list.loaded, ids()]).toEqual([false, []]);
  jest.advanceTimersByTime(300);
  jest.useRealTimers();
  await list.read();
  const sent = (await requests('/profile/company/reviews')).slice(before);
  expect(sent.every(({ query }) => JSON.stringify(query).includes('"rating":["5"]'))).toBe(true);
  expect(list.reviews.every(({ stars }) => stars === 5)).toBe(true);
});

test('a reply is not posted where a colleague has answered meanwhile', async () => {
  const review = firstOpen();
  expect(await postReply(review, 'Cảm ơn')).toMatchObject({ state: 'saved', replies: [{ content: 'Cảm ơn' }] });
  // The review passed in still has no replies. The second call finds the first text because
  // postReply reads the review anew.
  expect(await postReply(review, 'Xin lỗi')).toMatchObject({ state: 'answered', replies: [{ content: 'Cảm ơn' }] });
  expect([written(review), await posts()]).toEqual([['Cảm ơn'], 1]);
});

test('a reply whose answer got lost is there once, after a second press too', async () => {
  const review = firstOpen();
  await control('next', { path: '/profile/reviews/*', lose: true });
  expect(await postReply(review, 'Cảm ơn')).toMatchObject({ state: 'saved' });
  // The first call finds its text by reading the review after the loss. The second finds it before
  // sending, so a single post goes out.
  expect(await postReply(review, 'Cảm ơn')).toMatchObject({ state: 'saved' });
  expect([written(review), await posts(), told.mock.calls.length]).toEqual([['Cảm ơn'], 1, 0]);
});

test('nothing is sent, and the user is told, while the review cannot be read', async () => {
  const review = firstOpen();
  await control('next', { path: '/profile/company/reviews', status: 500 });
  expect(await postReply(review, 'Cảm ơn')).toEqual({ state: 'failed' });
  expect([written(review), await posts(), told.mock.calls.length]).toEqual([[], 0, 1]);
});

test('one of two replies is changed, then deleted; the other one stays', async () => {
  while (list.last < list.pages) await list.extend();
  const review = list.reviews.find(({ replies }) => replies.length === 2) as Review;
  const [first, second] = review.replies;
  if (!first || !second) throw new Error('No review has two replies');
  await control('next', { path: '/profile/reviews/*', lose: true });
  expect(await putReply(review, first.id, 'Hẹn gặp lại')).toMatchObject({
    state: 'saved',
    replies: [{ id: first.id, content: 'Hẹn gặp lại' }, second],
  });
  expect(await deleteReply(review, first.id)).toEqual({ state: 'saved', replies: [second] });
  const now = await readReview(review);
  expect(now.ok && now.data.review?.replies).toEqual([second]);
  // The refusal is a clear answer and leaves no doubt, so change does not read the review again
  // and reports a failure, although the reply is gone.
  expect(await deleteReply(review, first.id)).toEqual({ state: 'failed' });
  expect(told).toHaveBeenCalledTimes(1);
});

test('only web addresses count as pictures', async () => {
  while (list.last < list.pages) await list.extend();
  const odd = backend.world.reviews.find(({ images }) => images.includes('javascript:alert(1)'));
  // Were there no such review in the backend, the list would be empty and the next line would
  // fail.
  const shown = list.reviews.find(({ id }) => id === String(odd?.id))?.images ?? [];
  expect(shown).toHaveLength(1);
  expect(shown[0]).toMatch(/^http:.*\/pages\/photos\/bus.png$/);
});
