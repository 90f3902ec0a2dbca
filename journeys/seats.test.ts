/*
 * Compares the figures on a manager's screens with tickets changed behind the page's back. One
 * journey reads the sold counts, sells and cancels through the backend, reloads and expects the
 * counts to follow. The other lets two pages ask for a missing dashboard at once and expects a
 * single stored one.
 */
import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { journey, type Walker } from './journey';
import { control } from './onMap';

const ROUTE = 'Sài Gòn - Đà Lạt';

const open = ({ page }: Walker, tab: string) => page.getByRole('tab', { name: tab, exact: true }).click();

/** Sold seats: of the day, of the route, and of one of its trips. */
async function seesSold(walker: Walker, time: string) {
  await control(walker, 'Xem chi tiết').click();
  await walker.see('Khởi hành sau');
  // The patterns below reach across labels and numbers that the page sets on separate lines, so
  // every run of white space becomes one space first.
  const text = (await walker.page.locator('body').innerText()).replace(/\s+/g, ' ');
  const places = [/Đã bán (\d+) \(/, new RegExp(`${ROUTE} Đã bán (\\d+) /`), new RegExp(`${time} \\d+% (\\d+)/`)];
  return places.map((place) => Number(place.exec(text)?.[1]));
}

journey("a manager follows the day's seats, which the day board counts alike", async (all) => {
  const { walker, backend, control: steer, requests } = all;
  const { time = '' } = backend.world.cases.today ?? {};
  await walker.signIn('manager.demo');
  await open(walker, vi.screen_overall);
  await walker.see('Tổng quan kinh doanh');
  await open(walker, vi.screen_sale);
  const before = await seesSold(walker, time);
  const asked = (await requests('/report/4536/')).length;

  // Two sold and one cancelled make one more in each of the three counts: 40 would become 41.
  await steer('sell', { case: 'today', seats: ['B01', 'B02'], phone: '0909123123', name: 'Khách Mới' });
  await steer('cancel', { case: 'today', seats: ['A07'] });
  await control(walker, vi.action_reload).click();
  // Once this button is gone the reload has closed the details, and seesSold opens them anew
  // instead of reading the old figures.
  await control(walker, 'Thu gọn').waitFor({ state: 'detached' });
  const after = await seesSold(walker, time);
  assert.deepEqual(
    after,
    before.map((sold) => sold + 1),
  );
  // The reload of the sales screen must not have asked for this report again.
  assert.equal((await requests('/report/4536/')).length, asked);

  await open(walker, vi.screen_operator);
  await control(walker, vi.action_daily_summary).click();
  const legend = async (label: string) =>
    parseInt(await walker.text(new RegExp(`^\\d+ ${label.toLowerCase()}$`)).innerText(), 10);
  assert.equal((await legend(vi.text_paid)) + (await legend(vi.text_booked)), after[0]);
});

journey('a company without a dashboard gets one with all its charts, though two pages ask for it', async (all) => {
  const { walker, backend, control: steer, push } = all;
  const officeOf = ({ page }: Walker) => page.getByText('VP Buôn Ma Thuột');
  await walker.signIn('admin.kwb');
  await open(walker, vi.screen_overall);
  const notice = { user: 'admin.kwb', how: 'tap', data: { extras: { refId: 'Dashboard' } } };
  // The slow answer keeps the first page waiting while the notice opens a second one, so both ask
  // before a dashboard exists.
  await steer('next', { path: '/report/dashboard', delay: 2000 });
  await open(walker, vi.screen_dashboard);
  await push(notice);
  await officeOf(walker).last().waitFor();
  assert.equal(await officeOf(walker).count(), 2);

  await walker.reload();
  await open(walker, vi.screen_overall);
  await open(walker, vi.screen_dashboard);
  await officeOf(walker).waitFor();
  // A dashboard made twice would give [14, 14], an unfinished one a number below 14.
  const made = backend.world.dashboards.filter(({ companyId }) => companyId === 202);
  assert.deepEqual(
    made.map(({ charts }) => charts.length),
    [14],
  );
});
