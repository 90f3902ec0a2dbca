import { control, openCompany, requests, signIn } from '../testing/company';
import { DateUtil } from '@/core/dates';
import { AppSession } from '@/core/session';
import { KWBSyncHandler } from '@/data/sync';
import type { Backend } from '../../../backend/server';
import { openDashboard, readChart, type ChartKind } from '.';

let backend: Backend;
beforeAll(async () => {
  backend = await openCompany();
});
afterAll(() => backend.close());
beforeEach(async () => {
  await control('reset');
  await signIn('admin.kwb');
  await KWBSyncHandler.sync();
});

const types: readonly [type: number, kind: ChartKind][] = [
  [14, 'number'],
  [22, 'pie'],
  [14, 'bar'],
];

/** Opens the dashboard as a page does, and reads its charts over today. */
async function look() {
  const today = DateUtil.getCurrent();
  const opened = await openDashboard();
  if (!opened.ok || !opened.data.dashboard) return undefined;
  const { dashboard } = opened.data;
  const range = { fromDate: today, toDate: today };
  return Promise.all(types.map(([type, kind]) => readChart({ dashboard, type, kind }, range)));
}

const made = async () =>
  (await requests('/report/')).filter(({ method }) => method === 'POST').map(({ path }) => path.split('/').at(-1));

test('a missing dashboard and its charts are made once, whoever opens them meanwhile', async () => {
  await control('next', { path: '/report/dashboard', method: 'GET', nullInList: true });
  const [tab, screen] = await Promise.all([look(), look()]);
  expect(tab?.every(({ ok }) => ok)).toBe(true);
  expect(screen).toEqual(tab);
  await look();
  expect((await made()).sort()).toEqual(['chart', 'chart', 'chart', 'dashboard']);
});

test('a chart whose answer got lost is found again, not made twice', async () => {
  await control('next', { path: '/report/chart', method: 'POST', lose: true });
  const first = await look();
  expect(first?.filter(({ ok }) => ok)).toHaveLength(2);
  expect((await look())?.every(({ ok }) => ok)).toBe(true);
  expect(await made()).toHaveLength(4);
  expect(backend.world.dashboards.find(({ companyId }) => companyId === 202)?.charts).toHaveLength(3);
});

test('the list of dashboards is read with a token that is still good', async () => {
  await control('tokens', { expire: true });
  const before = AppSession.userToken;
  expect((await openDashboard()).ok).toBe(true);
  expect(AppSession.userToken).not.toBe(before);
});
