/*
 * Fetches pages over HTTP from a backend started anew for each test, with its clock set to a fixed
 * morning. One test checks who gets to see company data, the other that names and searches stay
 * text.
 */
import { startBackend, type Backend } from '../server';
import { client, tokenOf } from '../testing/client';
import { customerText } from '../world/tickets/tickets';

let backend: Backend;

beforeEach(async () => {
  backend = await startBackend({ now: '2026-03-10 09:00' });
});
afterEach(() => backend.close());

const open = async (path: string, headers = {}) => (await fetch(`${backend.url}/pages/${path}`, { headers })).text();

test('customers and figures are for people of the company alone, and for those who may see them', async () => {
  const call = client(backend.url);
  const [manager, dispatcher] = [await tokenOf(call, 'manager.demo'), await tokenOf(call, 'dispatcher.demo')];
  const customers = (token: unknown) => open('admin/customers', { cookie: `admin=${String(token)}` });
  const report = (company: number, token: unknown) => open(`report/report/${company}?access_token=${String(token)}`);
  // Each pattern matches words that come with the data itself, so a match means that the data was
  // shown. A manager sees company 101 but not 202.
  const shown = [
    [await report(101, manager), await report(202, manager), await report(101, 'none')],
    [await customers(manager), await customers(dispatcher), await customers('none')],
  ].map((pages) => pages.map((page) => /Doanh thu theo tuyến|\d+ khách hàng/.test(page)));
  expect(shown).toEqual([
    [true, false, false],
    [true, false, false],
  ]);
});

test('what somebody is called or looks for is no markup', async () => {
  const token = String(await tokenOf(client(backend.url), 'manager.demo'));
  const name = '<img src=x>"';
  // The backend runs in the same process, so changing its first ticket shows in the next request.
  Object.assign(backend.world.tickets[0] ?? {}, { customerInfo: customerText({ phone: '0900000001', name }) });
  const page = await open(`admin/customers?q=${encodeURIComponent(name)}`, { cookie: `admin=${token}` });
  // Finding one customer proves that the name did reach the page; without this, an empty list
  // would pass the next check too.
  expect(page).toContain('1 khách hàng');
  expect(page).not.toContain('<img');
});
