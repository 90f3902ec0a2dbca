import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { until, type Journey, type Walker } from './journey';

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

export const pick = async (walker: Walker, ...codes: string[]) => {
  for (const code of codes) await control(walker, code).click();
};

export const seesSelected = (walker: Walker, ...codes: string[]) =>
  walker.see(`${codes.length} vé: ${codes.join(', ')}`);

/** A dispatcher writes on the trip of a case, and the app reads the day again below whatever is open. */
export async function dispatch({ control: steer, requests }: Journey, name: string, changes: object) {
  const read = async () => (await requests('/opx/v1/trip/get_trips')).length;
  const before = await read();
  await steer('trip', { user: 'dispatcher.demo', case: name, ...changes });
  await until('the day was read again', async () => (await read()) > before);
}
