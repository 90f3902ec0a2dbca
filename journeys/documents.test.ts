/*
 * Follows e-tickets, bills and paper tickets from the seat form to the printer, and checks how
 * often and over what amounts they are issued. The helpers open the map, bring seats into the form
 * and either save it or leave it filled, so that each journey decides between a plain update and
 * publishing. Both write the tickets, and publishing then issues the document. Refused writes,
 * lost answers and double presses are set up beforehand. At the end the documents, tickets and
 * batches in the backend's world are compared with what the page has said.
 */
import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { field, last } from './inFront';
import { journey, until, type Journey, type Walker } from './journey';
import { pick } from './onMap';
import { papersOf } from './paper';

/**
 * The phone number entered in the form also serves to find the documents made for this buyer.
 */
const KNOWN = '0903123456';

const inDialog = ({ page }: Walker, name: string) =>
  page.getByRole('alertdialog').getByRole('button', { name, exact: true }).click();

/** The seat map as a plan of all seats. */
async function openMap(walker: Walker, username: string) {
  await walker.signIn(username);
  // This seller is first asked for an office; the other users here get straight to the map.
  if (username === 'seller.demo') await walker.page.getByRole('dialog').getByRole('button').nth(1).click();
  await walker.page.getByRole('radio', { name: vi.text_view_grid }).click();
}

/**
 * The note field is the sign that the form is open and can be filled.
 */
async function edit(walker: Walker, ...codes: string[]) {
  await pick(walker, ...codes);
  await last(walker, vi.button_next).click();
  await field(walker, vi.input_note).waitFor();
}

async function payAtOffice({ page }: Walker) {
  // The label is matched at its beginning only, because the button's name goes on with the value
  // it holds.
  await page
    .getByRole('button', { name: new RegExp(`^${vi.input_payment_source}`) })
    .last()
    .click();
  await page.getByRole('dialog').getByText('Tại văn phòng', { exact: true }).click();
}

/**
 * With true this finds the box only once it is ticked, so waiting for it waits for the tick.
 * Without the argument it finds the box in either state.
 */
const request = ({ page }: Walker, checked?: boolean) =>
  page.getByRole('checkbox', { name: 'Yêu cầu xuất chứng từ', checked });

/**
 * Counts as saved when the form closes. A refused update keeps the form open and lets this wait
 * run out, so journeys that expect a refusal press the button themselves.
 */
const update = async (walker: Walker) => {
  await last(walker, vi.button_update).click();
  await walker.page.getByText(vi.screen_ticket_detail, { exact: true }).waitFor({ state: 'detached' });
};

/** Somebody sells a free seat to a passenger; the company asks for an e-ticket by itself. */
async function sell(walker: Walker, username: string, code: string) {
  // Ends with the form filled but not saved. The last wait matters: publishing before the box is
  // ticked would test a sale without a request.
  await openMap(walker, username);
  await edit(walker, code);
  await field(walker, vi.input_phone_number).fill(KNOWN);
  await payAtOffice(walker);
  await request(walker, true).waitFor();
}

const published = async ({ requests }: Journey) => (await requests('/invoice/v1/invoice/publish')).length;

