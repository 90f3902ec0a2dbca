/*
 * Moves one trip from bus to bus and checks that its passengers stay visible on their seats. The
 * test changes the backend's world directly, acts through the pages, and then compares the stored
 * trip with what two signed-in people see. The steps build on one another, because each new bus
 * meets the plan that the step before left on the trip.
 */
import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { isOfKind } from '../backend/world/company/fleet';
import { openUnit } from './inUnit';
import { journey, type Walker } from './journey';
import { seesFreeSeats } from './onMap';

const grid = ({ page }: Walker) => page.getByTestId('seat-grid');

/**
 * Starts from the tab with the seats and ends there again. The waits for the dialog to go and for
 * the license to show keep the last click from landing on the old screen.
 */
async function giveBus({ page }: Walker, license: string) {
  await page.getByRole('tab', { name: vi.screen_tab_trip_part }).click();
  await page.getByRole('button', { name: `${vi.action_edit}: ${vi.input_vehicle}` }).click();
  await page.getByPlaceholder(vi.text_placeholder_vehicle).fill(license);
  await page.getByRole('dialog').getByText(license, { exact: true }).last().click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await page.getByText(license, { exact: true }).last().waitFor();
  await page.getByRole('tab', { name: vi.screen_tab_trip_manage }).click();
}

journey('passengers keep their seats on a bus with a plan of its own, and on one without', async (journey) => {
  const { walker, backend, control } = journey;
  const { world } = backend;
  const { date = '', time = '' } = world.cases.today ?? {};
  const trip = world.trips.find((one) => one.routeId === 12 && one.date === date && one.time === time);
  const bus = world.vehicles.find(({ license }) => license === '51B-998.76');
  const sold = world.tickets.find(
    ({ tripId, tripDate, status }) => tripId === 12 && tripDate === `${date} ${time}` && status === 2,
  );
  const small = world.vehicles.find((one) => isOfKind(one, 46));
  assert.ok(trip && bus && sold && small);
  const phone = sold.customerInfo.split('|')[4] ?? '';
  // The same seats, under a number that the company's list lacks.
  bus.plan = trip.plan.replace(/^\d+/, '49');
  const colleague = await journey.another();
  await colleague.signIn('seller.demo');
  await colleague.page.getByRole('dialog').getByRole('button').nth(1).click();
  await seesFreeSeats(colleague);
  // Tab titles that end in a number, such as "(12)", are read before any bus changes, as the
  // measure for the comparison after the reload.
  const seats = await colleague.page.getByRole('tab', { name: /\(\d+\)$/ }).allInnerTexts();

  // Set before the manager signs in, so that the failing answer falls into this session and the
  // seats have to show in spite of it.
  await control('next', { path: '/opx/v3/ui_node', status: 500 });
  await walker.signIn('manager.demo');
  await seesFreeSeats(walker);
  await openUnit(journey, walker);
  await grid(walker).getByText(phone).first().waitFor();
  for (const license of ['51B-998.76', '51B-998.77']) {
    await giveBus(walker, license);
    await grid(walker).getByText(phone).first().waitFor();
    assert.match(trip.vehicle, new RegExp(license));
    // On the second pass this still compares with the plan of the first bus, so the second one
    // must leave the trip's plan as it was.
    assert.equal(trip.plan, bus.plan);
  }
  await colleague.reload();
  await seesFreeSeats(colleague);
  assert.deepEqual(await colleague.page.getByRole('tab', { name: /\(\d+\)$/ }).allInnerTexts(), seats);

  // Of a small bus the canvas shows no passenger, and says who has to be moved.
  await giveBus(walker, small.license);
  await walker.see(new RegExp(`^${vi.text_list_incorrect}: A01`));

  trip.plan = '';
  await colleague.reload();
  await colleague.see(vi.text_no_seat_plan);
});
