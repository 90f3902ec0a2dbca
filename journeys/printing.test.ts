import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { journey, type Journey, type Walker } from './journey';
import { codesOn, isOn, papersOf } from './paper';

const seat = ({ page }: Walker, code: string) => page.getByRole('button', { name: new RegExp(`^${code}`) }).first();

/** Chooses the paper and the Bluetooth printer of a maker in the open print screen. */
async function printOn({ walker }: Journey, maker: string, device: string) {
  await walker.text('Mẫu 80mm').click();
  await walker.tap(/^In$/);
  await walker.tap(new RegExp(`^${maker}`));
  await walker.tap(new RegExp(`^${device}`));
  await walker.see(vi.text_sent_to_printer);
}

/** The seat map of somebody at the counter, with a family's three seats selected. */
async function selectFamily({ walker }: Journey, username: string) {
  await walker.signIn(username);
  // A seller first says at which counter.
  if (username === 'seller.demo') await walker.page.getByRole('dialog').getByRole('button').nth(1).click();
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
  assert.deepEqual([paper.printer, paper.rows[0]?.length], ['HM-A300-7F21', 576 / 8]);
  const ticket = backend.world.tickets.find(({ customerInfo }) => customerInfo.includes('Đặng Thanh Trúc'));
  assert.deepEqual(await codesOn(journey, 0), [ticket?.code]);
  const title = { font: 'GoogleSans-Medium', size: 19 };
  assert.ok(await isOn(walker, paper, { ...title, text: 'Đặng Thanh Trúc - 0908777666' }));
  assert.ok(await isOn(walker, paper, { ...title, text: 'A05' }));
  assert.ok(await isOn(walker, paper, { font: 'GoogleSans-Bold', size: 17, text: '320.000 đ' }));
  assert.ok(!(await isOn(walker, paper, { ...title, text: 'Đặng Thành Trực - 0908777666' })));

  await walker.page.keyboard.press('Escape');
  await walker.tap('A06');
  await walker.tap(/^In$/);
  await walker.see(vi.text_sent_to_printer);
  assert.equal(papersOf(journey).length, 2);
});
