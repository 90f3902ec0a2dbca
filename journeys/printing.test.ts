/*
 * Prints tickets, slips and documents through the print sheet and inspects what reached the
 * simulated printers. A journey signs in, selects seats, opens the sheet and chooses paper and
 * printer; `papersOf` then gives the printed papers in order, each with its rows of bytes. `isOn`
 * looks for a text in a given font and size on such a paper, and `codesOn` reads its codes.
 * Features and flags are set before signing in, and papers are read only after the app has said
 * that it sent them.
 */
import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { pdfOf } from '../backend/pages/document';
import { journey, type Journey, type Walker, until } from './journey';
import { dispatch } from './onMap';
import { codesOn, isOn, papersOf } from './paper';

/**
 * Matches the beginning of the button's name, because more text may follow the seat's code, and
 * takes the first match if there are several.
 */
const seat = ({ page }: Walker, code: string) => page.getByRole('button', { name: new RegExp(`^${code}`) }).first();

/** Chooses the paper and the Bluetooth printer of a maker in the open print screen. */
async function printOn({ walker }: Journey, maker: string, device: string) {
  // The order matters: the paper is chosen first, the print button then leads to the makers, and a
  // maker to its devices. Waiting for the message at the end lets callers read the papers right
  // away.
  await walker.text('Mẫu 80mm').click();
  await walker.tap(/^In$/);
  await walker.tap(new RegExp(`^${maker}`));
  await walker.tap(new RegExp(`^${device}`));
  await walker.see(vi.text_sent_to_printer);
}

async function closeSheet({ page }: Walker) {
  await page.keyboard.press('Escape');
  // The sheet must be gone before the next tap, which could otherwise land on something inside it.
  await page.getByRole('dialog').waitFor({ state: 'detached' });
}

/** The seat map of somebody at the counter, with a family's three seats selected. */
async function selectFamily({ walker }: Journey, username: string) {
  await walker.signIn(username);
  // A seller first says at which counter.
  if (username === 'seller.demo') await walker.page.getByRole('dialog').getByRole('button').nth(1).click();
  // One click on A05 selects all three seats of the family, as the next line checks.
  await seat(walker, 'A05').click();
  await walker.see('A05, A06, A07');
}

journey('a ticket comes out of a Bluetooth printer; the next print needs no tap in the sheet', async (journey) => {
  const { walker, backend } = journey;
  await selectFamily(journey, 'seller.demo');
  await walker.tap(vi.action_print_ticket);
  await printOn(journey, 'HPRT', 'HM-A300');
  const [paper] = papersOf(journey);
  assert.ok(paper);
  // A row holds one bit for each dot, so 576 dots across make 576 / 8 = 72 bytes.
  assert.deepEqual([paper.printer, paper.rows[0]?.length], ['HM-A300-7F21', 576 / 8]);
  const ticket = backend.world.tickets.find(({ customerInfo }) => customerInfo.includes('Đặng Thanh Trúc'));
  assert.deepEqual(await codesOn(journey, 0), [ticket?.code]);
  const title = { font: 'GoogleSans-Medium', size: 19 };
  assert.ok(await isOn(walker, paper, { ...title, text: 'Đặng Thanh Trúc - 0908777666' }));
  assert.ok(await isOn(walker, paper, { ...title, text: 'A05' }));
  assert.ok(await isOn(walker, paper, { font: 'GoogleSans-Bold', size: 17, text: '320.000 đ' }));
  // Only the accents differ from the real name. If this were found too, the matches above would
  // prove little.
  assert.ok(!(await isOn(walker, paper, { ...title, text: 'Đặng Thành Trực - 0908777666' })));

  await closeSheet(walker);
  // Neither maker nor device is chosen this time: the sheet has kept the printer, and the print
  // button alone brings the second paper.
  await walker.tap('A06');
  await walker.tap(/^In$/);
  await walker.see(vi.text_sent_to_printer);
  assert.equal(papersOf(journey).length, 2);
});

/** The back end's feature record; what it switches on counts from the next sign-in. */
const switchOn = ({ control }: Journey, ...features: string[]) =>
  control('service', {
    code: 'app_config_feature',
    defaultParam: Object.fromEntries(features.map((name) => [name, { all: true }])),
  });

