import { control, openCase, openCompany, requests, signIn } from '../testing/company';
import { KWBNotification } from '@/core/services';
import { AppSession } from '@/core/session';
import { events } from '@/data/events';
import { allLoaded, NewsStore, TicketStore } from '@/data/stores';
import { KWBSync } from '@/data/sync';
import type { Backend } from '../../../backend/server';
import { KWBNotificationHandler, markRead, openNotices, reloadNotices } from '.';

let backend: Backend;
let unseen: number | undefined;

beforeAll(async () => {
  backend = await openCompany();
  await signIn('manager.demo');
  events.on('SYNC_UNSEEN_NOTIFICATION', ({ count }) => (unseen = count));
});
afterAll(() => backend.close());

const counts = () => [NewsStore.totalUnreadNotification, NewsStore.totalUnreadFeature, NewsStore.totalUnreadTransfer];

test('notices count as seen once they were read, not after a failure; the badge stays until then', async () => {
  await control('next', { path: '/notification/v1/notification/by-type', status: 500, times: 9 });
  await openNotices();
  expect([NewsStore.loaded, NewsStore.failure?.status, unseen]).toEqual([false, 500, undefined]);
  await control('reset', {});
  await signIn('manager.demo');
  await openNotices();
  expect([NewsStore.notifications.length + NewsStore.features.length, unseen]).toEqual([70, 0]);
});

test('another try after a failure counts as a look at the notices, a list that is pulled down does not', async () => {
  const looks = async () => (await requests('/notification/seen/all')).length;
  await control('next', { path: '/notification/v1/notification/by-type', status: 500, times: 3 });
  await openNotices();
  expect(NewsStore.failure).toBeDefined();
  const before = await looks();
  await reloadNotices();
  expect([NewsStore.failure, await looks()]).toEqual([undefined, before + 1]);
  await reloadNotices();
  expect(await looks()).toBe(before + 1);
});

test('a number of unseen notices that arrives late does not come back', async () => {
  let answer: (reply: Awaited<ReturnType<typeof KWBNotification.getUnSeenNotification>>) => void = () => undefined;
  jest
    .spyOn(KWBNotification, 'getUnSeenNotification')
    .mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const early = KWBSync.syncUnSeenNotificationOpx();
  await openNotices();
  answer({ ok: true, status: 200, data: { total: 7 } });
  await early;
  expect(unseen).toBe(0);
});

test('all transfers are read without the other notices; records that did not change stay the same objects', async () => {
  const [general = 0, features = 0, transfers = 0] = counts();
  const read = NewsStore.notifications.filter(({ status }) => status === 'read');
  await markRead('transfers');
  expect(counts()).toEqual([general - transfers, features, 0]);
  expect(read.every((record) => NewsStore.notifications.includes(record))).toBe(true);

  const [first, second] = NewsStore.notifications;
  await markRead('notifications', first?.id);
  expect([NewsStore.notifications[0]?.status, NewsStore.notifications[1]]).toEqual(['read', second]);
  expect(NewsStore.notifications[1]).toBe(second);
});

test('the list may be narrowed to the only types wanted', async () => {
  const types = { others: ['customer_review', 'login_request'] };
  NewsStore.setNews(true, { name: '', types });
  await NewsStore.fetchNews();
  expect(new Set(NewsStore.notifications.map(({ type }) => type))).toEqual(new Set(types.others));
});

test('money that arrives anywhere reads the tickets on the map again, and closes none of its seats', async () => {
  await openCase(backend, 'today');
  const { readAt } = TicketStore;
  AppSession.appInitialize = true;
  KWBNotificationHandler.onReceived({ id: '', data: { data: '{"content":{"amount":320000}}' } });
  expect(TicketStore.refreshing).toBe(false);
  await allLoaded();
  expect(TicketStore.readAt).toBeGreaterThan(readAt);
});
