import { control, openCompany, requests, signIn } from '../testing/company';
import { DialogAlertHolder } from '@/core/dialogs';
import { strings } from '@/core/texts';
import { EmployeeStore } from '@/data/stores';
import { deleteBody, lockBody, newPersonBody, noStaffValues } from '@/domain/staff';
import type { Backend } from '../../../backend/server';
import { createHiring, writePerson } from '.';

let backend: Backend;
const told: (string | undefined)[] = [];

beforeAll(async () => {
  backend = await openCompany();
  DialogAlertHolder.setDialogAlert({ alert: (_title, message) => void told.push(message), hide: () => undefined });
});
beforeEach(async () => {
  told.length = 0;
  await control('reset');
  await signIn('manager.demo');
  await EmployeeStore.fetchEmployee();
});
afterAll(() => backend.close());

const writer = { companyId: '101', suffix: 'demo' };
const named = (fullName: string) => backend.world.people.filter(({ name }) => name === fullName).length;

test.each([false, true])('whoever is created is there once when the answer is lost; account: %s', async (isActive) => {
  const values = { ...noStaffValues, fullName: 'Lê Mới', phone: '0909123123', isActive, username: 'moi' };
  const sent = newPersonBody({ ...values, newPassword: 'Matkhau1' }, writer);
  const hire = createHiring();
  // Nobody can tell at first: the staff cannot be read either.
  await control('next', { path: '/account/v1/person', method: 'POST', lose: true });
  await control('next', { path: '/account/v1/person', method: 'GET', status: 500 });
  expect([await hire(sent), told.length, named('Lê Mới')]).toEqual(['failed', 1, 1]);
  expect([await hire(sent), told.length, named('Lê Mới')]).toEqual(['written', 1, 1]);
});

const lock = { body: (now: Parameters<typeof lockBody>[0]) => lockBody(now, '101', false), endsLogins: true };

test('a lost lock counts, and ends the logins of the account', async () => {
  await control('next', { path: '/account/v1/person/5012', method: 'PUT', lose: true });
  expect(await writePerson('5012', lock)).toBe('written');
  expect([told, (await requests('expire_login_session')).length]).toEqual([[], 1]);
});

test('nothing is sent about somebody whom a colleague has deleted', async () => {
  const deletion = { body: (now: Parameters<typeof lockBody>[0]) => deleteBody(now, '101'), isDeletion: true };
  expect(await writePerson('6001', deletion)).toBe('written');
  const before = (await requests('/account/v1/person/')).length;
  expect(await writePerson('6001', deletion)).toBe('gone');
  expect([told, (await requests('/account/v1/person/')).length]).toEqual([
    [strings('message_alert_gone_staff')],
    before,
  ]);
});

test('a refused write is told in the words of the service, and ends no login', async () => {
  await control('rights', { user: 'manager.demo', take: ['120005'] });
  expect(await writePerson('5012', lock)).toBe('failed');
  expect([told, await requests('expire_login_session')]).toEqual([['Bạn không có quyền thực hiện thao tác này'], []]);
});

test('all are read, however many they are', async () => {
  await control('reset', { people: 1200 });
  await signIn('manager.demo');
  await EmployeeStore.fetchEmployee();
  expect(EmployeeStore.employee.length).toBeGreaterThan(1200);
});