journey(
  'another printer is chosen in the settings: nothing is printed there, and it prints from then on',
  async (journey) => {
    const { walker } = journey;
    await switchOn(journey, 'featurePrintLabelViaLan');
    await selectFamily(journey, 'manager.demo');
    await walker.tap(vi.action_print_transit);
    await walker.text('Mẫu 58mm').click();
    await walker.tap(/^In$/);
    await walker.tap(vi.screen_setting);

    await walker.tap(vi.text_ip_printer);
    // A tilde parts the two printers, and bars part the fields of each. The name in the first
    // field is what the list of LAN printers offers later.
    await walker.page.getByRole('dialog').getByRole('textbox').fill('Tem|192.168.1.51|~Quầy|192.168.1.50|');
    await walker.tap(vi.button_done);
    await walker.see('Tem|192.168.1.51|');
    await walker.tap(vi.button_back);
    await walker.tap(/^In$/);
    await walker.page.getByRole('tab', { name: 'LAN' }).click();
    await walker.tap(/^Xprinter \(Label\)/);
    await walker.tap(/^Tem/);
    await walker.see(vi.text_sent_to_printer);

    await walker.tap(vi.screen_setting);
    await walker.tap(vi.text_printer);
    await walker.tap(/^Xprinter/);
    await walker.tap(/^XP-P323B/);
    await walker.see('Xprinter|XP-P323B');
    // Still the one label from before, so choosing a printer in the settings has sent nothing to
    // it.
    assert.equal(papersOf(journey).length, 1);
    await closeSheet(walker);
    await walker.tap(vi.button_back);
    await walker.tap(/^In$/);
    await walker.see(vi.text_sent_to_printer);
    // The first paper went to the LAN printer as a label. The second went to the printer from the
    // settings as a receipt, though no printer was chosen again in the sheet.
    assert.deepEqual(
      papersOf(journey).map(({ printer, language }) => [printer, language]),
      [
        ['Tem hành lý', 'label'],
        ['XP-P323B', 'receipt'],
      ],
    );
  },
);

journey('where tickets print only once, each of three receipts comes out, and none a second time', async (journey) => {
  const { walker, control } = journey;
  await control('script', { flags: { _printETicketOnlyOne: true } });
  await selectFamily(journey, 'seller.demo');
  await walker.tap(vi.action_print_ticket);
  await walker.text('Mẫu 80mm').click();
  await walker.tap(/^In$/);
  await walker.tap(/^HPRT/);
  await walker.tap(/^HM-A300/);
  // The taps above print A05. The sheet then moves on by itself, so only the print button is
  // pressed for A06 and A07.
  for (const next of ['A06', 'A07']) {
    // Without this wait the press could come while the former seat is still the selected one.
    await walker.page.locator('[aria-selected=true]', { hasText: new RegExp(`^${next}$`) }).waitFor();
    await walker.tap(/^In$/);
  }
  await walker.see(vi.message_alert_print_ticket);
  await walker.page.getByRole('button', { name: vi.button_close }).last().click();
  await walker.see('A05, A06, A07');
  const title = { font: 'GoogleSans-Medium', size: 19 };
  const seats = ['A05', 'A06', 'A07'];
  // The papers must come in the order of the seats. With no papers this loop would check nothing,
  // so the count below is needed as well.
  for (const [index, paper] of papersOf(journey).entries()) {
    assert.ok(await isOn(walker, paper, { ...title, text: seats[index] ?? '' }), `${index}`);
  }
  assert.equal(papersOf(journey).length, 3);
  assert.equal(await walker.button(vi.action_print_ticket).count(), 0);
});

/**
 * An apostrophe, double quotes and a closing script tag each end something if the name is put
 * unescaped into a page's markup or script.
 */
const NAME = `O'Neil </script> "Ba"`;

