/*
 * Walks through the ticket cards in a browser as manager.demo and checks how they answer a finger,
 * a mouse wheel and the eye. The first two journeys find a card by its seat code and act on it
 * directly. What the page asks of its surroundings is read back from window.__asked, which tells
 * whether a number was dialled. The last journey goes on to the trip in
 * backend.world.cases.colours and measures its texts in both colour schemes.
 */
import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { faintest } from './inks';
import { journey, type Journey, type Walker, until } from './journey';

const seat = ({ page }: Walker, code: string) => page.getByRole('button', { name: new RegExp(`^${code}`) }).first();

const dialled = ({ page }: Walker) =>
  page.evaluate(() => (window.__asked ?? []).map(({ value }) => value).filter((value) => value.startsWith('tel:')));

journey('a tap in the middle of a card selects the ticket, and only the number itself is dialled', async (journey) => {
  const { walker } = journey;
  const { page } = walker;
  await walker.signIn('manager.demo');
  const number = seat(walker, 'A05').getByRole('button', { name: /^0\d{9}$/ });
  await number.scrollIntoViewIfNeeded();
  const place = await number.boundingBox();
  assert.ok(place);
  const middle = place.x + place.width / 2;
  // A browser takes a finger this near for one on the number.
  await page.touchscreen.tap(middle, place.y - 4);
  await walker.see(vi.action_cancel_ticket);
  // The cancel action is in sight by now, so the tap has been handled and an empty list means that
  // it dialled nothing.
  assert.deepEqual(await dialled(walker), []);

  await page.touchscreen.tap(middle, place.y + place.height / 2);
  await page.waitForFunction(() => window.__asked?.some(({ value }) => value.startsWith('tel:')));
});

journey('a mouse with one wheel reaches the last of the ticket actions', async ({ walker }) => {
  const { page } = walker;
  await walker.signIn('manager.demo');
  await seat(walker, 'A05').click();
  await walker.button(vi.action_cancel_ticket).hover();
  const last = walker.button(vi.action_history_ticket);
  const isInView = async () => {
    const place = await last.boundingBox();
    return place !== null && place.x + place.width <= 390;
  };
  assert.equal(await isInView(), false);
  await until('the last action came into view', async () => {
    // The wheel turns vertically only, so the row itself must make sideways movement of it. It
    // reaches what lies under the pointer, hence the hover above.
    await page.mouse.wheel(0, 100);
    return isInView();
  });
});

/** The seats of both floors */
const CARDS = '[role=button][aria-label^=A], [role=button][aria-label^=B]';

async function openColours({ walker, backend }: Journey) {
  const trip = backend.world.cases.colours;
  assert.ok(trip);
  const { page } = walker;
  // The page shows the date the other way round: 2026-12-23 is tapped as 23/12/2026.
  await walker.tap(trip.date.split('-').reverse().join('/'));
  await walker.tap(/^\d\d:\d\d$/);
  await walker.see(vi.screen_trip_picker);
  await walker.tap(new RegExp(`^${trip.time}`));
  await page.getByText('M100', { exact: true }).first().waitFor();
}

journey('the texts on tickets of every colour can be read, by day and by night', async (journey) => {
  const { walker } = journey;
  await walker.signIn('manager.demo');
  await seat(walker, 'A05').waitFor();
  for (const colorScheme of ['light', 'dark'] as const) {
    await walker.page.emulateMedia({ colorScheme });
    await walker.reload();
    await openColours(journey);
    // Finding no text counts as contrast 0, so an empty page fails instead of passing.
    const { text, contrast } = (await faintest(walker, /./, CARDS)) ?? { text: '', contrast: 0 };
    assert.ok(contrast >= 4.5, `"${text}" has a contrast of ${contrast} (${colorScheme})`);
  }
});
