import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { journey, type Journey, type Walker } from './journey';
import { papersOf } from './paper';

const KNOWN = '0903123456';

const seat = ({ page }: Walker, code: string) => page.getByRole('button', { name: code, exact: true }).first();
const last = ({ page }: Walker, name: string) => page.getByRole('button', { name, exact: true }).last();
const field = ({ page }: Walker, name: string) => page.getByRole('textbox', { name, exact: true }).last();
const inDialog = ({ page }: Walker, name: string) =>
  page.getByRole('alertdialog').getByRole('button', { name, exact: true }).click();

/** Somebody sells a free seat to a passenger; the company asks for an e-ticket by itself. */
async function sell(walker: Walker, username: string, code: string) {
  await walker.signIn(username);
  if (username === 'seller.demo') await walker.page.getByRole('dialog').getByRole('button').nth(1).click();
  await walker.page.getByRole('radio', { name: vi.text_view_grid }).click();
  await seat(walker, code).click();
  await last(walker, vi.button_next).click();
  await field(walker, vi.input_phone_number).fill(KNOWN);
  await walker.page
    .getByRole('button', { name: new RegExp(`^${vi.input_payment_source}`) })
    .last()
    .click();
  await walker.page.getByRole('dialog').getByText('Tại văn phòng', { exact: true }).click();
  await walker.page.getByRole('checkbox', { name: 'Yêu cầu xuất chứng từ', checked: true }).waitFor();
}

const published = async ({ requests }: Journey) => (await requests('/invoice/v1/invoice/publish')).length;

journey(
  'a seat is sold with an e-ticket, which is issued and printed; the form can be saved again',
  async (journey) => {
    const { walker, backend } = journey;
    await sell(walker, 'seller.demo', 'A12');
    await last(walker, vi.button_publish_e_ticket).click();
    await walker.see('Xuất vé điện tử thành công');
    const [document] = backend.world.documents.slice(-1);
    const ticket = backend.world.tickets.at(-1);
    assert.ok(document?.isIssued && ticket?.code);
    assert.deepEqual(
      document.items.map(({ ticketId, amount }) => [ticketId, amount]),
      [[ticket.id, ticket.fare]],
    );
    await inDialog(walker, vi.button_close);

    // Its rows are locked from now on, its tickets are not.
    assert.ok(await walker.page.getByRole('checkbox', { name: 'Yêu cầu xuất chứng từ' }).isDisabled());
    await last(walker, vi.button_export_e_ticket).click();
    await walker.see(vi.screen_invoice_print);
    await walker.text('Mẫu 80mm').click();
    await walker.tap(/^In$/);
    await walker.tap(/^HPRT/);
    await walker.tap(/^HM-A300/);
    await walker.see(vi.text_sent_to_printer);
    assert.equal(papersOf(journey).length, 1);
    await walker.page.keyboard.press('Escape');
    await walker.page.getByRole('dialog').waitFor({ state: 'detached' });
    await walker.page.goBack();

    await field(walker, vi.input_note).fill('Ngồi gần cửa');
    await last(walker, vi.button_update).click();
    await walker.see(vi.toast_ticket);
    assert.equal(backend.world.tickets.at(-1)?.note, 'Ngồi gần cửa');
  },
);

journey('nothing is issued when the tickets are refused, and once when the answer is lost', async (journey) => {
  const { walker, backend, control } = journey;
  await sell(walker, 'manager.demo', 'A12');
  await control('next', { path: '/opx/v1/booking', method: 'PUT', status: 400, body: { message: 'Vé đang bị khóa' } });
  await last(walker, vi.button_publish_e_ticket).click();
  await walker.see('Vé đang bị khóa');
  assert.equal(await published(journey), 0);
  await walker.page.getByRole('alertdialog').getByRole('button').click();

  await control('next', { path: '/invoice/v1/invoice/publish', lose: true });
  await last(walker, vi.button_publish_e_ticket).click();
  await walker.see('Xuất vé điện tử thành công');
  assert.equal(await published(journey), 1);
  // The refused try left its document behind, and the next one went on with it.
  assert.equal(backend.world.documents.filter(({ details }) => details.buyerTel === KNOWN).length, 1);
});

journey('five e-tickets without a seat are issued in one batch, though one fails', async (journey) => {
  const { walker, backend, control, requests } = journey;
  const { page } = walker;
  await control('next-batch', { failed: 1 });
  await walker.signIn('manager.demo');
  await walker.tap(vi.text_quickly_booking);
  await walker.see('Đã in vé điện tử chưa chọn chỗ 0');
  await page.getByRole('tab', { name: vi.action_invoice_ticket }).click();
  await page
    .getByRole('radio', { name: /Sài Gòn - Đà Lạt/ })
    .first()
    .click();
  await field(walker, 'Số lượng vé in').fill('5');
  await last(walker, vi.action_export_ticket).click();
  await walker.see('Bạn có muốn xuất và in 5 vé điện tử vừa chọn không?');
  await last(walker, 'Xuất và In vé').dblclick();
  await walker.see('40 %');
  await walker.see('Mẫu 80mm');
  assert.equal(backend.world.buckets.length, 1);
  assert.equal((await requests('/invoice/v1/invoice/download')).length, 1);
  await page.goBack();
  await walker.see('Đã in vé điện tử chưa chọn chỗ 4');

  await control('next', { path: '/invoice/v1/bucket', method: 'POST', status: 400, body: { message: 'Hết số vé' } });
  await last(walker, vi.action_export_ticket).click();
  await last(walker, 'Xuất và In vé').click();
  await walker.see('Hết số vé');
  assert.equal((await requests('/invoice/v1/invoice/download')).length, 1);
});
