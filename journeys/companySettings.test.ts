/*
 * Opens the forms of the company settings as a manager, changes them and checks both what the page
 * says and what the backend keeps. The journeys look at the awkward moments: two people saving the
 * same form, saving before the values have arrived, a refused save, and a changed setting that
 * other screens must pick up. They share small helpers that go from sign-in to the menu, from
 * there to a form, and then save it. The stored settings are read live from the backend's world.
 */
import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { placeOf } from '../backend/world/company/places';
import { press } from './inFront';
import { journey, type Journey, type Walker, until } from './journey';
import { pick } from './onMap';

const SAVED = 'Lưu cấu hình thành công';
/** The forms by their rows in the menu of company settings, and what they say once they are saved. */
const forms = [
  [vi.text_booking_sheet, vi.toast_setting_saved],
  [vi.text_driver_app, vi.toast_setting_saved],
  [vi.text_setting_notification, SAVED],
  [vi.text_setting_account, SAVED],
  [vi.text_setting_CGX, SAVED],
] as const;

const tab = ({ page }: Walker, name: string) => page.getByRole('tab', { name }).click();

/** Signs a manager in and opens the menu of company settings. */
async function openSettings(walker: Walker) {
  await walker.signIn('manager.demo');
  await walker.button(/^\d\d:\d\d$/).waitFor();
  await tab(walker, vi.screen_menu);
  await walker.tap(vi.action_system_setting);
  await walker.button(vi.text_setting_CGX).waitFor();
}

async function open(walker: Walker, form: string) {
  await press(walker, form);
  await walker.button(vi.button_save).waitFor();
}

/**
 * The same message may still be on the screen from an earlier save, so the tap is handed over and
 * the message has to appear anew because of it.
 */
const save = (walker: Walker, told: string) => walker.seeAnew(told, () => walker.tap(vi.button_save));
const turn = ({ page }: Walker, name: string) => page.getByRole('switch', { name }).click();
/**
 * Hands out the stored object itself and no copy. A journey that needs the state from before a
 * save has to clone it.
 */
const groups = ({ backend }: Journey) => {
  const found = backend.world.settings.get(101);
  assert.ok(found);
  return found;
};

journey('two managers change the booking sheet at the same time, and both changes stay', async (journey) => {
  const walkers = [journey.walker, await journey.another()];
  const before = groups(journey).BOOKING_SHEET;
  for (const walker of walkers) {
    // Both managers have the form open before either touches it, so each holds the other's switch
    // in its old position. The second save must not write that old value back over the first one's
    // change.
    await openSettings(walker);
    await open(walker, vi.text_booking_sheet);
  }
  const changes = [vi.text_hide_cancel_ticket, vi.text_option_config_1];
  for (const [index, walker] of walkers.entries()) await turn(walker, changes[index] ?? '');
  for (const walker of walkers) await save(walker, vi.toast_setting_saved);
  const { BOOKING_SHEET: after } = groups(journey);
  assert.deepEqual(
    [after?.is_hide_cancel_list, after?.allow_change_ticket_price_when_change_seat, after?.data_view_mode],
    [1, 0, before?.data_view_mode],
  );
});

journey('pressed before any answer is there, "save" turns no setting off', async (journey) => {
  const { walker, control: steer, backend } = journey;
  await openSettings(walker);
  const before = structuredClone(groups(journey));
  const inspection = structuredClone(backend.world.inspection);
  for (const [form, saved] of forms) {
    // The next 13 requests under this path are held back for two seconds. Opening a form waits for
    // nothing but its save button, so the tap comes while the values are still on their way.
    await steer('next', { path: '/opx/*', times: 13, delay: 2000 });
    await open(walker, form);
    await save(walker, saved);
    await walker.tap(vi.button_back);
  }
  for (const [name, group] of Object.entries(before)) {
    const after = groups(journey)[name];
    // Values are compared as text, so 1 and "1" count as equal. Only keys that existed before are
    // looked at, and a key that has vanished reads as "undefined" and is reported as changed.
    const changed = Object.keys(group).filter((key) => String(after?.[key]) !== String(group[key]));
    assert.deepEqual(changed, [], name);
  }
  assert.deepEqual(backend.world.inspection, inspection);
});

journey('sold by stage, the map has both stops without a new start, and then sells by route again', async (journey) => {
  const { walker, requests } = journey;
  // Changes the mode from wherever the main tabs are in reach and returns to the map by going back
  // twice, without reloading the page. The map has to take up the new mode by itself.
  const sellBy = async (mode: string) => {
    await tab(walker, vi.screen_menu);
    await walker.tap(vi.action_system_setting);
    await open(walker, vi.text_booking_sheet);
    await walker.tap(vi.text_using_stage_ui);
    await walker.page.getByRole('dialog').getByText(mode).click();
    await walker.page.getByRole('dialog').waitFor({ state: 'detached' });
    await walker.see(mode);
    await save(walker, vi.toast_setting_saved);
    await walker.tap(vi.button_back);
    await walker.page.getByRole('button', { name: vi.button_back }).last().click();
    await tab(walker, vi.screen_trip_diagram);
  };
  const holds = () => requests('/booking/offline');
  const hold = async (seat: string) => {
    // Earlier holds stay on record, so the wait is for the count to grow. Looking just for some
    // hold would let seat A13 pass on the request made for A12.
    const before = (await holds()).length;
    await pick(walker, seat);
    await walker.tap(vi.action_hold_seat);
    await until('the seat was held', async () => (await holds()).length > before);
    return (await holds()).at(-1)?.body as { from: string; to: string };
  };

  await walker.signIn('manager.demo');
  await walker.button(/^\d\d:\d\d$/).waitFor();
  await sellBy(vi.text_option_stage_2);
  await walker.see('Từ: BX Miền Đông');
  await walker.see('Đến: BX Đà Lạt');
  await walker.page.getByRole('radio', { name: vi.text_view_grid }).click();
  const { from, to } = await hold('A12');
  assert.deepEqual([placeOf(Number(from))?.alias, placeOf(Number(to))?.alias], ['BX Miền Đông', 'BX Đà Lạt']);
  // Only a seat that is held can be confirmed.
  await walker.see(vi.action_confirm_ticket);
  await walker.page.keyboard.press('Escape');

  await sellBy(vi.text_option_stage_1);
  // The stops must be gone from the map before the next seat is held, or the hold could still be
  // made in the old mode.
  await walker.text(/^Từ: /).waitFor({ state: 'detached' });
  await hold('A13');
});

