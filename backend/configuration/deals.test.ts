import { startBackend, type Backend } from '../server';
import { client, tokenOf, type Client } from '../testing/client';

let backend: Backend;
let call: Client;
let manager: unknown;

beforeEach(async () => {
  backend = await startBackend({ now: '2026-03-10 09:00' });
  call = client(backend.url);
  manager = await tokenOf(call, 'manager.demo');
});
afterEach(() => backend.close());

const decide = (decisions: object, token = manager) => call('POST', '/opx/v3/deal_registration', decisions, token);

const states = async () => {
  const answer = await call('GET', '/opx/v3/deal_registration/list', { filters: { company_id: 101 } }, manager);
  const requests = answer.at('data.data') as { id: number; approval_status: string }[];
  return Object.fromEntries(requests.map(({ id, approval_status }) => [id, approval_status]));
};

const joined = async (campaign: number) => {
  const asked = { comp_id: 101, campaign_deal_id: campaign };
  const items = (await call('GET', '/configuration/deal_registration', asked, manager)).at('data.items');
  return (items as { deal_template_id: number; status: number }[])
    .filter(({ status }) => status === 1)
    .map(({ deal_template_id }) => deal_template_id);
};

test('an approved request joins each of its deals, a rejected one may still be approved', async () => {
  const before = await joined(901);
  expect((await decide([{ id: 5, approval_status: 'rejected' }])).status).toBe(200);
  expect(await joined(901)).toEqual(before);
  await decide([
    { id: 1, approval_status: 'approved' },
    { id: 5, approval_status: 'approved' },
  ]);
  expect(await joined(901)).toEqual([...before, 9011, 9013, 9017]);
});

test.each([
  ['an unknown request', [{ id: 99, approval_status: 'approved' }]],
  ['one that is approved already', [{ id: 3, approval_status: 'rejected' }]],
  ['one whose time is over', [{ id: 4, approval_status: 'approved' }]],
  ['a state that there is not', [{ id: 5, approval_status: 'waiting' }]],
])('nothing of a list is done that holds %s', async (_title, wrong) => {
  const before = await states();
  expect((await decide([{ id: 1, approval_status: 'approved' }, ...wrong])).status).toBe(400);
  expect(await states()).toEqual(before);
});

test('who may not join campaigns decides nothing', async () => {
  const seller = await tokenOf(call, 'seller.demo');
  expect((await decide([{ id: 1, approval_status: 'approved' }], seller)).status).toBe(403);
  expect((await states())[1]).toBe('waiting');
});
