/*
 * Walks through the ways into the app and out of it. A table of accounts produces one journey per
 * account that compares its tabs; the others cover refused sign-ins, the approval of a new device,
 * reloads, sign-out, and sessions that end or cannot be checked. Journeys steer the backend
 * through its controls, and the approval goes through its API with a manager's token.
 */
import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { client, tokenOf } from '../backend/testing/client';
import { journey, type Walker } from './journey';

const seatMap = vi.screen_trip_diagram;
const always = [vi.screen_notification, vi.screen_menu];
const everything = [seatMap, vi.screen_online, vi.screen_operator, vi.screen_overall, ...always];

const tabsOf: Record<string, string[]> = {
  'manager.demo': everything,
  'seller.demo': [seatMap, vi.screen_online, vi.screen_report, ...always],
  'agent.demo': [seatMap, ...always],
  'dispatcher.demo': [seatMap, vi.screen_operator, ...always],
  'admin.kwb': everything,
};

/** The dialog's buttons are written in capitals. */
const capitals = (key: keyof typeof vi) => vi[key].toUpperCase();

// An account added to the table gets a journey of its own, with its own name in the report.
for (const [username, tabs] of Object.entries(tabsOf)) {
  journey(`${username} signs in and sees the tabs of their rights`, async ({ walker }) => {
    await walker.signIn(username);
    // This account is met by a dialog after signing in; its second button has to be pressed before
    // the tabs can be compared.
    if (username === 'seller.demo') await walker.page.getByRole('dialog').getByRole('button').nth(1).click();
    await walker.seeTabs(...tabs);
  });
}

journey('empty inputs ask for nothing from the service', async ({ walker, requests }) => {
  // A single space has to count as empty, in the name as well as in the password.
  await walker.signIn(' ', ' ');
  await walker.see(vi.error_empty_username);
  await walker.see(vi.error_empty_password);
  // Both errors are on the page by now, so a request for a token would already show in the log.
  assert.deepEqual(await requests('/oauth/token'), []);
});

journey('a wrong password, an account without access and an unknown device are told apart', async (journey) => {
  const { walker, control } = journey;
  /** The refusal leads back to the name: only then somebody types on. */
  const goBack = async (button: 'button_ok' | 'button_know') => {
    await walker.tap(capitals(button));
    // Text typed before the focus is back could get lost or land in the wrong place, so the next
    // attempt waits for it.
    await walker.page.locator('[data-testid=username]:focus').waitFor();
  };
  await walker.signIn('manager.demo', 'wrong');
  await walker.see(vi.message_alert_login_fail);
  await goBack('button_ok');

  await walker.signIn('refused.demo');
  await walker.see(vi.title_alert_login_reject);
  await goBack('button_know');

  // Switched on for the third attempt alone, so the two refusals before it cannot come from the
  // device check.
  await control('device-check', { company: 101, on: true });
  await walker.signIn('manager.demo');
  await walker.see(vi.message_alert_login_not_approve);
});

async function signOut(walker: Walker) {
  await walker.page.getByRole('tab', { name: vi.screen_menu }).click();
  await walker.tap(vi.action_logout);
  await walker.see(vi.message_alert_logout);
  await walker.tap(capitals('button_ok'));
  await walker.page.getByTestId('username').waitFor();
}

journey('a new browser is let in once a manager has accepted it, also after signing out', async (journey) => {
  const { walker, control, backend } = journey;
  const call = client(backend.url);
  // Taken before the device check is switched on, so the check has no say in the manager's token.
  const manager = await tokenOf(call, 'manager.demo');
  await control('device-check', { company: 101, on: true });
  await walker.signIn('agent.demo');
  await walker.see(vi.message_alert_login_not_approve);
  await walker.tap(capitals('button_ok'));

  const filter = { where: { company_id: 101, username: 'agent.demo' } };
  // The refused sign-in above has left a device entry for this user; its id is needed to accept
  // it.
  const id = (await call('GET', '/account/v1/devices', { filter }, manager)).at('data.items.0.id');
  await call('PUT', `/account/v1/devices/${String(id)}?company_id=101`, { id, status: 1, login_status: 0 }, manager);
  // The second round shows that signing out does not take the acceptance back: the same browser
  // gets in without asking again.
  for (const _time of ['first', 'second']) {
    await walker.signIn('agent.demo');
    await walker.seeTabs(seatMap, ...always);
    await signOut(walker);
  }
});

journey('a signed-in user stays signed in until signing out', async ({ walker }) => {
  await walker.signIn('manager.demo');
  await walker.seeTabs(...everything);
  await walker.reload();
  await walker.seeTabs(...everything);

  await walker.page.getByRole('tab', { name: vi.screen_menu }).click();
  await walker.see('Nguyễn Thị Minh Khuê');
  await signOut(walker);
  // The name stays filled in after signing out, which is why its key is among those kept below.
  assert.equal(await walker.page.getByTestId('username').inputValue(), 'manager.demo');

  // The keys of both storages are joined and sorted, so a key that lies in both appears twice, as
  // the user name does. The expected list has to be in alphabetical order too.
  const kept = await walker.page.evaluate(() => [...Object.keys(localStorage), ...Object.keys(sessionStorage)].sort());
  const triggers = ['biometric', 'printer_ble', 'printer_lan'].map((name) => `app/@${name}_trigger`);
  assert.deepEqual(kept, [...triggers, 'app/@user_username', 'app/@user_username', 'device-id']);
});

journey('a session that the service ended says so once and leads to the sign-in', async ({ walker, control }) => {
  await walker.signIn('manager.demo');
  await walker.seeTabs(...everything);
  await control('end-sessions', { user: 'manager.demo' });
  await walker.page.evaluate(() => sessionStorage.setItem('app/@user_expired', '1'));
  await walker.reload();
  await walker.see(vi.message_alert_auth);
  await walker.tap(capitals('button_ok'));
  await walker.page.getByTestId('username').waitFor();
  // The alert may not come up a second time over the sign-in form.
  assert.equal(await walker.page.getByRole('alertdialog').count(), 0);
});

journey('without the services a signed-in user still gets the tabs', async ({ walker, control }) => {
  await walker.signIn('manager.demo');
  await walker.seeTabs(...everything);
  // Unlike an ended session, a service that gives no answer must not throw the user out, even
  // though the stored expiry has been changed.
  await control('cut', { on: true });
  await walker.page.evaluate(() => sessionStorage.setItem('app/@user_expired', '1'));
  await walker.reload();
  await walker.seeTabs(...everything);
});