journey(
  'a seat is sold with an e-ticket, which is issued and printed; the form can be saved again',
  async (journey) => {
    const { walker, backend } = journey;
    await sell(walker, 'seller.demo', 'A12');
    await last(walker, vi.button_publish_e_ticket).click();
    await walker.see('Xuất vé điện tử thành công');
    // The newest document and the newest ticket belong to this sale, since nobody else sells
    // meanwhile.
    const [document] = backend.world.documents.slice(-1);
    const ticket = backend.world.tickets.at(-1);
    assert.ok(document?.isIssued && ticket?.code);
    // One line for one seat, over the fare that the ticket really has.
    assert.deepEqual(
      document.items.map(({ ticketId, amount }) => [ticketId, amount]),
      [[ticket.id, ticket.fare]],
    );
    await inDialog(walker, vi.button_close);

    // Its rows are locked from now on, its tickets are not.
    assert.ok(await request(walker).isDisabled());
    await last(walker, vi.button_export_e_ticket).click();
    await walker.see(vi.screen_invoice_print);
    await walker.text('Mẫu 80mm').click();
    await walker.tap(/^In$/);
    await walker.tap(/^HPRT/);
    await walker.tap(/^HM-A300/);
    await walker.see(vi.text_sent_to_printer);
    assert.equal(papersOf(journey).length, 1);
    // The printer dialog has to be gone before going back, so that the step leaves the print page
    // and not just the dialog.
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
  // The refusal hits the write of the tickets, which comes before issuing. A document for a sale
  // that was refused would have no basis, hence no publish request at all.
  await control('next', { path: '/opx/v1/booking', method: 'PUT', status: 400, body: { message: 'Vé đang bị khóa' } });
  await last(walker, vi.button_publish_e_ticket).click();
  await walker.see('Vé đang bị khóa');
  assert.equal(await published(journey), 0);
  await walker.page.getByRole('alertdialog').getByRole('button').click();

  // Here the service does issue the e-ticket and only the answer is lost. The page has to find
  // that out without sending a second publish request.
  await control('next', { path: '/invoice/v1/invoice/publish', lose: true });
  await last(walker, vi.button_publish_e_ticket).click();
  await walker.see('Xuất vé điện tử thành công');
  assert.equal(await published(journey), 1);
  // The refused try has made none.
  const made = backend.world.documents.filter(({ details }) => details.buyerTel === KNOWN);
  assert.deepEqual(
    made.map(({ status }) => status),
    ['valid'],
  );
});

journey('whoever corrects a note issues the e-ticket over what the seat costs since a move', async (journey) => {
  const { walker, another, backend, control } = journey;
  const values = { allow_change_ticket_price_when_change_seat: 1 };
  // With this setting a move to another seat may change the price, which the journey needs to get
  // two different amounts.
  await control('setting', { company: 101, group: 'BOOKING_SHEET', values });
  await openMap(walker, 'manager.demo');
  await edit(walker, 'A12');
  await field(walker, vi.input_phone_number).fill(KNOWN);
  await update(walker);
  // Both variables point at live records, so sums() gives the present fare and document amount
  // each time it is called.
  const ticket = backend.world.tickets.at(-1);
  const document = backend.world.documents.at(-1);
  const sums = () => [ticket?.fare, document?.items[0]?.amount];
  // The form is opened before the colleague moves the ticket, so from then on it holds an outdated
  // seat and price.
  await edit(walker, 'A12');
  await request(walker, true).waitFor();

  const colleague = await another();
  await openMap(colleague, 'manager.demo');
  // The colleague selects A12, starts the move and then picks A03 as its new place.
  await pick(colleague, 'A12');
  await last(colleague, vi.action_move_ticket).click();
  // Seats in front cost more.
  await pick(colleague, 'A03');
  await until('the e-ticket has followed', () => sums().join() === '360000,360000');

  await field(walker, vi.input_note).fill('Ngồi gần cửa');
  await last(walker, vi.button_update).click();
  // The outdated form is refused once, and neither sum may fall back to the old price.
  await walker.see('Vé vừa được người khác cập nhật, vui lòng tải lại');
  assert.deepEqual(sums(), [360_000, 360_000]);
  await walker.page.getByRole('alertdialog').getByRole('button').click();
  await payAtOffice(walker);
  // After the refusal the same form goes through. It keeps its own note, but the e-ticket is
  // issued over the 360.000 that the moved seat costs.
  await last(walker, vi.button_publish_e_ticket).click();
  await walker.see('Xuất vé điện tử thành công');
  assert.deepEqual([...sums(), document?.isIssued, ticket?.note], [360_000, 360_000, true, 'Ngồi gần cửa']);
});

