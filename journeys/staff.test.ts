/*
 * Follows staff from being hired to being locked out, and checks each change where it takes
 * effect: at another person's sign-in, in the list of drivers or in the backend's records. The
 * helpers at the top fill in the forms and open the screens, either from the menu or by a pushed
 * notice. Screens pile up on one another, so the helpers act on the last match, which is the top
 * one. Most journeys wait for the seat map after a sign-in before they go on, and use a second
 * device for the person concerned.
 */
import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { openUnit } from './inUnit';
import { field } from './inFront';
import { journey, type Journey, type Walker } from './journey';

/** Opens a screen as a tapped notice does. */
const follow = ({ push }: Journey, refId: string, user = 'manager.demo') =>
  push({ user, how: 'tap', data: { extras: JSON.stringify({ refId }) } });

/**
 * A button that holds nothing but a time stands on the seat map. Seeing it means that the sign-in
 * is over and the home screen is ready.
 */
const seesMap = (walker: Walker) => walker.button(/^\d\d:\d\d$/).waitFor();
/** From the home tabs, as the menu offers it. */
async function openStaff({ page }: Walker) {
  await page.getByRole('tab', { name: vi.screen_menu }).click();
  await page.getByRole('button', { name: vi.action_manage_employee }).click();
}

/** The screen that lies on top comes last. */
const press = ({ page }: Walker, name: string | RegExp, exact = true) =>
  page.getByRole('button', { name, exact }).last().click();
/**
 * Takes the last match for the same reason as press: a screen underneath may have a tab of the
 * same name.
 */
const tab = ({ page }: Walker, name: string) => page.getByRole('tab', { name }).last().click();
const close = ({ page }: Walker) => page.keyboard.press('Escape');

/** Picks an entry of the list behind a field. */
async function choose(walker: Walker, title: string, entry: string) {
  // The button's name goes on with the present choice after the title, as in "title: choice", so
  // just its beginning is compared.
  await press(walker, new RegExp(`^${title}`));
  await walker.page.getByRole('dialog').getByText(entry, { exact: true }).last().click();
}

/**
 * A list that allows several choices stays open after a pick. It has to be closed, and gone,
 * before the form below can be used.
 */
async function chooseSeveral(walker: Walker, title: string, entry: string) {
  await choose(walker, title, entry);
  await close(walker);
  await walker.page.getByRole('dialog').waitFor({ state: 'detached' });
}

const card = ({ page }: Walker, name: string) => page.getByTestId(/^person-/).filter({ hasText: name });

/** Only the first rows of the list are drawn. */
async function seesPerson(walker: Walker, username: string) {
  // Searching brings the person among the drawn rows, wherever they stand in the full list.
  await field(walker, vi.input_search_employee).fill(username);
  await card(walker, username).waitFor();
}

/** Opens the sheet of what can be done with the one whom a keyword finds. */
async function showActions(walker: Walker, keyword: string) {
  await field(walker, vi.input_search_employee).fill(keyword);
  // Until the search has taken effect several cards are still there, and the click could not tell
  // which one is meant. The keyword must therefore fit exactly one person, or this wait runs out.
  await walker.page.waitForFunction(() => document.querySelectorAll('[data-testid^="person-"]').length === 1);
  await walker.page
    .getByTestId(/^person-/)
    .getByRole('button', { name: new RegExp(vi.text_action) })
    .click();
}

async function fillPerson(walker: Walker, name: string, position: string) {
  await field(walker, vi.input_full_name_1).fill(name);
  await choose(walker, vi.input_position, position);
  await choose(walker, vi.input_agent_1, 'VP Đà Lạt');
  // Leads on to the account form, so fillAccount has to follow.
  await press(walker, vi.button_next);
}

/**
 * Shared by the forms and the later sign-ins; the journey about a reset password also searches for
 * this text in storage and tracking.
 */
const PASSWORD = 'Matkhau2026';

async function fillAccount(walker: Walker, username: string, role: string) {
  // The switch is named after its present state. Pressing it while it is off turns the account on,
  // which the fields below need.
  await walker.page.getByRole('switch', { name: vi.text_shut_down }).click();
  await field(walker, vi.input_account).fill(username);
  await field(walker, vi.input_password).fill(PASSWORD);
  await field(walker, vi.input_confirm_new_password2).fill(PASSWORD);
  await chooseSeveral(walker, vi.input_role, role);
  await press(walker, vi.button_next);
}

