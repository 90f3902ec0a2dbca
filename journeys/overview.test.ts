/*
 * Checks the overview of the business: that its figures lead to the right lists and days, and that
 * failed figures are not shown as zeros. The tests sign in through openOverview, read or press
 * tiles, and compare the screen with the requests that the back end received. Failures are ordered
 * before signing in, so they meet the first load.
 */
import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { journey, type Journey, type Walker, until } from './journey';

const openOverview = async (walker: Walker) => {
  await walker.signIn('manager.demo');
  await tab(walker, vi.screen_overall).click();
  await walker.see('Tổng quan kinh doanh');
};
/**
 * Returns a locator without pressing it, so callers choose between a click and a wait.
 */
const tab = ({ page }: Walker, name: string) => page.getByRole('tab', { name, exact: true });
/**
 * The name must begin with the label and end with the count. A digit pattern therefore waits until
 * some figure has loaded, while 4 becomes a pattern that ends in 4.
 */
const toConfirm = ({ page }: Walker, count: number | RegExp) =>
  page.getByRole('button', {
    name: new RegExp(`^Vé chờ xác nhận.*${typeof count === 'number' ? count : count.source}$`),
  });
const reload = (walker: Walker) => walker.tap(vi.action_reload);

/** What the last question to a service was about. */
const lastQuery = async ({ requests }: Journey, path: string) => JSON.stringify((await requests(path)).at(-1)?.query);

journey('the bookings that wait are a touch away, and one less once the office has confirmed one', async (journey) => {
  const { walker, backend } = journey;
  await openOverview(walker);
  const tile = toConfirm(walker, /\d/);
  // Takes the digits at the end of the tile as the starting count; the last step expects exactly
  // one less.
  const count = Number(/\d+$/.exec(await tile.innerText())?.[0]);
  await tile.click();

  const cards = walker.page.getByTestId(/^receipt-/);
  const first = cards.first();
  // The booking code is cut from the test id, so the same card can be followed on the screen and
  // in the back end.
  const code = (await first.getAttribute('data-testid'))?.replace('receipt-', '') ?? '';
  // The list has to ask for the range behind the tile's figure, here 16 to 23 December, both
  // included.
  assert.match(await lastQuery(journey, '/search/daterange'), /"from_date":"16-12-2026","to_date":"23-12-2026"/);
  await first.getByRole('button', { name: vi.button_confirm, exact: true }).click();
  await walker.page.getByRole('alertdialog').getByRole('button', { name: vi.button_confirm.toUpperCase() }).click();
  await walker.page.getByTestId(`receipt-${code}`).waitFor({ state: 'detached' });
  assert.ok(backend.world.tickets.some((ticket) => ticket.bookingCode === code && ticket.isOpxConfirmed === 1));

  // The overview was loaded before the confirmation, so it is reloaded before the new count is
  // expected.
  await tab(walker, vi.screen_overall).click();
  await reload(walker);
  await toConfirm(walker, count - 1).waitFor();
});

journey(
  'a notice opens the figures of another day, from where its board is a touch away',
  async ({ walker, push, requests }) => {
    await openOverview(walker);
    // The parameters are JSON inside JSON: defaultParam is itself a string, so the date is
    // stringified twice.
    const extras = JSON.stringify({ refId: 'Overview', defaultParam: JSON.stringify({ date: '2026-11-20' }) });
    // The notice names 20 November, and the report is then asked from 13 November, seven days
    // earlier.
    await push({ how: 'tap', data: { extras } });
    await walker.page.getByText('Tổng quan kinh doanh').nth(1).waitFor();
    // The overview below may still be asking for its own day.
    await until('the figures of that day were asked for', async () =>
      /2026-11-13 00:00:00.000/.test(JSON.stringify(await requests('/report/4119'))),
    );
    // Both overviews are in the page, one above the other; last() presses the link of the upper
    // one, which has the notice's date.
    await walker.page.getByText('Đến kho vé').last().click();
    await walker.see('20 tháng 11, 2026');
  },
);

journey('figures that nobody could read are no 0 and get no verdict; one press brings them all', async (journey) => {
  const { walker, control } = journey;
  const { page } = walker;
  // The failures are counted, so the first load meets them and the later press can succeed.
  await control('next', { path: '/report/*', status: 500, times: 8 });
  await control('next', { path: '/profile/*', status: 500, times: 2 });
  await openOverview(walker);
  await toConfirm(walker, /\d/).waitFor();
  await page.getByTestId('rating').getByText('–').waitFor();
  await page.getByTestId('score').getByText('–').waitFor();
  // Counting does not wait, so it comes after the dashes have appeared. The pattern catches a bare
  // 0, 0% and 0/5 as well as the words of a verdict.
  assert.equal(await page.getByText(/^0(%|\/5)?$|xếp loại|Chưa phát sinh|^Mức phạt$/).count(), 0);
  assert.equal(await page.getByRole('alertdialog').count(), 0);

  await reload(walker);
  await walker.see(/^[\d.]+\/5$/);
  await walker.see('Nhà xe xếp loại');
  await page.getByTestId('score').getByText(/%$/).first().waitFor();
  assert.equal(await page.getByText('–', { exact: true }).count(), 0);
});
