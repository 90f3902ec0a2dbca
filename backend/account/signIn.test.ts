/*
 * Runs the account service over HTTP and follows tokens, passwords and devices through whole
 * sign-ins. Each test starts a backend in `beforeEach` and closes it afterwards. Several tests
 * depend on the order of their calls, because one call changes what the next one meets; such calls
 * are awaited one by one.
 */
import { startBackend, type Backend } from '../server';
import { client, tokenOf, type Client } from '../testing/client';

let backend: Backend;
let call: Client;

beforeEach(async () => {
  backend = await startBackend();
  call = client(backend.url);
});
afterEach(() => backend.close());

const grant = (fields: object) => call('POST', '/account/v1/oauth/token', fields);
const signIn = (username: string, extra = {}) =>
  grant({ grant_type: 'password', username, password: 'demo1234', ...extra });

// The last three cases send the same password that works for the demo users elsewhere, so it is
// the name or the state of the account that is refused.
test.each([
  ['a wrong password', 'manager.demo', 'demo12345'],
  ['an unknown name', 'nobody', 'demo1234'],
  ['a locked account', 'locked.demo', 'demo1234'],
  ['a deleted account', 'former.demo', 'demo1234'],
])('refuses %s', async (_case, username, password) => {
  const answer = await grant({ grant_type: 'password', username, password });
  expect(answer).toMatchObject({ status: 400, body: { error: { message: expect.any(String) } } });
});

test('a refresh token works once', async () => {
  const tokens = await signIn('manager.demo');
  const refresh = () => grant({ grant_type: 'refresh_token', refresh_token: tokens.at('refresh_token') });
  const first = await refresh();
  // The entries are evaluated from left to right, and `first` is already settled, so the second
  // use of the same refresh token is the one that gets 400.
  expect([first.status, (await refresh()).status]).toEqual([200, 400]);
  expect((await call('GET', '/account/v1/user', {}, first.at('access_token'))).status).toBe(200);
});

test('ending the sessions of a user ends both tokens, of that user alone', async () => {
  const seller = await signIn('seller.demo');
  const manager = await tokenOf(call, 'manager.demo');
  await call('POST', '/account/v1/user/expire_login_session', { username: 'seller.demo' }, manager);
  const refresh = await grant({ grant_type: 'refresh_token', refresh_token: seller.at('refresh_token') });
  const profiles = [seller.at('access_token'), manager].map((token) => call('GET', '/account/v1/user', {}, token));
  // The seller's refresh token gives 400 and the access token 401, while the manager's access
  // token still gives 200.
  expect([refresh.status, ...(await Promise.all(profiles)).map(({ status }) => status)]).toEqual([400, 401, 200]);
});

test('a new password needs the old one, or the right to set that of others', async () => {
  const [manager, seller] = [await tokenOf(call, 'manager.demo'), await tokenOf(call, 'seller.demo')];
  const change = async (token: unknown, fields: object) =>
    (await call('PUT', '/account/v1/user/changepassword', { newPass: 'Demo12345', ...fields }, token)).status;
  const own = { username: 'seller.demo' };
  // These calls run strictly in this order. Without an old password the seller lacks the right
  // (403); with one, the account must be the caller's own (400). The manager has the right but
  // does not find `admin.kwb` (404). Once the seller's own change succeeds, the former password
  // fails, until the manager sets a third one. The seller's first token outlives both changes.
  expect([
    await change(seller, { ...own, oldPass: 'wrong' }),
    await change(seller, { username: 'manager.demo' }),
    await change(seller, { username: 'manager.demo', oldPass: 'demo1234' }),
    await change(manager, { username: 'admin.kwb' }),
    await change(seller, { ...own, oldPass: 'demo1234' }),
    (await signIn('seller.demo')).status,
    await change(manager, { id: '5012', ...own, newPass: 'Demo123456' }),
    (await signIn('seller.demo', { password: 'Demo123456' })).status,
    (await call('GET', '/account/v1/user', {}, seller)).status,
  ]).toEqual([400, 403, 400, 404, 200, 400, 200, 200, 200]);
});

test('devices are known from before the check; a new one is announced once, to those who may let it in', async () => {
  const device = JSON.stringify({ finger_id: 'phone-1', device_name: 'Pixel' });
  // This sign-in comes before the check is turned on, which records `phone-1` as allowed. That is
  // why the same device still gets 200 below.
  await signIn('seller.demo', { device });
  await call('POST', '/control/device-check', { company: 101 });
  const told = () => backend.world.notices.filter(({ type }) => type === 'login_request').length;
  const before = told();
  const other = { device: '{"finger_id":"phone-2"}' };
  const statuses = [await signIn('seller.demo', { device }), await signIn('seller.demo', other)];
  // The second try from `phone-2` finds the record of the first, so the number of notices grows by
  // one and not by two.
  await signIn('seller.demo', other);
  // The manager alone, of all accounts of the company.
  expect([...statuses.map(({ status }) => status), told() - before]).toEqual([200, 400, 1]);
});

test('an unknown device signs in only after a manager accepted it', async () => {
  const manager = await tokenOf(call, 'manager.demo');
  await call('POST', '/control/device-check', { company: 101 });
  const device = JSON.stringify({ finger_id: 'phone-1', device_name: 'Pixel' });
  const refused = await signIn('seller.demo', { device });
  expect([refused.status, refused.at('error.codeError')]).toEqual([400, 'DEVICE_NOT_APPROVED']);

  const filter = { where: { company_id: 101, username: 'seller.demo' } };
  // The refused sign-in has left a record behind, and that is the request the manager finds here
  // with status 0.
  const requests = await call('GET', '/account/v1/devices', { filter }, manager);
  expect(requests.at('data.items.0.status')).toBe(0);
  const id = requests.at('data.items.0.id');
  await call('PUT', `/account/v1/devices/${String(id)}?company_id=101`, { id, status: 1, login_status: 0 }, manager);
  expect((await signIn('seller.demo', { device })).status).toBe(200);
  // Acceptance holds for one device: another `finger_id` of the same user has to be let in
  // separately.
  expect((await signIn('seller.demo', { device: '{"finger_id":"phone-2"}' })).status).toBe(400);
});