/**
 * The alert has to be closed as well as read, because it lies over the form that the next attempt
 * types into.
 */
const isTold = async (walker: Walker, text: string) => {
  await walker.see(text);
  await walker.tap(vi.button_ok.toUpperCase());
};

journey('a new phone waits until the manager lets it in, and is kept out again', async (all) => {
  const { walker, another, control } = all;
  await walker.signIn('manager.demo');
  await seesMap(walker);
  // Set after the manager is in, so the check concerns the new phone and not the manager's own
  // sign-in.
  await control('device-check', { company: 101 });
  await openStaff(walker);
  await press(walker, vi.screen_employee_add);
  await fillPerson(walker, 'Lê Thị Mới', 'Nhân viên');
  await fillAccount(walker, 'moi', 'Nhân viên phòng vé');
  await press(walker, vi.button_done);
  // The form was given "moi" alone; the list and the later sign-ins use the name with the
  // company's ending.
  await seesPerson(walker, 'moi.demo');

  const other = await another();
  // The refused attempt is what creates the request that the manager is told of next.
  await other.signIn('moi.demo', PASSWORD);
  await isTold(other, vi.message_alert_login_not_approve);

  await walker.page.getByTestId('notice').click();
  // A locator is looked up afresh at each use, so this one still works after the detail screen has
  // been opened and left.
  const request = walker.page.getByTestId(/^device-/).filter({ hasText: 'moi.demo' });
  // A list that does not come when the manager is back from a request has not moved: it still takes a decision.
  await request.getByText('moi.demo').click();
  await walker.see(vi.screen_request_login_detail);
  // Ordered once the detail is shown and before going back, so the failure hits the list as it
  // loads again.
  await control('next', { path: '/account/v1/devices', status: 500 });
  await walker.page.goBack();
  await request.getByRole('button', { name: vi.button_accept_request }).click();
  await walker.see(vi.toast_accept_request);
  // An accepted request leaves this list; it is found again below among all requests.
  await request.waitFor({ state: 'detached' });
  await other.signIn('moi.demo', PASSWORD);
  await other.seeTabs(
    vi.screen_trip_diagram,
    vi.screen_online,
    vi.screen_report,
    vi.screen_notification,
    vi.screen_menu,
  );

  await tab(walker, vi.action_all_request);
  await press(walker, 'moi.demo');
  // This locator stops matching as soon as the entry is blocked, so the result is looked for on
  // the whole page.
  const allowed = walker.page.getByTestId(/^device-/).filter({ hasText: 'Đã duyệt' });
  await allowed.getByRole('button', { name: vi.button_deny_request }).click();
  await walker.see('Đã chặn');
  // The denial is tested at the next sign-in, so the open session is ended first and the reload
  // brings the phone back to the form.
  await control('end-sessions', { user: 'moi.demo' });
  await other.reload();
  await other.tap(vi.button_ok.toUpperCase());
  await other.signIn('moi.demo', PASSWORD);
  await isTold(other, vi.message_alert_login_not_approve);
});

/** Looks for somebody among the drivers of the trip that is open. */
async function looksForDriver(walker: Walker, name: string, isThere: boolean) {
  await press(walker, `${vi.action_edit}: ${vi.input_driver}`);
  const list = walker.page.getByRole('dialog');
  await list.getByRole('textbox').fill(name);
  // Waiting for the text of an empty list proves the absence; merely not finding the name could
  // mean that the search is still running.
  await list.getByText(isThere ? name : vi.text_empty_information, { exact: true }).waitFor();
  await close(walker);
  // The list must be gone before somebody presses a button beneath it or opens the next dialog.
  await list.waitFor({ state: 'detached' });
}

async function openCrew(all: Journey, walker: Walker, user: string) {
  await openUnit(all, walker, user);
  await tab(walker, vi.screen_tab_trip_part);
}

