import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { journey, type Walker } from './journey';

const [toDaLat, toPhanThiet, toNhaTrang] = ['Sài Gòn - Đà Lạt', 'Sài Gòn - Phan Thiết', 'Sài Gòn - Nha Trang'];
const everyTab = [
  vi.screen_trip_diagram,
  vi.screen_online,
  vi.screen_operator,
  vi.screen_overall,
  vi.screen_notification,
  vi.screen_menu,
];

const departure = (walker: Walker) => walker.button(/^\d\d:\d\d$/);

/** The floors tell their free seats once the tickets are there. */
const seesSeats = ({ page }: Walker) => page.getByRole('tab', { name: /\(\d+\)$/ }).first().waitFor();

/** As the session bar writes the date so many days from today. */
const day = (ahead: number) =>
  new Intl.DateTimeFormat('en-GB', { timeZone: 'Asia/Ho_Chi_Minh' }).format(Date.now() + ahead * 86_400_000);

journey('an office is asked for once, also when the page is loaded again', async ({ walker, requests }) => {
  await walker.signIn('seller.demo');
  await walker.see(/^Xin chào/);
  await walker.page.getByRole('dialog').getByRole('button').nth(1).click();
  await seesSeats(walker);
  await walker.reload();
  await seesSeats(walker);
  assert.equal(await walker.page.getByRole('dialog').count(), 0);
  assert.equal((await requests('/subaccount')).length, 1);
});

journey('an agent sells its own route only, and a departed trip makes way for the next by itself', async (journey) => {
  const { walker, control } = journey;
  await walker.signIn('agent.demo');
  // Tomorrow, so that more trips are to come whatever the hour.
  await walker.tap(day(1));
  await walker.button(day(2)).waitFor();
  await walker.tap(toPhanThiet);
  await walker.see(vi.text_select_route);
  assert.equal(await walker.page.getByText(toDaLat).count(), 0);
  await walker.page.keyboard.press('Escape');

  const time = await departure(walker).innerText();
  const date = day(1).split('/').reverse().join('-');
  await control('trip', { user: 'dispatcher.demo', route: 112, date, time, closed_status: 1 });
  await walker.button(time).waitFor({ state: 'detached' });
  await departure(walker).waitFor();
});

journey('quick changes of route and day end on the last choice, however late the answers come', async (journey) => {
  const { walker, control } = journey;
  await walker.signIn('manager.demo');
  await seesSeats(walker);
  await walker.tap(toDaLat);
  await walker.text(toNhaTrang).click();
  await walker.button(toNhaTrang).waitFor();
  await seesSeats(walker);

  const time = await departure(walker).innerText();
  const date = day(3).split('/').reverse().join('-');
  await control('sell', { route: 21, date, time, seats: ['A01'], phone: '0909333222', name: 'Khách Ngày Kia' });
  await control('next', { path: '/opx/v1/trip/get_trips', delay: 1500 });
  await control('next', { path: '/opx/v1/trip/get_trips', delay: 700 });
  for (const ahead of [1, 2, 3]) await walker.tap(day(ahead));
  await walker.see('Khách Ngày Kia');
  await walker.page.waitForTimeout(1500);
  await walker.see('Khách Ngày Kia');
  await walker.button(time).waitFor();
});

journey('without the services the day offers another try, and comes back with them', async ({ walker, control }) => {
  await walker.signIn('manager.demo');
  await seesSeats(walker);
  await control('cut', { on: true });
  await walker.reload();
  await walker.seeTabs(...everyTab);
  await walker.see(vi.message_alert_request);
  await control('cut', { on: false });
  await walker.tap(vi.button_try_again);
  await seesSeats(walker);
});

journey('a right that was taken away takes its tab along after a reload', async ({ walker, control }) => {
  await walker.signIn('manager.demo');
  await walker.seeTabs(...everyTab);
  await control('rights', { user: 'manager.demo', take: ['11078'] });
  await walker.reload();
  await walker.seeTabs(...everyTab.filter((tab) => tab !== vi.screen_overall));
});
