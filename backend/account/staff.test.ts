/*
 * Checks over HTTP how people and their accounts are written, and what follows from it in the
 * lists, the profile and at sign-in. Before each test a backend is started and the manager signs
 * in; the helpers use that token unless another is given. `write` changes a person by id, and
 * `staff` reads the list again to see the result.
 */
import { startBackend, type Backend } from '../server';
import { client, tokenOf, type Answer, type Client } from '../testing/client';

let backend: Backend;
let call: Client;
let manager: unknown;

beforeEach(async () => {
  backend = await startBackend();
  call = client(backend.url);
  manager = await tokenOf(call, 'manager.demo');
});
afterEach(() => backend.close());

type Row = { id: number; full_name: string; account?: Record<string, unknown> };

const PEOPLE = '/account/v1/person';
const rows = (answer: Answer, path: string) => answer.at(path) as readonly Row[];
const staff = async () =>
  rows(await call('GET', PEOPLE, { filter: { comp_id: 101 }, page: 1, page_size: 1000 }, manager), 'data.data');
const signIn = (username: string, password = 'Matkhau1') =>
  call('POST', '/account/v1/oauth/token', { grant_type: 'password', username, password });
/**
 * The default is read at each call, so it is the token that `beforeEach` fetched for the running
 * test.
 */
const write = (id: number, fields: object, token = manager) =>
  call('PUT', `${PEOPLE}/${id}`, { id: String(id), comp_id: '101', ...fields }, token);

const account = { company_id: '101', is_prg_status: 1, password: 'Matkhau1', roles: [2] };

test('a driver who is given an account is one person in all lists, with the rights of the role', async () => {
  const bus = backend.world.vehicles.find(({ driverIds }) => driverIds.length > 0);
  const id = bus?.driverIds[0] ?? 0;
  await write(id, { account: { ...account, username: 'taixe.demo' } });
  const tokens = await signIn('taixe.demo');
  const profile = await call('GET', '/account/v1/user', {}, tokens.at('access_token'));
  // Role 2 was sent as a number in `roles` and comes back as the text '2' in `RoleGroups`.
  expect([profile.at('data.PersonId'), profile.at('data.RoleGroups')]).toEqual([id, '2']);
  // The bars on both sides make sure that the whole code is found and not a part of a longer one.
  expect(String(profile.at('data.Info')).includes('|5020|')).toBe(true);

  // The person written last is expected at the head of the list, and `after` in a later test
  // relies on this too.
  const [found] = await staff();
  const crews = await call('GET', '/opx/v1/resource/person', { company_id: 101 }, manager);
  const buses = await call('GET', '/opx/v1/vehicle', { filter: { where: { comp_id: 101 } } }, manager);
  expect([found?.id, found?.account?.username]).toEqual([id, 'taixe.demo']);
  for (const list of [await staff(), rows(crews, 'data')]) expect(list.filter((one) => one.id === id)).toHaveLength(1);
  expect(JSON.stringify(buses.at('data.items'))).toContain(String(id));
});

test.each([
  ['a name that is taken', 'seller.demo'],
  ['a name of the maker', 'somebody.kwb'],
  ['no name', ''],
])('no account is made with %s, and no person either', async (_case, username) => {
  const before = await staff();
  const answer = await call('POST', PEOPLE, { full_name: 'Người Mới', account: { ...account, username } }, manager);
  // Comparing the length of the list shows that a refused account does not leave a person without
  // one behind.
  expect([answer.status, (await staff()).length]).toEqual([400, before.length]);
});

test('a change leaves what was not sent as it is', async () => {
  const [before] = (await staff()).filter(({ account }) => account?.username === '3thuky.hoanglan');
  // The account is sent with nothing but its id, so this also covers that its name, roles and
  // status survive. The id goes out as text.
  await write(before?.id ?? 0, { note: 'Ghi chú mới', account: { id: String(before?.account?.id) } });
  const [after] = await staff();
  expect(after).toEqual({ ...before, note: 'Ghi chú mới', last_updated_date: expect.any(String) });
});

test('a locked account is let in again once unlocked; who was deleted is on no list', async () => {
  // `accountId` is declared further down; that works because `lock` is first called after it has
  // its value.
  const lock = (status: number) => write(6002, { account: { id: accountId, is_prg_status: status } });
  await write(6002, { account: { ...account, username: 'taixe.demo' } });
  const accountId = (await staff())[0]?.account?.id;
  const statuses = [];
  // The order matters: status 3 locks the account and the sign-in gives 400, then 1 opens it again
  // and the same password gives 200.
  for (const status of [3, 1]) {
    await lock(status);
    statuses.push((await signIn('taixe.demo')).status);
  }
  expect(statuses).toEqual([400, 200]);
  // Here the status stands on the person and not inside `account`. It takes the person off both
  // lists, makes the sign-in fail, and a later write answers 404.
  await write(6002, { is_prg_status: 3 });
  const crews = await call('GET', '/opx/v1/resource/person', { company_id: 101 }, manager);
  const left = [...(await staff()), ...rows(crews, 'data')].filter(({ id }) => id === 6002);
  expect([left, (await signIn('taixe.demo')).status, (await write(6002, { note: '' })).status]).toEqual([[], 400, 404]);
});

test('whoever sells may neither write people nor let devices in', async () => {
  const seller = await tokenOf(call, 'seller.demo');
  const [device] = backend.world.devices;
  const lock = { account: { id: '11', is_prg_status: 3 } };
  // The same path appears three times with different bodies, since editing, locking an account and
  // deleting a person each need a right of their own.
  const asked: [string, string, object][] = [
    ['POST', PEOPLE, { full_name: 'Người Mới' }],
    ['PUT', `${PEOPLE}/5011`, { note: 'x' }],
    ['PUT', `${PEOPLE}/5011`, lock],
    ['PUT', `${PEOPLE}/5011`, { is_prg_status: 3 }],
    ['PUT', '/account/v1/user/changepassword', { username: 'manager.demo', newPass: 'Matkhau1' }],
    ['POST', '/account/v1/user/expire_login_session', { username: 'manager.demo' }],
    ['PUT', `/account/v1/devices/${device?.id}?company_id=101`, { status: 1 }],
  ];
  // The requests may run side by side because each is expected to be refused, so none changes what
  // another one meets.
  const statuses = await Promise.all(
    asked.map(async ([method, path, fields]) => (await call(method, path, fields, seller)).status),
  );
  expect(statuses).toEqual(asked.map(() => 403));

  // The right to lock is none to edit, and none to delete.
  await call('POST', '/control/rights', { user: 'seller.demo', grant: ['120005'] });
  // With '120005' granted, the lock inside `account` passes with 200, while the note and the
  // status on the person still give 403.
  const changes = [{ account: { id: '13', is_prg_status: 3 } }, { note: 'x' }, { is_prg_status: 3 }];
  const allowed = await Promise.all(changes.map(async (change) => (await write(5013, change, seller)).status));
  expect(allowed).toEqual([200, 403, 403]);
});
