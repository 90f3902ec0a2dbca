/*
 * Runs decisions about campaign requests against a demo backend. A test sets the scene with
 * `control` or by changing the backend's world, calls the deals functions, and compares three
 * things: the outcome returned, what reached the service, and what the user was told. Before each
 * test the backend is reset first and the manager signs in after that.
 */
import { control, openCompany, requests, signIn } from '../testing/company';
import { DialogAlertHolder, Toast } from '@/core/dialogs';
import { vi } from '@/core/texts/vi';
import { MarketingStore } from '@/data/stores';
import type { Backend } from '../../../backend/server';
import { decide, readCampaign, readDeals, readFigures } from '.';

const DECISIONS = '/opx/v3/deal_registration';
/** What waits in the first campaign, in two requests. */
const deals = [{ id: 9011 }, { id: 9013 }, { id: 9017 }];
const approve = () => decide({ from: 'waiting', to: 'approved', deals });

let backend: Backend;
/**
 * Collects the texts of both dialogs and toasts, so a test need not care which of the two was
 * used.
 */
const told = jest.fn();

beforeAll(async () => {
  backend = await openCompany();
  DialogAlertHolder.setDialogAlert({ alert: (_title, message) => told(message), hide: () => undefined });
  Toast.setShowFunc(told);
});
afterAll(() => backend.close());
beforeEach(async () => {
  await control('reset');
  await signIn('manager.demo');
  // Comes last, so that nothing said during the sign-in counts for the test.
  told.mockClear();
});

const sent = async () => (await requests(DECISIONS)).filter(({ method }) => method === 'POST').length;
/**
 * Read from the backend itself, not from the store, which may lag behind.
 */
const approvals = () =>
  Object.fromEntries(backend.world.registrationRequests.map(({ id, approval }) => [id, approval]));

test('two quick presses send one decision, and the requests are read again when the service knows of it', async () => {
  // Both calls start before either has an answer. The second ends as 'failed' without sending
  // anything or telling the user.
  expect(await Promise.all([approve(), approve()])).toEqual(['done', 'failed']);
  // One POST covers both requests, 1 and 5; request 6 holds none of these deals and goes on
  // waiting.
  expect([await sent(), approvals()]).toMatchObject([1, { 1: 'approved', 5: 'approved', 6: 'waiting' }]);
  const ids = () => MarketingStore.waitingRegistrationDeals.map(({ id }) => id);
  expect(ids()).toEqual([1, 5, 6]);
  // The store is read again only after a pause. Right after the decision it must still show all
  // three requests, and after this wait just the undecided one.
  await new Promise((resolve) => setTimeout(resolve, 1500));
  expect(ids()).toEqual([6]);
  expect(told).not.toHaveBeenCalled();
});

test('a decision whose answer was lost counts as done, and is not sent again', async () => {
  // The backend carries the decision out, but its answer never arrives.
  await control('next', { path: DECISIONS, method: 'POST', lose: true });
  expect([await approve(), await sent(), approvals()[1]]).toEqual(['done', 1, 'approved']);
  // The second attempt finds nothing left to decide: the count of POSTs stays at 1 and the user is
  // told why.
  expect([await approve(), await sent()]).toEqual(['closed', 1]);
  expect(told.mock.calls).toEqual([[vi.message_alert_decided]]);
});

test('a request that does not say until when waits all the same', async () => {
  const campaign = { id: 901, endRegistrationDate: null };
  const request = { id: 9, approval_status: 'waiting', metadata: { temp_data: { campaign } } };
  // The null beside the request checks that an empty entry does not spoil the list.
  await control('next', { path: `${DECISIONS}/list`, status: 200, body: { data: { data: [request, null] } } });
  await MarketingStore.fetchMarketing();
  expect(MarketingStore.waitingRegistrationDeals.map(({ id }) => id)).toEqual([9]);
});

test('what a colleague has decided meanwhile stays, and the rest is decided', async () => {
  await MarketingStore.fetchMarketing();
  const [first] = backend.world.registrationRequests;
  // Changed behind the store's back: what was just read still shows this request as waiting.
  if (first) first.approval = 'rejected';
  expect(await approve()).toBe('done');
  expect(approvals()).toMatchObject({ 1: 'rejected', 5: 'approved' });
});

// In the last case 9011 is named without the other deals of its request, so approving would reach
// further than what the user picked.
test.each([
  ['somebody has decided', [{ id: 9031 }], vi.message_alert_decided],
  ['the time is over', [{ id: 9041 }], vi.message_alert_deals_over],
  ['a request asks for more than is listed', [{ id: 9011 }], vi.message_alert_deals_web],
])('nothing is decided where %s, and the user hears so', async (_title, about, message) => {
  expect(await decide({ from: 'waiting', to: 'approved', deals: about })).toBe('closed');
  // Each case is settled before anything is sent, and with exactly one message.
  expect([await sent(), told.mock.calls]).toEqual([0, [[message]]]);
});

test.each([
  ['who may not join campaigns', () => signIn('seller.demo'), vi.toast_not_permission],
  ['whose requests cannot be read', () => control('next', { path: `${DECISIONS}/list`, status: 500 }), undefined],
  [
    'whom the service refuses',
    () => control('rights', { user: 'manager.demo', take: ['11134'] }),
    'Bạn không có quyền',
  ],
])('a company decides nothing %s, and is told so', async (_title, prepare, message) => {
  // Runs after the common preparation, so the seller's sign-in replaces the manager's.
  await prepare();
  expect([await approve(), approvals()[1]]).toEqual(['failed', 'waiting']);
  // Where no message is given, any text will do, but there must be one.
  expect(told).toHaveBeenCalledWith(message ? expect.stringContaining(message) : expect.anything());
});

test('without its registrations a campaign has no lists, as its deals would stand in the wrong ones', async () => {
  await control('next', { path: '/configuration/deal_registration', status: 500 });
  expect([(await readCampaign(901)).ok, (await readDeals(901)).ok]).toEqual([true, false]);
  // The failure was set for one answer only, so this second reading gets the registrations and can
  // divide the deals into 8 and 5.
  const read = await readDeals(901);
  expect(read.ok && [read.data.deals.length, read.data.registrationDeals.length]).toEqual([8, 5]);
});

test('rating and incident score are read where nobody has done so yet', async () => {
  await readFigures();
  expect(MarketingStore.rvMainValue).toBeGreaterThan(3);
  expect(MarketingStore.totalPenaltyScore).toBeGreaterThan(0);
  await readFigures();
  // The second call must make do with the figures already there: the profile is requested once in
  // all.
  expect(await requests('/profile/company')).toHaveLength(1);
});
