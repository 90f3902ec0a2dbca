/*
 * Opens the map of a trip's bus and checks the marker, the offer shown when the bus has no
 * position, and the map closing again. The journeys share locate, which gives the 10:00 trip of
 * today a known bus and then walks from sign-in to the location action. Where the bus stands, or
 * that it is hidden, is told to the backend through control before locate runs, because the map
 * asks as soon as it opens.
 */
import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { vehicleText } from '../backend/world/company/fleet';
import { openUnit } from './inUnit';
import { journey, type Journey } from './journey';

const PLATE = '51B-123.45';

/** Asks where the bus of the trip on the seat map is. */
async function locate(journey: Journey) {
  const { walker, backend } = journey;
  const { trips, vehicles, cases } = backend.world;
  const bus = vehicles.find(({ license }) => license === PLATE);
  const trip = trips.find((one) => one.routeId === 12 && one.date === cases.today?.date && one.time === '10:00');
  assert.ok(bus && trip);
  // The trip belongs to the backend's own world, so it must have its bus before the page signs in
  // and reads it.
  trip.vehicle = vehicleText(bus);
  await walker.signIn('manager.demo');
  await walker.button(/^\d\d:\d\d$/).waitFor();
  await openUnit(journey, walker);
  await walker.page.getByRole('tab', { name: vi.screen_tab_trip_part, exact: true }).click();
  await walker.tap(vi.action_view_location);
}

journey('the map opens at the bus and follows it', async (journey) => {
  const { walker, control } = journey;
  const { page } = walker;
  await walker.standAt(10.803, 106.703);
  await control('bus', { license: PLATE, lat: 10.8, lon: 106.7 });
  await locate(journey);
  const marker = page.getByTestId('map').getByRole('button');
  await marker.waitFor();
  const start = await marker.boundingBox();
  const { width, height } = page.viewportSize() ?? { width: 0, height: 0 };
  // The marker's centre may be at most 2 pixels off the middle of the page.
  assert.ok(start && Math.abs(start.x + start.width / 2 - width / 2) < 2 && start.y < height);

  await control('bus', { license: PLATE, lat: 10.804, lon: 106.704 });
  await page.getByTestId('map').getByRole('button', { name: PLATE }).waitFor();
  const next = await marker.boundingBox();
  // Latitude and longitude both grow by 0.004. North is up, where y is smaller, and east is right,
  // where x is larger.
  assert.ok(next && next.x > start.x + 20 && next.y < start.y - 20, 'the marker went north-east');
  await marker.click();
  await page.getByTestId('map').getByText(PLATE, { exact: true }).waitFor();

  await walker.tap(vi.text_location);
  await page.waitForFunction((middle) => {
    const device = document.querySelector('.map-device')?.getBoundingClientRect();
    // A missing element gives undefined, so the wait goes on until the device's own mark is drawn
    // and centred.
    return device && Math.abs(device.x + device.width / 2 - middle) < 2;
  }, width / 2);
});

journey('for a bus without a position there is the offer of the service that would know it', async (journey) => {
  const { walker, control } = journey;
  await control('bus', { license: PLATE, hidden: true });
  await locate(journey);
  await walker.see(vi.text_title_trip_gps.toUpperCase());
  await walker.tap(vi.button_register_now);
  await walker.page.getByText('Chị Hạnh: 0901234501', { exact: true }).last().click();
  const asked = await walker.page.evaluate(() => window.__asked?.at(-1));
  assert.deepEqual(asked, { facility: 'links', value: 'tel:0901234501' });
});

journey('without leave to know the position, the map closes by itself', async (journey) => {
  const { walker } = journey;
  await locate(journey);
  // The title must be seen first; otherwise waiting for its heading to be gone would also succeed
  // if the map had not opened at all.
  await walker.page.getByText(vi.screen_trip_tracking, { exact: true }).last().waitFor();
  await walker.page.getByRole('heading', { name: vi.screen_trip_tracking }).waitFor({ state: 'detached' });
  await walker.button(vi.action_view_location).waitFor();
});
