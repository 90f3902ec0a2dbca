/*
 * Decides on devices that `CompanyStore` fetched before each test, against a backend whose records
 * the tests can change directly. Changing a record after that fetch plays a colleague who was
 * faster, since the store still shows the old state. Alerts and toasts go into the one list
 * `told`, so an expected list also rules out a second message of the other sort.
 */
import { control, openCompany, requests, signIn } from '../testing/company';
import { DialogAlertHolder, Toast } from '@/core/dialogs';
import { strings } from '@/core/texts';
import { CompanyStore } from '@/data/stores';
import type { Backend } from '../../../backend/server';
import { decideDevices } from '.';

let backend: Backend;
const told: (string | undefined)[] = [];

beforeAll(async () => {
  backend = await openCompany();
  DialogAlertHolder.setDialogAlert({ alert: (_title, message) => void told.push(message), hide: () => undefined });
  Toast.setShowFunc((text) => void told.push(text));
});
beforeEach(async () => {
  told.length = 0;
  await control('reset');
  await signIn('manager.demo');
  await CompanyStore.fetchCompany();
});
afterAll(() => backend.close());

/**
 * Here 0 waits, 1 is let in and 2 is kept out; the first four start as 0, 0, 1, 2.
 */
const states = () => backend.world.devices.slice(0, 4).map(({ status }) => status);
/**
 * The slash at the end leaves out reads of the whole list and counts requests for a single device.
 */
const decisions = async () => (await requests('/account/v1/devices/')).length;

test('all that wait are let in, but not the one that a colleague has just kept out', async () => {
  const shown = CompanyStore.devices;
  const [first] = backend.world.devices;
  if (first) first.status = 2;
  expect(await decideDevices(shown, true)).toBe(true);
  expect([states(), await decisions(), told]).toEqual([[2, 1, 1, 2], 1, [strings('toast_accept_request')]]);
});

test('a device that a colleague has just kept out is not let in by its old card', async () => {
  const [shown] = CompanyStore.devices;
  const [first] = backend.world.devices;
  if (!shown || !first) throw new Error('no device waits');
  first.status = 2;
  expect(await decideDevices([shown], true)).toBe(true);
  // The fresh read leaves no device open, so nothing is sent. With no reply to fail the result is
  // still true, and the alert takes the place of the toast.
  expect([first.status, await decisions(), told]).toEqual([2, 0, [strings('message_alert_decided_device')]]);
  // A device that is shown as kept out may be let in.
  expect(await decideDevices([{ ...shown, status: 2 }], true)).toBe(true);
  expect(first.status).toBe(1);
});

test('a double tap decides once', async () => {
  const shown = CompanyStore.devices.slice(0, 1);
  // Both calls join the same ids to the same name for `inTurn`. A second run after the first would
  // find nothing open and add an alert to `told`.
  await Promise.all([decideDevices(shown, true), decideDevices(shown, true)]);
  expect([await decisions(), told]).toEqual([1, [strings('toast_accept_request')]]);
});

test('a decision whose answer got lost counts', async () => {
  const [shown] = CompanyStore.devices;
  await control('next', { path: `/account/v1/devices/${shown?.id}`, lose: true });
  expect(await decideDevices(CompanyStore.devices.slice(0, 1), true)).toBe(true);
  expect(told).toEqual([strings('toast_accept_request')]);
});

test('one failure is told once, and the lists show what was decided', async () => {
  const [, second] = CompanyStore.devices;
  await control('next', { path: `/account/v1/devices/${CompanyStore.devices[0]?.id}`, status: 500, body: {} });
  expect(await decideDevices(CompanyStore.devices, false)).toBe(false);
  expect([states(), told]).toEqual([[0, 2, 1, 2], [strings('message_alert_request')]]);
  // `decideOpen` does not wait for its own reload, so the lists are fetched here before they are
  // looked at.
  await CompanyStore.fetchCompany();
  expect(CompanyStore.devices.map(({ id }) => id)).not.toContain(second?.id);
});

test('nothing is decided when nobody knows who still waits', async () => {
  await control('next', { path: '/account/v1/devices', status: 500, body: {} });
  expect([await decideDevices(CompanyStore.devices, true), told.length, await decisions()]).toEqual([false, 1, 0]);
});