journey('a bill has the lines, groups and sums of three tickets, and goes when nobody wants it', async (journey) => {
  const { walker, backend } = journey;
  await openMap(walker, 'manager.demo');
  // On this route passengers get bills.
  await walker.tap('Sài Gòn - Đà Lạt');
  await walker.text('Sài Gòn - Phan Thiết').click();
  await edit(walker, 'C13', 'C18', 'C19');
  await field(walker, vi.input_phone_number).fill(KNOWN);
  await payAtOffice(walker);
  // One of three equal fares is lowered, so that the bill needs two groups of prices.
  await field(walker, 'C18').fill('150000');
  // Nothing is ticked by itself on this route, so the click asks for the bill.
  await request(walker).click();
  await update(walker);
  const [bill] = backend.world.documents.slice(-1);
  assert.ok(bill);
  const name = 'Cước vận chuyển Bến xe Miền Đông mới - Mũi Né (Bình Thuận)';
  // Each price is the amount without tax: 180.000 / 1,08 gives 166.667 and 150.000 / 1,08 gives
  // 138.889, both rounded. Lines with equal prices share an order number, here 2 for the two seats
  // at 180.000.
  assert.deepEqual(
    bill.items.map((item) => [item.name, item.amount, item.price, item.orderNumber]),
    [
      [name, 180_000, 166_667, 2],
      [name, 150_000, 138_889, 1],
      [name, 180_000, 166_667, 2],
    ],
  );
  const { sum, total, vat, signatureId } = bill.details;
  // The sum adds the rounded prices: 2 x 166.667 + 138.889 = 472.223. The tax is the rest up to
  // 510.000, which is 37.777; 8 % of the sum would round to 37.778 and the bill would not add up.
  assert.deepEqual([sum, total, vat, signatureId], [472_223, 510_000, 37_777, 112]);

  await edit(walker, 'C13');
  // Clicking the ticked box takes the request back.
  await request(walker, true).click();
  await update(walker);
  assert.equal(bill.status, 'invalid');
  // The bill is still the newest document: it was made invalid in place, without another one after
  // it.
  assert.equal(backend.world.documents.at(-1), bill);
});

journey('seats that join a booking get an e-ticket of their own, and leave the first as it is', async (journey) => {
  const { walker, backend } = journey;
  await sell(walker, 'manager.demo', 'A12');
  await update(walker);
  const [first] = backend.world.documents.slice(-1);
  await pick(walker, 'A12');
  await last(walker, vi.text_adding_ticket).click();
  await edit(walker, 'A13', 'A14');
  assert.ok(await request(walker).isDisabled());
  // Listening starts before the press, since a quick reply could otherwise be missed. The form may
  // close before the document has been created, so both are awaited.
  await Promise.all([
    walker.page.waitForResponse((reply) => reply.request().method() === 'POST' && reply.url().endsWith('/v1/invoice')),
    update(walker),
  ]);
  const [before, added] = backend.world.documents.slice(-2);
  assert.equal(before, first);
  // The lines of the document name tickets, not seats, so each id is traced back to its ticket.
  // The seat code is the part before the first bar.
  const seats = added?.items.map(({ ticketId }) => backend.world.tickets.find(({ id }) => id === ticketId)?.seatCode);
  assert.deepEqual(
    seats?.map((code) => code?.split('|')[0]),
    ['A13', 'A14'],
  );
});

journey('whoever may not change a ticket any more issues its document as it stands', async (journey) => {
  const { walker, backend, control } = journey;
  // A seller without this right may sell seats, and change none of them afterwards.
  await control('rights', { user: 'seller.demo', take: ['5035'] });
  // Selling still works without the right, because the seat is new. The limit applies when the
  // sold ticket is opened again below.
  await sell(walker, 'seller.demo', 'A12');
  await update(walker);
  await edit(walker, 'A12');
  await request(walker, true).waitFor();
  await field(walker, vi.input_note).fill('Ngồi gần cửa');
  await last(walker, vi.button_publish_e_ticket).click();
  // Both messages must come: the change of the note is refused, and the e-ticket is issued all the
  // same.
  await walker.see(vi.error_update_idled_ticket);
  await walker.see('Xuất vé điện tử thành công');
  assert.ok(backend.world.documents.at(-1)?.isIssued);
  assert.equal(backend.world.tickets.at(-1)?.note, '');
});

journey(
  "nobody prints the company's own paper for a ticket that is cancelled meanwhile",
  async ({ walker, control }) => {
    await control('service', { code: 'app_config_feature', defaultParam: { featurePrintTicket: { all: true } } });
    await openMap(walker, 'manager.demo');
    await pick(walker, 'A15');
    await last(walker, vi.action_print_ticket).click();
    await walker.text('Mẫu 80mm').click();
    // Matches the button only while it can be pressed. The count of zero at the end therefore
    // holds whether the button has gone or is merely disabled.
    const print = walker.page.getByRole('button', { name: vi.button_print, exact: true, disabled: false });
    await print.waitFor();
    // The cancellation comes from another user while the print page is already open and ready.
    await control('cancel', { user: 'seller.demo', case: 'today', seats: ['A15'] });
    await walker.see(vi.text_empty_information);
    assert.equal(await print.count(), 0);
  },
);

