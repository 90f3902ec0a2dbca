import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { Clock } from '../backend/world/clock';
import { journey, START } from './journey';
import { control, seesFreeSeats, written } from './onMap';

const HOUR = 3_600_000;

/** "2026-12-31" as the day board writes it. */
const named = (date: string) => {
  const [year, month, day] = date.split('-');
  return `${day} ${vi.text_month.toLowerCase()} ${month}, ${year}`;
};

journey('an app that was open overnight sells today, and knows what has happened since', async (walk) => {
  const { walker, backend } = walk;
  const { page } = walker;
  const { world } = backend;
  const begin = Date.parse(`${START.replace(' ', 'T')}+07:00`);
  let passed = 0;
  /** Time passes for everybody. */
  async function pass(hours: number) {
    passed += hours;
    world.clock = new Clock(begin + passed * HOUR);
    await walker.sleep(hours);
  }
  const tab = (name: string) => page.getByRole('tab', { name, exact: true }).click();
  const [evening, morning] = [world.clock.day(), world.clock.day(1)];

  await pass(9);
  await walker.signIn('manager.demo');
  await control(walker, written(evening)).waitFor();
  await seesFreeSeats(walker);
  await tab(vi.screen_operator);
  await walker.see(named(evening));
  await tab(vi.screen_online);
  await page
    .getByTestId(/^receipt-/)
    .first()
    .waitFor();
  await tab(vi.screen_trip_diagram);

  const plan = world.plans.find(({ id }) => id === 41);
  assert.ok(plan);
  plan.lockPositions = '1|1|1';
  // The words soon pass by.
  const told = walker.see(new RegExp(`^${vi.message_alert_replaced_trip.split('{0}')[0]}`));
  await Promise.all([told, pass(14)]);
  // The bar offers the days on both sides of the one on sale.
  await control(walker, written(world.clock.day(1))).waitFor();
  await page.getByRole('radio', { name: vi.text_view_grid }).click();
  await control(walker, 'A01').and(page.locator('[aria-disabled=true]')).waitFor();
  await tab(vi.screen_operator);
  await walker.see(named(morning));

  const phone = '0909888777';
  const booking = { route: 12, date: morning, time: '19:00', seats: ['B19'], phone, name: 'Khách Tám Giờ' };
  await walk.control('book-online', booking);
  await tab(vi.screen_online);
  await walker.tap(vi.button_search);
  await page.getByPlaceholder(vi.input_search_phone_name).fill(phone);
  await page.keyboard.press('Enter');
  await walker.see(booking.name);
});
