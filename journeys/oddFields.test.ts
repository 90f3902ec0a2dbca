import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { journey, until, type Walker } from './journey';
import { openCampaign } from './onCampaign';
import { control, pick } from './onMap';

const openTab = ({ page }: Walker, name: string) => page.getByRole('tab', { name, exact: true }).click();

const seeAll = async ({ page }: Walker, ...texts: (string | RegExp)[]) => {
  for (const text of texts) await page.getByText(text).filter({ visible: true }).first().waitFor();
};

journey('with a null in every list that the services send, all else shows and seats are sold', async (journey) => {
  const { walker } = journey;
  await journey.control('next', { path: '/*', times: 10_000, nullInList: true });
  await walker.signIn('manager.demo');
  await seeAll(walker, 'Tầng 1 (11)', 'Tầng 2 (8)');

  // From the second start on it counts, too, what the device holds.
  await until('everything was read', async () => (await journey.requests('/opx/v1/cancellation_reason')).length >= 3);
  await walker.reload();
  await seeAll(walker, 'Tầng 1 (11)', 'Tầng 2 (8)');

  await openTab(walker, vi.screen_operator);
  await seeAll(walker, '934', 'Sài Gòn - Đà Lạt', '13 chuyến');
  await openTab(walker, vi.screen_overall);
  await seeAll(walker, 'Tất cả (7)', 'Chờ NX duyệt (2)');
  await openCampaign(journey, 901);
  await seeAll(walker, 'Chưa đăng ký (2)', 'Đã đăng ký (3)', 'Chờ NX duyệt (3)', 'Giảm 12%');
  await walker.page.goBack();

  await openTab(walker, vi.screen_trip_diagram);
  await walker.page.getByRole('radio', { name: vi.text_view_grid }).click();
  await pick(walker, 'A12', 'A14');
  await control(walker, vi.action_hold_seat).click();
  await seeAll(walker, 'Tầng 1 (9)');
  assert.equal((await journey.requests('/booking/offline')).length, 1);
});