journey('an inspection group is deleted and another made, each once, and a refusal keeps the form', async (journey) => {
  const { walker, requests, control: steer, backend } = journey;
  const { page } = walker;
  const written = async () =>
    (await requests('/v1/inspect'))
      .filter(({ method }) => method !== 'GET')
      .map(({ method, body }) => [method, (body as { route_ids?: string }).route_ids]);
  await openSettings(walker);
  await open(walker, vi.text_setting_account);
  await walker.button(`${vi.input_select_routes}: Sài Gòn - Đà Lạt`).waitFor();

  await turn(walker, vi.action_use_inspect);
  await turn(walker, vi.action_use_inspect);
  await walker.tap(vi.button_save);
  await walker.see('Vui lòng chọn ít nhất một tuyến đường');
  // Turning the switch off and on again sends nothing by itself, and the save is refused while no
  // route is chosen. The old group is thus still there at this point.
  assert.deepEqual(await written(), []);
  await walker.tap(new RegExp(vi.input_select_routes));
  await page.getByRole('dialog').getByText('Sài Gòn - Nha Trang').click();
  await page.keyboard.press('Escape');
  await walker.tap(new RegExp(vi.input_number_inspect));
  await page.getByRole('dialog').getByText('3', { exact: true }).click();
  await save(walker, SAVED);
  await save(walker, SAVED);
  const route = backend.world.inspection.find(({ companyId }) => companyId === 101)?.routeIds.join();
  // The first complete save deletes the old group and creates the new one. The second save finds
  // the new group in place and only updates it, so neither DELETE nor POST occurs twice. With a
  // single route 13, the text sent would be "[13]".
  assert.deepEqual(await written(), [
    ['DELETE', undefined],
    ['POST', `[${route}]`],
    ['PUT', `[${route}]`],
  ]);

  await steer('next', {
    path: '/opx/v1/inspect/*',
    method: 'PUT',
    status: 400,
    body: { error: { message: 'Từ chối' } },
  });
  // The message of the last good save has to leave first. Otherwise the count at the end could
  // find it and take it for a success of the refused save.
  await walker.text(SAVED).waitFor({ state: 'detached' });
  await walker.tap(vi.button_save);
  await walker.see('Từ chối');
  await page.getByRole('alertdialog').getByRole('button').click();
  await page.goBack();
  await walker.see(vi.message_alert_setting_saved);
  // Counting looks at the page at once and does not wait, so it comes after the message that going
  // back brings up.
  assert.equal(await walker.text(SAVED).count(), 0);
});

journey('drivers see the groups of passengers in the order to which they were dragged', async (journey) => {
  const { walker } = journey;
  const { page } = walker;
  await openSettings(walker);
  await open(walker, vi.text_driver_app);
  await walker.tap(vi.text_order_eir);
  const first = await page.getByRole('checkbox', { name: 'Tất cả' }).boundingBox();
  assert.ok(first);
  await page.mouse.move(first.x + 20, first.y + 20);
  await page.mouse.down();
  // The pointer rests for half a second before it moves. It then goes down 120 pixels in 12 steps
  // of 10, so the page sees a drag with points in between and not a single jump.
  await page.waitForTimeout(500);
  await page.mouse.move(first.x + 20, first.y + 140, { steps: 12 });
  await page.mouse.up();
  await page.getByRole('checkbox', { name: 'Đón', exact: true }).click();
  await walker.tap(vi.button_back);
  await walker.see('Trả, Tất cả');

  // What is missing in a folded part comes to light.
  const minutes = page.getByLabel(vi.text_driver_view_trip_between_time).first();
  await minutes.fill('');
  await walker.tap('Danh sách chuyến');
  await minutes.waitFor({ state: 'detached' });
  await walker.tap(vi.button_save);
  // Filling waits until the field is there and can be edited. The part was folded and the field
  // gone, so this step succeeds only if the refused save has unfolded it again.
  await minutes.fill('120');
  await walker.tap(vi.button_save);
  await walker.see(vi.toast_setting_saved);
  // The stored text is compared as a whole, so a part that is missing or out of place fails just
  // as a wrong tick does.
  assert.equal(groups(journey).DRIVER?.SELECTION_AND_ORDER_DISPLAY, '1|3~0|1~0|3~1|2~0|5');
});
