/*
 * Hurried presses must still act on what the user meant. The journeys press through the page and
 * then compare the screen with the records in `backend.world`, which tell what was really done.
 * Timing is forced by two clicks at one fixed point, by a slowed read, or by writes whose answers
 * wait until the journey releases them. Slowing is arranged before the press that it concerns.
 */
import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { last, press } from './inFront';
import { journey, until, type Journey, type Walker } from './journey';
import { control, openCase, pick, seesFreeSeats, seesSelected } from './onMap';

async function openMenu(walker: Walker, ...entries: string[]) {
  // A button with a departure time shows that the seat map's screen has come up; the menu is
  // opened only after that.
  await walker.button(/^\d\d:\d\d$/).waitFor();
  await walker.page.getByRole('tab', { name: vi.screen_menu }).click();
  for (const entry of entries) await press(walker, entry);
}

/** Taps a place, and once more before anybody can have read what stands there by then. */
async function tapTwice({ page }: Walker, target: ReturnType<Walker['button']>) {
  // The place is measured once and clicked by coordinates. A locator's own click would look the
  // button up again and wait until it can be used, which a hurried second tap does not do.
  const box = await target.boundingBox();
  assert.ok(box);
  const place = [box.x + box.width / 2, box.y + box.height / 2] as const;
  await page.mouse.click(...place);
  await page.waitForTimeout(700);
  await page.mouse.click(...place);
}

journey('a double tap on "allow" lets one phone in, from the list and from its page', async (all) => {
  const { walker, another, control: steer, push, backend } = all;
  const { page } = walker;
  await walker.signIn('manager.demo');
  await openMenu(walker);
  await steer('device-check', { company: 101 });
  await press(walker, vi.action_request_login);
  const cards = page.getByTestId(/^device-/);
  const allow = cards.first().getByRole('button', { name: vi.button_accept_request });
  await allow.waitFor();

  // A phone that asks while the list is open comes with its notice.
  const phone = await another();
  await phone.signIn('seller.demo');
  await phone.see(vi.message_alert_login_not_approve);
  await push({ user: 'manager.demo', how: 'tap', sample: 'login_request' });
  await cards.filter({ hasText: 'seller.demo' }).waitFor();

  // Counts the requests that have status 0 in the records, so each approval lowers it by one: 3,
  // then 2, then 1.
  const waiting = () => backend.world.devices.filter(({ status }) => status === 0).length;
  assert.equal(waiting(), 3);
  await until('the list stands still', () => allow.isEnabled());
  await tapTwice(walker, allow);
  // Both conditions are needed: the count can drop before the list has settled, and an enabled
  // button alone does not show that anything was approved.
  await until('the list stands still', async () => waiting() < 3 && (await allow.isEnabled()));
  assert.equal(waiting(), 2);

  await cards.first().getByRole('button').first().click();
  await walker.see(vi.text_last_request_login);
  await tapTwice(walker, last(walker, vi.button_accept_request));
  await until('the list stands still', async () => waiting() < 2 && (await allow.isEnabled()));
  assert.equal(waiting(), 1);
});

const settingsOf = ({ backend }: Journey, group: string) => backend.world.settings.get(101)?.[group];

journey('"save" and "back" in one breath save, and who sells one route leaves the reminders of all', async (all) => {
  const { walker, control: steer } = all;
  const { page } = walker;
  // This agent sells one route alone, and it is the only one that staff are reminded of.
  await steer('rights', { user: 'agent.demo', grant: ['30006'] });
  await steer('setting', { company: 101, group: 'NOTI', values: { trips_reminder: '112' } });
  await walker.signIn('agent.demo');
  await openMenu(walker, vi.action_system_setting, vi.text_setting_notification);
  const before = settingsOf(all, 'NOTI');
  await page.getByRole('switch', { name: vi.action_remind_maintain_vehicle }).click();
  // The read is slowed by a second, so that "back" can follow "save" before the answer is in.
  await steer('next', { path: '/opx/v1/company/*', method: 'GET', delay: 1000 });
  await press(walker, vi.button_save);
  await press(walker, vi.button_back);
  await walker.button(vi.text_setting_CGX).waitFor();
  await walker.see('Lưu cấu hình thành công');
  // Apart from the switch that was turned, the whole group must be as before, including the
  // `trips_reminder` set above.
  assert.deepEqual(settingsOf(all, 'NOTI'), { ...before, vehicle_management_maintenance: 1 });
});

/** Holds the answers back that a service gives to writes: word of what was done comes before them. */
async function holdAnswers({ page }: Walker, path: string) {
  // A promise runs its callback at once, so `release` is already the real resolver when it is
  // returned.
  let release = () => {};
  const isReleased = new Promise<void>((resolve) => (release = resolve));
  await page.route(`**${path}`, async (route) => {
    if (route.request().method() === 'GET') return route.continue();
    // The request reaches the server before the wait begins. The write is therefore done while the
    // page still lacks its answer; waiting first would hold back the write itself.
    const response = await route.fetch();
    await isReleased;
    return route.fulfill({ response });
  });
  return release;
}

journey('a ticket is printed for whom it was asked, though another one is selected before the answer', async (all) => {
  const { walker } = all;
  await walker.signIn('manager.demo');
  await openCase(walker, all, 'today');
  const printed = await holdAnswers(walker, '/opx/v1/booking');
  await pick(walker, 'A15');
  await press(walker, vi.action_print_ticket);
  await pick(walker, 'A04');
  await seesSelected(walker, 'A04');
  printed();
  await walker.see(vi.error_empty_printer);
  await last(walker, 'A15').waitFor();
});

journey('seats picked on the next trip stay when the answer about the former one comes', async (all) => {
  const { walker } = all;
  await walker.signIn('manager.demo');
  await openCase(walker, all, 'today');
  const held = await holdAnswers(walker, '/opx/v1/booking/offline');
  await pick(walker, 'A10');
  await press(walker, vi.action_hold_seat);
  await control(walker, '10:00').click();
  await control(walker, /^13:00/).click();
  await control(walker, '13:00').waitFor();
  await seesFreeSeats(walker);
  await pick(walker, 'A04');
  await seesSelected(walker, 'A04');
  held();
  const { routeId, date } = all.backend.world.cases.today ?? {};
  // Looks for A04 on the 13:00 trip of the same route and day. The bar in `A04|` ends the seat's
  // name within the recorded code.
  const isHeld = () =>
    all.backend.world.tickets.some(
      ({ tripId, tripDate, seatCode }) =>
        tripId === routeId && tripDate === `${date} 13:00` && seatCode.startsWith('A04|'),
    );
  // A04 is merely selected so far. The released answer belongs to A10 on the 10:00 trip and must
  // not hold it.
  assert.ok(!isHeld());
  // While the former answer is being shown a press does nothing, nor does one that follows too soon.
  await until('the seat is held', async () => {
    if (isHeld()) return true;
    await last(walker, vi.action_hold_seat)
      .click({ timeout: 2000 })
      .catch(() => undefined);
    await walker.page.waitForTimeout(1500);
    return isHeld();
  });
});
