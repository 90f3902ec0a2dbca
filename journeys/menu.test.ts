import assert from 'node:assert/strict';
import type { Asked } from '../app/platform/asked';
import { vi } from '../app/core/texts/vi';
import { last } from './inFront';
import { journey, type Journey, type Walker, until } from './journey';

/** A departure of the day is chosen. */
const seesMap = (walker: Walker) => walker.button(/^\d\d:\d\d$/).waitFor();

const openTab = ({ page }: Walker, name: string) => page.getByRole('tab', { name, exact: true }).click();

/** The number beside the bell, once it is another one. */
async function badge({ page }: Walker, wanted: number) {
  const mark = page.getByRole('tab', { name: vi.screen_notification, exact: true }).getByTestId('tab-mark').first();
  if (wanted === 0) await mark.waitFor({ state: 'detached' });
  else await mark.getByText(String(wanted), { exact: true }).waitFor();
}

const unseen = ({ backend }: Journey, personId: number, companyId = 101) =>
  backend.world.notices.filter((one) => one.personId === personId && one.companyId === companyId && !one.isSeen).length;

const MANAGER = 5011;

/** How many notices of each list nobody has read, as its tab says. */
async function unread({ page }: Walker) {
  const texts = await page.getByRole('tab', { name: /\(\d+\)$/ }).allInnerTexts();
  return texts.map((text) => Number(/\((\d+)\)$/.exec(text)?.[1]));
}

journey('money that arrives raises the badge; its notice is seen, read and followed', async (journey) => {
  const { walker, control, backend } = journey;
  await walker.signIn('manager.demo');
  await seesMap(walker);
  const before = unseen(journey, MANAGER);
  await badge(walker, before);

  const { today } = backend.world.cases;
  const ticket = backend.world.tickets.find(
    ({ tripDate, tripId, status, customerInfo }) =>
      tripId === today?.routeId && tripDate.startsWith(`${today.date} ${today.time}`) && status === 1 && customerInfo,
  );
  assert.ok(ticket);
  await control('transfer', { ticket: ticket.id });
  await badge(walker, before + 1);

  await openTab(walker, vi.screen_notification);
  await badge(walker, 0);
  const [all = 0, news = 0, transfers = 0] = await unread(walker);
  assert.ok(transfers > 0 && all > transfers);
  const odd = walker.page.getByText('<img src=x onerror=alert(1)>');
  await walker.page.getByTestId('notice-row').first().hover();
  await until('the odd notice came into view', async () => {
    if (await odd.isVisible()) return true;
    await walker.page.mouse.wheel(0, 400);
    await walker.page.waitForTimeout(50);
    return false;
  });

  await walker.page.getByRole('tab', { name: new RegExp(vi.text_title_transfer) }).click();
  await last(walker, vi.text_select_action).click();
  await walker.tap(vi.action_read_all_notification);
  await walker.see(`${vi.text_title_transfer} (0)`);
  assert.deepEqual(await unread(walker), [all - transfers, news, 0]);

  await walker.page.getByTestId('notice-row').first().click();
  await walker.see(vi.action_cancel_ticket);
});

journey('a wrong present password is refused; the new one signs in, the old one no more', async ({ walker }) => {
  const { page } = walker;
  await walker.signIn('manager.demo');
  await seesMap(walker);
  await openTab(walker, vi.screen_menu);
  await walker.tap(vi.action_change_password);
  const type = (field: string, text: string) => page.getByLabel(field, { exact: true }).fill(text);
  await type(vi.input_current_password, 'demo12345');
  await type(vi.input_new_password, 'Khue2027');
  await type(vi.input_confirm_new_password, 'Khue2027');
  await last(walker, vi.button_change_password).click();
  await walker.see(vi.error_check_password);

  await type(vi.input_current_password, 'demo1234');
  await last(walker, vi.button_change_password).click();
  await page.getByTestId('username').waitFor();
  await walker.signIn('manager.demo');
  await page.getByRole('alertdialog').getByRole('button').click();
  await walker.signIn('manager.demo', 'Khue2027');
  await seesMap(walker);
});

