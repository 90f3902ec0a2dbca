import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import type { ScreenName } from '../app/core/navigation';
import { placeOf } from '../backend/world/company/places';
import { journey, type Journey, type Walker } from './journey';
import { pick } from './onMap';

const SAVED = 'Lưu cấu hình thành công';
const forms: [ScreenName, string][] = [
  ['BookingSheetSetting', vi.toast_setting_saved],
  ['DriverSetting', vi.toast_setting_saved],
  ['NotificationSetting', SAVED],
  ['AccountSetting', SAVED],
  ['CGXSetting', SAVED],
];

/** A notice that was tapped leads there, once the device is registered. */
async function open({ control: steer }: Journey, walker: Walker, refId: ScreenName, sees: string) {
  const data = { extras: JSON.stringify({ refId }) };
  const isOpen = () =>
    walker
      .text(sees)
      .waitFor({ timeout: 2000 })
      .then(
        () => true,
        () => false,
      );
  do await steer('push', { user: 'manager.demo', how: 'tap', data });
  while (!(await isOpen()));
}

const turn = ({ page }: Walker, name: string) => page.getByRole('switch', { name }).click();
const groups = ({ backend }: Journey) => {
  const found = backend.world.settings.get(101);
  assert.ok(found);
  return found;
};

journey('two managers change the booking sheet at the same time, and both changes stay', async (journey) => {
  const walkers = [journey.walker, await journey.another()];
  const before = groups(journey).BOOKING_SHEET;
  for (const walker of walkers) {
    await walker.signIn('manager.demo');
    await walker.button(/^\d\d:\d\d$/).waitFor();
  }
  const changes = [vi.text_hide_cancel_ticket, vi.text_option_config_1];
  for (const walker of walkers) await open(journey, walker, 'BookingSheetSetting', vi.text_hide_cancel_ticket);
  for (const [index, walker] of walkers.entries()) await turn(walker, changes[index] ?? '');
  for (const walker of walkers) {
    await walker.tap(vi.button_save);
    await walker.see(vi.toast_setting_saved);
  }
  const { BOOKING_SHEET: after } = groups(journey);
  assert.deepEqual(
    [after?.is_hide_cancel_list, after?.allow_change_ticket_price_when_change_seat, after?.data_view_mode],
    [1, 0, before?.data_view_mode],
  );
});

journey('pressed before any answer is there, "save" turns no setting off', async (journey) => {
  const { walker, control: steer, backend } = journey;
  await walker.signIn('manager.demo');
  await walker.button(/^\d\d:\d\d$/).waitFor();
  const before = structuredClone(groups(journey));
  const inspection = structuredClone(backend.world.inspection);
  for (const [screen, saved] of forms) {
    await steer('next', { path: '/opx/*', times: 13, delay: 2000 });
    await open(journey, walker, screen, vi.button_save);
    await walker.tap(vi.button_save);
    await walker.see(saved);
    await walker.tap(vi.button_back);
  }
  for (const [name, group] of Object.entries(before)) {
    const after = groups(journey)[name];
    const changed = Object.keys(group).filter((key) => String(after?.[key]) !== String(group[key]));
    assert.deepEqual(changed, [], name);
  }
  assert.deepEqual(backend.world.inspection, inspection);
});

journey('sold by stage, the map has both stops without a new start, and then sells by route again', async (journey) => {
  const { walker, requests } = journey;
  await walker.signIn('manager.demo');
  await walker.button(/^\d\d:\d\d$/).waitFor();
  const sellBy = async (mode: string) => {
    await open(journey, walker, 'BookingSheetSetting', vi.text_using_stage_ui);
    await walker.tap(vi.text_using_stage_ui);
    await walker.page.getByRole('dialog').getByText(mode).click();
    await walker.page.getByRole('dialog').waitFor({ state: 'detached' });
    await walker.see(mode);
    await walker.tap(vi.button_save);
    await walker.see(vi.toast_setting_saved);
    await walker.tap(vi.button_back);
  };
  const holds = () => requests('/booking/offline');
  const hold = async (seat: string) => {
    const before = (await holds()).length;
    await pick(walker, seat);
    await walker.tap(vi.action_hold_seat);
    while ((await holds()).length === before) await new Promise((resolve) => setTimeout(resolve, 100));
    return (await holds()).at(-1)?.body as { from: string; to: string };
  };

  await sellBy(vi.text_option_stage_2);
  await walker.see('Từ: BX Miền Đông');
  await walker.see('Đến: BX Đà Lạt');
  await walker.page.getByRole('radio', { name: vi.text_view_grid }).click();
  const { from, to } = await hold('A12');
  assert.deepEqual([placeOf(Number(from))?.alias, placeOf(Number(to))?.alias], ['BX Miền Đông', 'BX Đà Lạt']);

  await sellBy(vi.text_option_stage_1);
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
  await walker.signIn('manager.demo');
  await walker.button(/^\d\d:\d\d$/).waitFor();
  await open(journey, walker, 'AccountSetting', vi.action_use_inspect);
  await walker.button(`${vi.input_select_routes}: Sài Gòn - Đà Lạt`).waitFor();

  await turn(walker, vi.action_use_inspect);
  await turn(walker, vi.action_use_inspect);
  await walker.tap(vi.button_save);
  await walker.see('Vui lòng chọn ít nhất một tuyến đường');
  assert.deepEqual(await written(), []);
  await walker.tap(new RegExp(vi.input_select_routes));
  await page.getByRole('dialog').getByText('Sài Gòn - Nha Trang').click();
  await page.keyboard.press('Escape');
  await walker.tap(new RegExp(vi.input_number_inspect));
  await page.getByRole('dialog').getByText('3', { exact: true }).click();
  const save = async () => {
    await walker.tap(vi.button_save);
    await walker.see(SAVED);
    await walker.text(SAVED).waitFor({ state: 'detached' });
  };
  await save();
  await save();
  const route = backend.world.inspection.find(({ companyId }) => companyId === 101)?.routeIds.join();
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
  await walker.tap(vi.button_save);
  await walker.see('Từ chối');
  await page.getByRole('alertdialog').getByRole('button').click();
  await page.goBack();
  await walker.see(vi.message_alert_setting_saved);
  assert.equal(await walker.text(SAVED).count(), 0);
});
