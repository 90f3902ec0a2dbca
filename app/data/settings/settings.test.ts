/*
 * Saves and reads settings through a backend opened for these tests, and compares what the app
 * returns with what `backend.world` then holds. The backend is reset, the manager signed in and
 * `told` emptied before each test, so dialog counts start at zero. Trouble is arranged with
 * `control('next', ...)` just before the call it should hit.
 */
import { control, openCompany, requests, signIn } from '../testing/company';
import { DialogAlertHolder } from '@/core/dialogs';
import { AppSession } from '@/core/session';
import { addGroup, changeGroup, noInspection, routeField, shownGroup } from '@/domain/settings';
import type { Backend } from '../../../backend/server';
import { readSettings, refreshed, saveInspection, saveReminders } from '.';

const NOTI = '/opx/v1/company/101/settings/NOTI';
const INSPECTION = '/opx/v1/inspect/config';

let backend: Backend;
const told = jest.fn();

beforeAll(async () => {
  backend = await openCompany();
  DialogAlertHolder.setDialogAlert({ alert: told, hide: () => undefined });
});
afterAll(() => backend.close());
beforeEach(async () => {
  await control('reset');
  await signIn('manager.demo');
  told.mockReset();
});

const stored = () => backend.world.settings.get(101)?.NOTI;
const save = () => saveReminders({ vehicleManagementBeforeMaintenanceTime: '9' });
const sent = async (path: string) => (await requests(path)).filter(({ method }) => method !== 'GET').length;

// The columns are the trouble, the result, the days then stored and the number of dialogs. A save
// stores the text '9'; the number 7 stays when nothing was written. After a lost answer `write`
// reads the group again and finds '9', so the save counts.
test.each([
  ['it is saved', undefined, true, '9', 0],
  ['only the answer was lost', { method: 'PUT', lose: true }, true, '9', 0],
  ['it never arrived', { method: 'PUT', status: 504 }, false, 7, 1],
  ['it is refused', { method: 'PUT', status: 400, body: { error: { message: 'Không' } } }, false, 7, 1],
  ['the group cannot be read first', { method: 'GET', status: 500 }, false, 7, 1],
])('a changed setting: %s', async (_, trouble, isSaved, days, dialogs) => {
  if (trouble) await control('next', { path: NOTI, ...trouble });
  expect(await save()).toBe(isSaved);
  expect([stored()?.vehicle_management_before_maintenance_time, told.mock.calls.length]).toEqual([days, dialogs]);
  expect(await sent(NOTI)).toBe(trouble?.method === 'GET' ? 0 : 1);
});

test('what was read before a save does not take its place', async () => {
  await control('next', { path: NOTI, method: 'GET', delay: 500 });
  const before = readSettings('NOTI');
  // The slow read must have arrived before the save starts, or the delay would fall on the read
  // that the save itself makes.
  while ((await requests(NOTI)).length === 0);
  await save();
  expect(await before).toBeUndefined();
  expect(AppSession.systemConfig.notificationConfig).toMatchObject({ vehicle_management_before_maintenance_time: '9' });
});

test('who sells one route turns it alone off, and a colleague another one', async () => {
  const all = backend.world.routes.filter(({ companyId }) => companyId === 101).map(({ id }) => String(id));
  expect(await saveReminders({ [routeField('112')]: false })).toBe(true);
  expect(await saveReminders({ [routeField('12')]: false })).toBe(true);
  // The second save builds on the stored list, where 112 is already off, and takes out 12 as a
  // whole id, though 112 ends in the same digits.
  expect(stored()?.trips_reminder).toBe(all.filter((id) => id !== '112' && id !== '12').join());
});

const withNewGroup = async () => {
  const more = addGroup(await refreshed(() => noInspection));
  return changeGroup(more, 'new 1', { routeIds: [30], checkpoints: 2 });
};

test('an inspection group whose answer was lost is there once', async () => {
  await control('next', { path: INSPECTION, method: 'POST', lose: true });
  const first = await saveInspection(await withNewGroup(), async () => true);
  // This save starts from what the first one returned. If that still held the group as new, it
  // would be added a second time.
  const second = await saveInspection(first.inspection, async () => true);
  expect([first.isSaved, second.isSaved, told.mock.calls.length]).toEqual([true, true, 0]);
  expect(backend.world.inspection.filter(({ routeIds }) => routeIds.includes(30))).toHaveLength(1);
});

test('the first failure stops a save of groups, and what was not sent stays', async () => {
  await control('next', { path: '/opx/v1/inspect/*', method: 'PUT', status: 400 });
  const { isSaved, inspection } = await saveInspection(await withNewGroup(), async () => true);
  // A PUT for a group already stored comes before the POST of the new one, and its refusal ends
  // the loop.
  expect([isSaved, told.mock.calls.length, await sent(INSPECTION)]).toEqual([false, 1, 0]);
  expect(inspection.groups.map(shownGroup).at(-1)).toMatchObject({ routeIds: [30] });
});

test('no group is sent when they cannot be read, or when what comes first fails', async () => {
  const inspection = await withNewGroup();
  const first = jest.fn(async () => false);
  await control('next', { path: INSPECTION, method: 'GET', status: 500 });
  expect((await saveInspection(inspection, first)).isSaved).toBe(false);
  expect(first).not.toHaveBeenCalled();
  // The arranged failure is used up, so the groups can be read and `first` runs; its false ends
  // the save before any step is sent.
  expect((await saveInspection(inspection, first)).isSaved).toBe(false);
  expect(await sent('/v1/inspect')).toBe(0);
});