journey("the maker's staff go over to another company; header, badge and notices follow", async (journey) => {
  const { walker, backend } = journey;
  await walker.signIn('admin.kwb');
  await seesMap(walker);
  const staff = backend.world.people.find(({ account }) => account?.username === 'admin.kwb');
  assert.ok(staff);
  await badge(walker, unseen(journey, staff.id, 202));
  const [own, other] = [202, 101].map(
    (company) => backend.world.companies.find(({ id }) => id === company)?.name ?? '',
  );
  await openTab(walker, vi.screen_notification);
  await badge(walker, 0);
  const ofOwn = await walker.page.getByTestId('notice-row').first().innerText();

  await openTab(walker, vi.screen_menu);
  // Its middle is the office, which explains itself.
  await walker.button(own ?? '').click({ position: { x: 40, y: 40 } });
  await walker.page.getByRole('button', { name: other }).last().click();
  await walker.page.getByRole('button', { name: other }).waitFor();
  await badge(walker, unseen(journey, staff.id, 101));
  await openTab(walker, vi.screen_notification);
  await badge(walker, 0);
  assert.notEqual(await walker.page.getByTestId('notice-row').first().innerText(), ofOwn);
});

journey('the web admin knows who comes from the menu, and no address tells it to others', async ({ walker }) => {
  const { page } = walker;
  const admin = page.frameLocator('iframe');
  const copied = async () => {
    await walker.tap(vi.action_page_menu);
    await walker.tap(vi.action_copy);
    return page.evaluate(
      () =>
        (window as unknown as { __asked?: Asked[] }).__asked?.findLast(({ facility }) => facility === 'clipboard')
          ?.value,
    );
  };
  await walker.signIn('manager.demo');
  await seesMap(walker);
  await openTab(walker, vi.screen_menu);
  await last(walker, vi.action_report).click();
  await admin.getByRole('heading', { name: 'Báo cáo bán vé' }).waitFor();
  await admin.getByText('Nguyễn Thị Minh Khuê').waitFor();
  assert.match((await copied()) ?? '', /\/pages\/admin\/reports$/);
  await walker.tap(vi.button_close);

  await page.route(/\/pages\/admin\?hash=/, (route) =>
    route.fulfill({ contentType: 'text/html', body: '<h1>Bận</h1>' }),
  );
  await last(walker, vi.action_manage).click();
  await admin.getByRole('heading', { name: 'Bận' }).waitFor();
  assert.match((await copied()) ?? '', /\/pages\/admin$/);
});

journey('the dark comes with the next start; without a network the crew stays to be chosen', async (journey) => {
  const { walker, control, push, backend } = journey;
  const { page } = walker;
  const driver = backend.world.people.find(({ companyId, type }) => companyId === 101 && type === 2);
  assert.ok(driver);
  await walker.signIn('manager.demo');
  await seesMap(walker);
  await openTab(walker, vi.screen_menu);
  await last(walker, vi.action_setting).click();
  await page.getByRole('switch', { name: vi.text_dark_mode }).click();
  await Promise.all([page.waitForEvent('load'), walker.tap(vi.button_ok.toUpperCase())]);
  await seesMap(walker);
  await openTab(walker, vi.screen_menu);
  await last(walker, vi.action_setting).click();
  assert.ok(await page.getByRole('switch', { name: vi.text_dark_mode }).isChecked());

  await control('cut', { on: true });
  await last(walker, vi.text_sync_data).click();
  // A push can open any screen, also this one.
  await push({ how: 'tap', data: { extras: { refId: 'DriverPicker', defaultParam: '{}' } } });
  await page.getByPlaceholder(vi.input_search_driver).fill(driver.name);
  await walker.see(driver.name);
  await control('cut', { on: false });
  await walker.see(vi.toast_synced);
});