journey('a new driver can drive at once, and no longer once marked as having left', async (all) => {
  const { walker, another, backend } = all;
  const name = 'Trần Văn Lái';
  await walker.signIn('manager.demo');
  await seesMap(walker);
  await openStaff(walker);
  await press(walker, vi.screen_employee_add);
  // The position is what puts the person among the drivers; the role in the account decides about
  // rights and not about driving.
  await fillPerson(walker, name, 'Tài xế');
  await fillAccount(walker, 'lai', 'Điều hành');
  await press(walker, vi.button_done);
  await seesPerson(walker, 'lai.demo');

  await openCrew(all, walker, 'manager.demo');
  // Nothing is reloaded between saving the person and this search, so the list of drivers has to
  // have taken in the new one.
  await looksForDriver(walker, name, true);
  const other = await another();
  await other.signIn('dispatcher.demo');
  await seesMap(other);
  await openCrew(all, other, 'dispatcher.demo');
  await looksForDriver(other, name, true);

  // The trip is still open, so the staff screen comes on top of it by a notice instead of through
  // the menu.
  await follow(all, 'ManageEmployee');
  await showActions(walker, 'lai.demo');
  await press(walker, vi.text_edit);
  await walker.page.getByRole('switch', { name: vi.text_is_working }).click();
  await tab(walker, vi.text_account_and_permission);
  await press(walker, vi.button_save);
  await press(walker, vi.button_confirm);
  // The edit button is back once saving is over; the backend is not read before that.
  await walker.button(vi.button_edit).waitFor();
  const person = backend.world.people.find((one) => one.name === name);
  // Turning off the one switch has to change two things: the person no longer works, and their
  // account gets status 3.
  assert.deepEqual([person?.isWorking, person?.account?.status], [false, 3]);
  await openCrew(all, walker, 'manager.demo');
  await looksForDriver(walker, name, false);

  const third = await another();
  await third.signIn('lai.demo', PASSWORD);
  // The closed account is refused with the same words as a wrong password.
  await third.see(vi.message_alert_login_fail);
});

journey('a locked account is out at once, and back when it is unlocked', async (all) => {
  const { walker, another } = all;
  // The dispatcher is signed in before the lock, so there is a running session to end.
  const other = await another();
  await other.signIn('dispatcher.demo');
  await seesMap(other);
  await walker.signIn('manager.demo');
  await seesMap(walker);
  await openStaff(walker);
  await showActions(walker, 'dispatcher.demo');
  await press(walker, vi.text_block_account);
  // The lock alone is not what this journey relies on to end the session: it also ticks the box
  // that ends running sessions, and the reload below shows the effect.
  await walker.page.getByRole('checkbox', { name: vi.text_expire_login_session }).click();
  await press(walker, vi.action_lock_employee);
  await walker.see(vi.toast_lock_employee);

  await other.reload();
  await other.tap(vi.button_ok.toUpperCase());
  await other.signIn('dispatcher.demo');
  await isTold(other, vi.message_alert_login_fail);
  // The staff screen is still open on the manager's page, so a new search is enough to reach the
  // person.
  await showActions(walker, 'dispatcher.demo');
  await press(walker, vi.text_unblock_account);
  await press(walker, vi.action_unlock_employee);
  await walker.see(vi.toast_unlock_employee);
  await other.signIn('dispatcher.demo');
  await seesMap(other);
});

const edit = async (all: Journey, walker: Walker, user: string, username: string) => {
  await follow(all, 'ManageEmployee', user);
  await showActions(walker, username);
  await press(walker, vi.text_edit);
};

journey('two managers change one person, and both changes hold', async (all) => {
  const { walker, another, control, backend } = all;
  // Granted before the sign-in below, so the dispatcher comes in with the right to change staff.
  await control('rights', { user: 'dispatcher.demo', set: ['all'] });
  const other = await another();
  // Both forms are open before either is saved. Each then holds the person as they were at the
  // start, which is what makes the two changes collide.
  for (const [who, user] of [
    [walker, 'manager.demo'],
    [other, 'dispatcher.demo'],
  ] as const) {
    await who.signIn(user);
    await seesMap(who);
    await edit(all, who, user, 'agent.demo');
  }
  await tab(other, vi.text_account_and_permission);
  await other.page.getByRole('switch', { name: vi.text_active }).click();
  await press(other, vi.button_save);
  await other.button(vi.button_edit).waitFor();
  // This form was loaded before the other one was saved and still shows the account as active.
  // Sending all of it back would undo the colleague's change.
  await press(walker, vi.action_detail_information);
  await field(walker, vi.input_address).fill('12 Nơ Trang Long');
  await press(walker, vi.button_save);
  await walker.button(vi.button_edit).waitFor();
  const agent = backend.world.people.find(({ account }) => account?.username === 'agent.demo');
  // The address comes from the manager and the status from the dispatcher; losing either would
  // show here.
  assert.deepEqual([agent?.address, agent?.account?.status], ['12 Nơ Trang Long', 3]);

  // Of somebody deleted meanwhile nothing can be kept: the form says so, and closes without a question.
  if (agent) agent.status = 3;
  await press(walker, vi.button_edit);
  await field(walker, vi.input_address).fill('13 Nơ Trang Long');
  await press(walker, vi.button_save);
  await walker.see(vi.message_alert_gone_staff);
  await walker.tap(vi.button_close.toUpperCase());
  // One step back has to lead to the list although the address was changed and not saved.
  await walker.page.goBack();
  await field(walker, vi.input_search_employee).waitFor();
});