journey(
  "the operator's own page prints every letter of a name, down to its end; a foreign page gets none",
  async (journey) => {
    const { walker, backend, push, requests } = journey;
    const { page } = walker;
    // The records are changed before anybody signs in, so the app and the page read the new name
    // from the start.
    for (const ticket of backend.world.tickets) {
      if (ticket.customerInfo.includes('Đặng Thanh Trúc'))
        ticket.customerInfo = ticket.customerInfo.replace('Đặng Thanh Trúc', NAME);
    }
    await switchOn(journey, 'featurePrintTicket');
    await selectFamily(journey, 'manager.demo');
    await walker.tap(vi.action_print_ticket);
    // Counting starts at zero, so this waits until the name stands there three times, as often as
    // there are tickets in the family.
    await page.frameLocator('iframe').getByText(NAME, { exact: true }).nth(2).waitFor();
    await printOn(journey, 'HPRT', 'HM-A300');
    const [paper] = papersOf(journey);
    assert.ok(paper);
    assert.ok(await isOn(walker, paper, { text: NAME, font: 'system-ui', size: 17, shown: 390 }));
    const height = await page
      .frameLocator('iframe')
      .locator('html')
      .evaluate((html) => html.scrollHeight);
    // The page is 390 wide on screen and 576 dots on paper, so its height grows by the same
    // factor: 780 would give 1152 rows. Fewer rows would mean that the end was cut off; under
    // three rows of difference is left for rounding.
    assert.ok(Math.abs(paper.rows.length - (height * 576) / 390) < 3);
    await closeSheet(walker);
    await dispatch(journey, 'today', { to: '15:10' });
    await page.frameLocator('iframe').getByText('15:10').first().waitFor();
    await walker.tap(vi.button_close);
    await walker.tap(vi.button_ok.toUpperCase());

    // The same page under another name of the server is a stranger, though a notice opens it on the print screen.
    const uri = `${backend.url.replace('127.0.0.1', 'localhost')}/pages/print`;
    const extras = { refId: 'TicketWebPrint', defaultParam: JSON.stringify({ uri }) };
    // Counted before the notice is sent, so that the reads made by the operator's own page are not
    // taken for those of the foreign one.
    const asked = (await requests('/v1/booking/tickets')).length;
    await push({ how: 'tap', data: { extras } });
    const tickets = page.frameLocator('iframe').locator('#tickets');
    // An empty element does not count as visible, so this waits only for its presence.
    await tickets.waitFor({ state: 'attached' });
    // An empty page proves something only once the tickets were read and could have been handed
    // over.
    await until('the tickets were read', async () => (await requests('/v1/booking/tickets')).length > asked);
    // What the page is told it shows at once.
    await tickets.evaluate(() => new Promise((next) => setTimeout(next, 100)));
    assert.equal(await tickets.textContent(), '');
    assert.ok(await walker.button(/^In$/).isDisabled());
  },
);

journey('a slip for a whole family, and a document of three pages, come out as they are', async (journey) => {
  const { walker, push } = journey;
  await selectFamily(journey, 'manager.demo');
  await walker.tap(vi.action_print_transit);
  await walker.page.getByRole('checkbox', { name: /^Ghép 3 vé/ }).click();
  await printOn(journey, 'HPRT', 'HM-A300');
  const [slip] = papersOf(journey);
  assert.ok(slip);
  assert.ok(await isOn(walker, slip, { font: 'GoogleSans-Bold', size: 17, text: 'A05, A06, A07' }));
  await closeSheet(walker);
  await walker.tap(vi.button_close);

  const heights = [200, 300, 400];
  const data = Buffer.from(
    pdfOf(heights.map((height) => ({ width: 288, height, lines: [{ text: `${height} points`, size: 24 }] }))),
  ).toString('base64');
  await push({
    how: 'tap',
    data: { extras: { refId: 'InvoicePrint', defaultParam: JSON.stringify({ data }) } },
  });
  await walker.see(vi.screen_invoice_print);
  // The third canvas stands for the last page. It need not be in view, only present, before
  // printing starts.
  await walker.page.locator('canvas').nth(2).waitFor({ state: 'attached' });
  await printOn(journey, 'HPRT', 'HM-A300');
  // The slip printed earlier is the first paper and is left out.
  const pages = papersOf(journey).slice(1);
  // The pages are 288 points wide and the paper has 576 dots, which makes two dots a point: 200,
  // 300 and 400 points become 400, 600 and 800 rows.
  assert.deepEqual(
    pages.map(({ rows }) => rows.length),
    [400, 600, 800],
  );
  // The right length could also belong to a blank paper, so each page must have at least one byte
  // with ink.
  assert.ok(pages.every(({ rows }) => rows.some((row) => row.some((byte) => byte !== 0))));
});

journey('a slip that is open stays when its trip leaves', async (journey) => {
  const { walker } = journey;
  const { page } = walker;
  await walker.signIn('agent.demo');
  await page.getByRole('radio', { name: vi.text_view_grid }).click();
  await seat(walker, 'C01').click();
  await walker.tap(vi.action_print_transit);
  await walker.text('Mẫu 80mm').click();
  await walker.see('PHIẾU TRUNG CHUYỂN');

  // The trip leaves while the slip is open. Its time and passenger must still be on the paper that
  // is printed afterwards.
  await dispatch(journey, 'agentToday', { closed_status: 1 });
  await printOn(journey, 'HPRT', 'HM-A300');
  const [paper] = papersOf(journey);
  assert.ok(paper);
  for (const text of ['10:15', 'Trương Thị Ngọc Ánh']) {
    assert.ok(await isOn(walker, paper, { font: 'GoogleSans-Bold', size: 17, text }), text);
  }
});
