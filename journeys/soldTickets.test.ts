/*
 * Follows tickets that are already sold: cancelling them for a fee, paying by transfer, opening
 * their history offline, and listing passengers who share a seat. Most journeys begin with
 * openFamily, which selects three seats by a tap on one and returns their tickets from the
 * backend's world. The steps then happen on the page, while the results are read from those
 * tickets, from a colleague's page or from the texts shown.
 */
import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { journey, type Journey, type Walker } from './journey';
import { USUAL_REASON } from './onMap';

const seat = ({ page }: Walker, code: string) => page.getByRole('button', { name: new RegExp(`^${code}`) }).first();

/** A family's three seats on the trip that the seat map opens on. A tap on one selects them all. */
async function openFamily({ walker, backend }: Journey) {
  await walker.signIn('manager.demo');
  await seat(walker, 'A05').click();
  await walker.see('A05, A06, A07');
  // These are the backend's own objects, not copies, so a journey can read their new status and
  // fee from them after acting on the page.
  return backend.world.tickets.filter(({ customerInfo }) => customerInfo.includes('Đặng Thanh Trúc')).slice(0, 3);
}

journey('tickets of different fares are cancelled with a tenth of each, and their seats turn free', async (journey) => {
  const { walker, another, backend } = journey;
  const first = backend.world.tickets.find(({ customerInfo }) => customerInfo.includes('Đặng Thanh Trúc'));
  // Changed before anybody signs in, so both pages load the family with two different fares.
  if (first) first.fare = 250_000;
  const colleague = await another();
  await colleague.signIn('manager.demo');
  // The name must have been on the colleague's map, or its absence at the end would say nothing
  // about the cancellation.
  await seat(colleague, 'A05').getByText('Đặng Thanh Trúc').waitFor();

  const tickets = await openFamily(journey);
  await walker.tap(vi.action_cancel_ticket);
  await walker.tap(vi.text_select_unit);
  await walker.text('%').click();
  const fee = walker.page.getByRole('textbox', { name: vi.input_fee_cancel });
  await fee.focus();
  // The page selects the 0 a moment after the tap; nobody types faster than that, but a busy machine does.
  await walker.page.waitForFunction(() => getSelection()?.toString() === '0');
  // Typed over the selected 0 this gives 10; typed beside it, the digits would join the 0 to
  // another number.
  await fee.pressSequentially('10');
  // The journey enters no reason itself; the usual one has to stand there already.
  await walker.see(USUAL_REASON);
  await walker.tap(vi.button_cancel_ticket);
  await walker.see(vi.toast_cancel_ticket);
  // The tenth is taken from each fare and not from the sum: 250,000 gives 25,000 and 320,000 gives
  // 32,000. Status 3 is a cancelled ticket.
  assert.deepEqual(
    tickets.map(({ status, cancelFee }) => [status, cancelFee]),
    [
      [3, 25_000],
      [3, 32_000],
      [3, 32_000],
    ],
  );
  // The colleague's page has not been touched or reloaded since, so the news must have come to it
  // by itself.
  await seat(colleague, 'A05').getByText('Đặng Thanh Trúc').waitFor({ state: 'detached' });
});

journey('a transfer is waited for until every ticket is paid, and the history tells of it', async (journey) => {
  const { walker, control } = journey;
  const [first, ...others] = await openFamily(journey);
  await walker.tap(vi.action_qr_payment);
  await walker.see(vi.text_scan_qr_to_pay);
  await control('transfer', { ticket: first?.id });
  await walker.tap(vi.text_press_to_update_payment_status);
  // One of three tickets is paid, so asking for the status must leave the code on the screen.
  await walker.see(vi.text_scan_qr_to_pay);
  for (const { id } of others) await control('transfer', { ticket: id });
  // Nobody touches the page: the live connection brings the news.
  await walker.see(vi.text_scan_qr_paid);
  await walker.see(/^FT\d+$/);
  await walker.tap(vi.button_complete);

  await walker.tap(vi.action_history_ticket);
  await walker.see(/ToLvAn - FT\d+/);
  // Counting does not wait; the line above has made sure that the history is drawn.
  assert.equal(await walker.page.getByText(`${vi.text_price_ticket}:`).count(), 1);
});

journey('the screens of a sale are there when the line breaks before the first of them was opened', async (journey) => {
  const { page } = journey.walker;
  // The wait starts before the page is opened, because the response may arrive during openFamily
  // and would be missed afterwards.
  const isLoaded = page.waitForResponse(/TicketHistory-/);
  await openFamily(journey);
  await isLoaded;
  // From here on the screen can come only from what was loaded ahead; its three tickets must show
  // as well.
  await page.context().setOffline(true);
  await journey.walker.tap(vi.action_history_ticket);
  await page.getByText(`3 ${vi.text_ticket.toLowerCase()}`, { exact: true }).waitFor();
});

journey('a seat that is sold by the stretch lists each passenger with the time of their stop', async (journey) => {
  const { walker, backend } = journey;
  await walker.signIn('admin.kwb');
  // The seat is grey, as it is taken on a part of the way.
  await walker.page.getByTestId('seat-quantity').filter({ hasText: '2' }).click();
  await walker.see(vi.text_belong_into_trip);
  const arrivals = await walker.page.getByText(/^\d\d:\d\d \| \d\d\/\d\d\/\d{4}$/).allTextContents();
  // The first five characters are the time: "07:30 | ..." gives "07:30".
  assert.equal(arrivals[0]?.slice(0, 5), backend.world.cases.stageToday?.time);
  // Two different entries are expected, so passengers with different stops may not be given one
  // common time.
  assert.equal(new Set(arrivals).size, 2);
});
