/*
 * Walks through choosing an office, a route, a day and a trip on the seat map, and checks what
 * stays on screen when answers are late, fail or change meanwhile. Each journey signs in and waits
 * for the free seat counts, a day or the tabs before it acts. Control then slows, breaks or alters
 * the service, and the page is expected to settle on the last choice or to offer another try. The
 * order counts: a disturbance has to be set up before the step that it is meant to hit.
 */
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

/**
 * Matches a button whose whole name is a time, such as 13:00. It is looked up afresh at each use,
 * so it follows the trip on sale.
 */
const departure = (walker: Walker) => walker.button(/^\d\d:\d\d$/);

/** The floors tell their free seats once the tickets are there. */
const seesSeats = ({ page }: Walker) =>
  page
    .getByRole('tab', { name: /\(\d+\)$/ })
    .first()
    .waitFor();

/** "2026-12-31" as the session bar writes it. */
const written = (date: string) => date.split('-').reverse().join('/');

journey('an office is asked for once, also when the page is loaded again', async ({ walker, requests }) => {
  await walker.signIn('seller.demo');
  await walker.see(/^Xin chào/);
  // The dialog after sign-in asks for the office; its second button is taken.
  await walker.page.getByRole('dialog').getByRole('button').nth(1).click();
  await seesSeats(walker);
  await walker.reload();
  await seesSeats(walker);
  // A count does not wait. Only after the seats are there does a zero mean that the question did
  // not come back.
  assert.equal(await walker.page.getByRole('dialog').count(), 0);
  // One request over both loads: the reload must not ask for the offices again.
  assert.equal((await requests('/subaccount')).length, 1);
});

journey(
  'an agent sells its own route only, and hears which trip takes the place of a departed one',
  async (journey) => {
    const { walker, control, backend } = journey;
    const [tomorrow, dayAfter] = [1, 2].map((ahead) => backend.world.clock.day(ahead)) as [string, string];
    await walker.signIn('agent.demo');
    // Tomorrow, so that more trips are to come whatever the hour.
    await walker.tap(written(tomorrow));
    await walker.button(written(dayAfter)).waitFor();
    await walker.tap(toPhanThiet);
    await walker.see(vi.text_select_route);
    // The title of the picker is awaited first, or the count could be zero merely because nothing
    // has opened yet.
    assert.equal(await walker.page.getByText(toDaLat).count(), 0);
    await walker.page.keyboard.press('Escape');

    // Marks one departure of tomorrow as closed in the name of a dispatcher, so that the agent's
    // page has to move on to another trip.
    const depart = (time: string) =>
      control('trip', { user: 'dispatcher.demo', route: 112, date: tomorrow, time, closed_status: 1 });
    const [before = ''] = vi.message_alert_replaced_trip.split('{0}');
    /** The words soon pass by: who listens only afterwards may miss them. Gives the departure that they name. */
    async function hears(former: string, happen: () => Promise<unknown>) {
      // The pattern skips a message that names the former departure, so an old message still on
      // screen is not taken for the new one. Listening starts before the event does.
      const words = walker.text(new RegExp(`^${before}(?!${former})`)).innerText();
      const [text] = await Promise.all([words, happen()]);
      // The departure follows the fixed words directly and has five characters, as in 13:00.
      const time = text.slice(before.length, before.length + 5);
      await walker.button(time).waitFor();
      return time;
    }
    const first = await departure(walker).innerText();
    const second = await hears(first, () => depart(first));

    // What has happened to the trip on sale while they read elsewhere is told on return.
    await walker.page.getByRole('tab', { name: vi.screen_notification }).click();
    // Nobody listens here, since the seat map is not open. The message is expected only when the
    // next line goes back to it.
    await depart(second);
    await hears(second, () => walker.page.getByRole('tab', { name: vi.screen_trip_diagram }).click());
  },
);

journey('quick changes of route and day end on the last choice, however late the answers come', async (journey) => {
  const { walker, control, backend } = journey;
  const days = [1, 2, 3, 4].map((ahead) => backend.world.clock.day(ahead));
  await walker.signIn('manager.demo');
  await seesSeats(walker);
  await walker.tap(toDaLat);
  await walker.text(toNhaTrang).click();
  await walker.button(toNhaTrang).waitFor();
  await seesSeats(walker);

  const time = await departure(walker).innerText();
  const passenger = { phone: '0909333222', name: 'Khách Sau Cùng' };
  // The passenger sits on the last of the four days, so the name can only appear when that day is
  // shown.
  await control('sell', { route: 21, date: days.at(-1), time, seats: ['A01'], ...passenger });
  // The answer for the first day takes 1500 ms and that for the second 700 ms, while the later
  // ones are not delayed. The old answers therefore come in after the last choice.
  await control('next', { path: '/opx/v1/trip/get_trips', delay: 1500 });
  await control('next', { path: '/opx/v1/trip/get_trips', delay: 700 });
  for (const date of days) await walker.tap(written(date));
  await walker.see(passenger.name);
  // Long enough for the slowest answer to arrive. The name must still be there afterwards, or an
  // old day has replaced the chosen one.
  await walker.page.waitForTimeout(1500);
  await walker.see(passenger.name);
  await walker.button(time).waitFor();
});

journey('a day that cannot be read has nothing to sell, least of all the trips of the day before', async (journey) => {
  const { walker, control, requests, backend } = journey;
  const tomorrow = backend.world.clock.day(1);
  await walker.signIn('manager.demo');
  await seesSeats(walker);
  // Two readings fail, so the day stays unreadable until the button in the picker asks again.
  await control('next', { path: '/opx/v1/trip/get_trips', status: 500, times: 2 });
  await walker.tap(written(tomorrow));
  await walker.button(vi.button_try_again).waitFor();
  await departure(walker).click();
  await walker.see(vi.screen_trip_picker);
  await walker.page.getByRole('button', { name: vi.button_try_again }).last().click();
  await walker.page
    .getByRole('button', { name: /^13:00/ })
    .last()
    .click();
  await seesSeats(walker);
  // The last request for tickets must name the trip picked on the new day, with the time first and
  // the date written with dashes, such as 13:00 31-12-2026.
  const asked = (await requests('/booking/tickets')).at(-1)?.query;
  assert.deepEqual(asked, { trip: '12', date: `13:00 ${tomorrow.split('-').reverse().join('-')}` });
});

journey('without the services the day offers another try, and comes back with them', async ({ walker, control }) => {
  await walker.signIn('manager.demo');
  await seesSeats(walker);
  // The services go away before the reload, so the page has to start without them and still show
  // its tabs.
  await control('cut', { on: true });
  await walker.reload();
  await walker.seeTabs(...everyTab);
  await walker.see(vi.message_alert_network_error);
  await control('cut', { on: false });
  await walker.tryAgain();
  await seesSeats(walker);
});

journey('a right that was taken away takes its tab along after a reload', async ({ walker, control }) => {
  await walker.signIn('manager.demo');
  await walker.seeTabs(...everyTab);
  // The right is taken on the service's side while the page is open; the journey expects the
  // change after loading again.
  await control('rights', { user: 'manager.demo', take: ['11078'] });
  await walker.reload();
  await walker.seeTabs(...everyTab.filter((tab) => tab !== vi.screen_overall));
});
