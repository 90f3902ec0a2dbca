/*
 * Checks ratings, review filters and replies through HTTP against one backend whose clock is set
 * to a known time. The tests share that backend and the manager's token, and `read` fetches the
 * reviews they compare with. The last test changes the replies of a review for good, so a test
 * added after it sees them changed.
 */
import { startBackend, type Backend } from '../server';
import { client, tokenOf, type Client } from '../testing/client';

let backend: Backend;
let call: Client;
let token: unknown;

beforeAll(async () => {
  backend = await startBackend({ now: '2026-03-10 09:00' });
  call = client(backend.url);
  token = await tokenOf(call, 'manager.demo');
});
afterAll(() => backend.close());

interface Sent {
  id: number;
  booking_code: string;
  vehicle_id: number | null;
  driver_ids: number[];
  rating: { main_review_value: number };
  company_reply: { id: number; content: string }[];
}

/**
 * A page of 100 holds all 40 reviews at once. `asked` is spread last, so a test can set its own
 * page size.
 */
const read = async (asked: object = {}) => {
  const answer = await call('GET', '/profile/company/reviews', { companyId: 101, per_page: 100, ...asked }, token);
  return answer.at('data.items') as Sent[];
};

test('the rating of a company is worked out from its reviews; without any it has none', async () => {
  const all = await read();
  const stars = all.map(({ rating }) => rating.main_review_value);
  const profile = await call('GET', '/profile/company/101', { platformType: 'ota' }, token);
  expect(all).toHaveLength(40);
  expect(profile.at('data.statisticsReview.5')).toBe(stars.filter((value) => value === 5).length);
  const mean = stars.reduce((sum, value) => sum + value, 0) / stars.length;
  // One digit of precision accepts a difference below 0.05, which leaves room for a rounded
  // rating.
  expect(profile.at('data.overall.rv_main_value')).toBeCloseTo(mean, 1);
  expect((await call('GET', '/profile/company/102', {}, token)).status).toBe(403);
  // The manager is refused company 102, so another account reads it; it has no reviews and its
  // star counts are empty.
  const staff = await tokenOf(call, 'admin.kwb');
  expect((await call('GET', '/profile/company/102', {}, staff)).at('data.statisticsReview')).toEqual({});
});

test('reviews come page by page, by time, trip and stars', async () => {
  const all = await read();
  const [first] = all;
  // Pages count from 1: page 4 of 10 holds the indexes 30 to 39.
  expect(await read({ page: 4, per_page: 10 })).toEqual(all.slice(30));
  expect(await read({ booking_code: first?.booking_code })).toEqual([first]);
  const lastWeek = await read({ created_at: { from: '2026-03-03 00:00:00', to: '2026-03-10 23:59:59' } });
  // Comparing with the start of the whole list also checks the order, newest first.
  expect(lastWeek).toEqual(all.slice(0, lastWeek.length));
  expect(lastWeek.length).toBeGreaterThan(3);
  expect(await read({ rating: [5, 4] })).toEqual(all.filter(({ rating }) => rating.main_review_value > 3));
  const withoutBus = all.filter(({ vehicle_id }) => vehicle_id === null);
  expect(withoutBus).toHaveLength(1);
  // The one review without a vehicle has no driver either, so -1 finds it through both filters.
  expect(await read({ vehicle_id: [-1] })).toEqual(withoutBus);
  expect(await read({ driver_id: [-1] })).toEqual(withoutBus);
});

test('an answer is added, changed and deleted on its own', async () => {
  // With two replies already there, the test can tell that adding, changing and deleting leave the
  // neighbours alone.
  const answered = (await read()).find(({ company_reply }) => company_reply.length === 2);
  const path = `/profile/reviews/${answered?.id}/reply`;
  // Reads the review anew each time, so the checks see what the backend kept and not just what it
  // answered.
  const now = async () => (await read({ booking_code: answered?.booking_code }))[0]?.company_reply;
  const added = await call('POST', path, { content: 'Cảm ơn' }, token);
  const [first, second] = answered?.company_reply ?? [];
  const reply = added.at('data.company_reply') as { id: number; created_by: string };
  expect(reply.created_by).toBe('Nguyễn Thị Minh Khuê');
  expect(await now()).toEqual([first, second, reply]);
  const changed = await call('PUT', `${path}/${reply.id}`, { content: 'Hẹn gặp lại' }, token);
  // The same user makes the change, so the author stays equal although it is written again.
  expect(changed.at('data.company_reply')).toEqual([first, second, { ...reply, content: 'Hẹn gặp lại' }]);
  await call('DELETE', `${path}/${first?.id}`, {}, token);
  expect((await now())?.map(({ id }) => id)).toEqual([second?.id, reply.id]);
  expect((await call('POST', path, { content: ' ' }, token)).status).toBe(400);
});