journey('five e-tickets without a seat are issued in one batch, though one fails', async (journey) => {
  const { walker, backend, control, requests } = journey;
  const { page } = walker;
  // One of the five will fail, so four successes and one failure are expected at the end.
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
  // The double click must not start a second batch, which the count of batches below confirms.
  await last(walker, 'Xuất và In vé').dblclick();
  await walker.see('40 %');
  await walker.see('Mẫu 80mm');
  await walker.see('Thất bại: 1 vé');
  assert.equal(backend.world.buckets.length, 1);
  assert.equal((await requests('/invoice/v1/invoice/download')).length, 1);
  await page.goBack();
  // The counter rises by the tickets that were issued, 5 - 1 = 4, not by those asked for.
  await walker.see('Đã in vé điện tử chưa chọn chỗ 4');

  await control('next', { path: '/invoice/v1/bucket', method: 'POST', status: 400, body: { message: 'Hết số vé' } });
  await last(walker, vi.action_export_ticket).click();
  await last(walker, 'Xuất và In vé').click();
  await walker.see('Hết số vé');
  // The count covers the whole journey: still the one download of the first batch, so the refused
  // one has fetched nothing to print.
  assert.equal((await requests('/invoice/v1/invoice/download')).length, 1);
});

journey(
  'paper tickets without a seat come out of the print page, in one batch whatever is pressed',
  async (journey) => {
    const { walker, backend, control } = journey;
    const { page } = walker;
    await walker.signIn('manager.demo');
    await walker.tap(vi.text_quickly_booking);
    await walker.see('Đã in vé thường chưa chọn chỗ 0');
    // The button is looked up again for each press, because the page changes between the tries.
    const print = () => last(walker, vi.action_print_ticket);
    await print().click();
    // No fare has been chosen yet, so the first press only asks for one.
    await walker.see('Vui lòng chọn giá vé');
    await page.getByRole('radio', { name: '290.000 đ' }).click();
    await page.getByRole('button', { name: /^Mẫu vé/ }).click();
    await page.getByRole('dialog').getByText('5/001 | K26G12').first().click();
    await field(walker, 'Số lượng vé in').fill('3');

    await control('next', { path: '/invoice/v1/bucket', method: 'POST', status: 400, body: { message: 'Hết số vé' } });
    await print().click();
    await walker.see('Hết số vé');
    // The tickets would be shown in a frame, so its absence shows that the refused batch produced
    // nothing to print.
    assert.equal(await page.locator('iframe').count(), 0);
    await page.getByRole('alertdialog').getByRole('button').click();

    // The batch is made, though its answer is lost.
    await control('next', { path: '/invoice/v1/bucket', method: 'POST', lose: true });
    await print().dblclick();
    const tickets = page.frameLocator('iframe').locator('.ticket');
    // The third ticket, counted from 0, has to be there before the texts of all are read.
    await tickets.nth(2).waitFor();
    // Each ticket is cut down to its seat number and its price, in the order in which they stand
    // on the paper, as in Ghế 1 and 290.000 đ.
    assert.deepEqual(
      (await tickets.allInnerTexts()).map((text) => text.match(/Ghế \d+|290\.000 đ/g)),
      [1, 2, 3].map((number) => [`Ghế ${number}`, '290.000 đ']),
    );
    await walker.text('Mẫu 80mm').click();
    await walker.tap(/^In$/);
    await walker.tap(/^HPRT/);
    await walker.tap(/^HM-A300/);
    await walker.see(vi.text_sent_to_printer);
    assert.equal(papersOf(journey).length, 1);
    // One batch after three tries: the refused one made none, the one with the lost answer made
    // it, and the second click added nothing.
    assert.equal(backend.world.buckets.length, 1);
    await page.keyboard.press('Escape');
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    await page.goBack();
    await walker.see('Đã in vé thường chưa chọn chỗ 3');
  },
);