journey('an account left empty is not sent, and no ward stays in another city', async (all) => {
  const { walker, control, requests, backend } = all;
  await walker.signIn('manager.demo');
  await seesMap(walker);
  const [driver] = backend.world.people.filter(({ licence }) => licence.startsWith('E'));
  assert.ok(driver);
  // A name that nobody else bears, so the search in showActions ends with one card. It is set
  // before the staff screen is opened.
  driver.name = 'Hồ Văn Sơn Ca';
  await openStaff(walker);
  await showActions(walker, driver.name);
  await press(walker, vi.text_edit);
  await tab(walker, vi.text_account_and_permission);
  await walker.page.getByRole('switch', { name: vi.text_shut_down }).click();
  // Saving from the other tab shows that the errors of a hidden tab are found too, and not just
  // those in view.
  await tab(walker, vi.text_personal_information);
  await press(walker, vi.button_save);
  await walker.see(vi.error_empty_username);
  await walker.see(vi.error_empty_role);
  // The errors are on the page by now, and no request to save a person may have gone out.
  assert.equal((await requests('/account/v1/person/')).length, 0);

  // The switch is in reach without opening its tab, so the refused save must have led there.
  // Turning the account off again makes its empty fields acceptable.
  await walker.page.getByRole('switch', { name: vi.text_active }).click();
  await tab(walker, vi.text_personal_information);
  await press(walker, vi.action_detail_information);
  // The driver has a ward to begin with; otherwise the empty one at the end would prove nothing.
  await walker.button(`${vi.input_wards}: Phường 3`).waitFor();
  // The districts of the first choice come after those of the second.
  await control('next', { path: '/opx/v1/area/district', delay: 3000 });
  await choose(walker, vi.input_province_or_city, 'Bình Thuận');
  await choose(walker, vi.input_province_or_city, 'Khánh Hòa');
  // This district belongs to the second city. It can be picked only if the late answer for the
  // first has not replaced the list.
  await choose(walker, vi.input_district, 'TP. Cam Ranh');
  await press(walker, vi.button_save);
  await walker.button(vi.button_edit).waitFor();
  // The new city and district are saved, while the ward of the old city is emptied instead of
  // being carried along.
  assert.deepEqual([driver.cityId, driver.districtId, driver.wardId], ['56', '5601', '']);
});

journey('a password set for somebody else is the only one that counts, and stands nowhere', async (all) => {
  const { walker, another, requests } = all;
  await walker.signIn('manager.demo');
  await seesMap(walker);
  await openStaff(walker);
  await showActions(walker, 'seller.demo');
  await press(walker, vi.text_reset_password);
  await field(walker, vi.input_new_password).fill(PASSWORD);
  await field(walker, vi.input_confirm_new_password1).fill(PASSWORD);
  await press(walker, vi.button_set_again_password);
  await walker.see(vi.toast_set_again_password);

  // Gathers the places where a page can leave a text behind: both storages, the history entry and
  // the address.
  const stored = await walker.page.evaluate(() =>
    JSON.stringify([{ ...localStorage }, { ...sessionStorage }, history.state, location.href]),
  );
  // What the app reports about its use is searched as well, in the query and in the body.
  const told = JSON.stringify((await requests('/tracking')).map(({ query, body }) => [query, body]));
  assert.deepEqual(
    [stored, told].map((text) => text.includes(PASSWORD)),
    [false, false],
  );

  const other = await another();
  // Signs in without the new password first: the former one must be refused before the new one is
  // tried.
  await other.signIn('seller.demo');
  await isTold(other, vi.message_alert_login_fail);
  await other.signIn('seller.demo', PASSWORD);
  await other.page.getByRole('dialog').getByRole('button').nth(1).click();
  await seesMap(other);
});
