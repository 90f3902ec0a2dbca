import assert from 'node:assert/strict';
import type { Locator } from 'playwright-core';
import { vi } from '../app/core/texts/vi';
import { until, type Journey, type Walker } from './journey';

export const USUAL_REASON = 'Khách không đến';

export const control = ({ page }: Walker, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).first();

/** "2026-12-31" as the session bar writes it. */
export const written = (date: string) => date.split('-').reverse().join('/');

export function dayAfter(date: string): string {
  const next = new Date(`${date}T00:00:00Z`);
  next.setUTCDate(next.getUTCDate() + 1);
  return next.toISOString().slice(0, 10);
}

/** Goes forward day by day, then picks the departure from the day's list. */
export async function openTrip(walker: Walker, { date, time }: { date: string; time: string }) {
  const { page } = walker;
  await page.getByRole('radio', { name: vi.text_view_grid }).click();
  let shown = await page.evaluate(() => new Intl.DateTimeFormat('sv').format(new Date()));
  while (shown < date) {
    shown = dayAfter(shown);
    await control(walker, written(shown)).click();
  }
  await control(walker, /^\d\d:\d\d$/).click();
  await walker.see(vi.screen_trip_picker);
  await control(walker, new RegExp(`^${time}`)).click();
  await control(walker, time).waitFor();
  await seesFreeSeats(walker);
}

export const openCase = async (walker: Walker, { backend }: Journey, name: string) => {
  const departure = backend.world.cases[name];
  assert.ok(departure, `the back end has no case "${name}"`);
  await openTrip(walker, departure);
  return departure;
};

/** The floors tell their free seats once the tickets are there. */
export const seesFreeSeats = (walker: Walker) =>
  walker.page
    .getByRole('tab', { name: /\(\d+\)$/ })
    .first()
    .waitFor();

/** Hears nothing of what others do, as on a bad line: the services answer, the live connection does not. */
export async function isDeaf({ page }: Walker) {
  await page.routeWebSocket(/socketcluster/, () => undefined);
  await page.reload();
}

/** Touches a seat, and once more if it came too soon: while seats are being read they take no touch, and the map says so. */
export async function touch({ page }: Walker, seat: Locator) {
  await until('the seat took the touch', async () => {
    await page.getByText(vi.text_refreshing).first().waitFor({ state: 'detached' });
    const touched = await page.evaluateHandle((reading) => {
      const seen = { isReading: false };
      document.addEventListener(
        'click',
        () => {
          seen.isReading = document.body.textContent.includes(reading);
        },
        { capture: true, once: true },
      );
      return seen;
    }, vi.text_refreshing);
    await seat.click();
    return touched.evaluate(({ isReading }) => !isReading);
  });
}

export const pick = async (walker: Walker, ...codes: string[]) => {
  for (const code of codes) await touch(walker, control(walker, code));
};

/** Cancels what is selected. On a new device the usual reason stands there a moment later. */
export async function cancelSelected(walker: Walker) {
  await walker.tap(vi.action_cancel_ticket);
  await walker.see(USUAL_REASON);
  await walker.tap(vi.button_cancel_ticket);
}

export const seesSelected = (walker: Walker, ...codes: string[]) =>
  walker.see(`${codes.length} vé: ${codes.join(', ')}`);

/** A dispatcher writes on the trip of a case, and the app reads the day again below whatever is open. */
export async function dispatch({ control: steer, requests }: Journey, name: string, changes: object) {
  const read = async () => (await requests('/opx/v1/trip/get_trips')).length;
  const before = await read();
  await steer('trip', { user: 'dispatcher.demo', case: name, ...changes });
  await until('the day was read again', async () => (await read()) > before);
}
