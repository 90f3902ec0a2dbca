import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { field, press } from './inFront';
import { journey } from './journey';
import { pick } from './onMap';

journey('whoever signs in while the e-invoices are down sells a seat, and is paid for it', async (journey) => {
  const { walker, backend } = journey;
  const { page } = walker;
  await journey.control('next', { path: '/invoice/*', status: 503, times: 1000 });
  await walker.signIn('manager.demo');
  await page.getByRole('radio', { name: vi.text_view_grid }).click();
  await pick(walker, 'A12');
  await walker.tap(vi.button_next);
  await field(walker, vi.input_phone_number).fill('0909456123');
  await field(walker, vi.input_full_name).fill('Nguyễn Hoàng Phương Uyên');
  await press(walker, vi.button_update);
  await walker.see(vi.toast_ticket);

  await pick(walker, 'A12');
  await walker.tap(vi.action_pay_ticket);
  await walker.see(vi.screen_ticket_pay);
  await press(walker, vi.button_pay);
  await walker.see(vi.toast_pay_ticket);
  const sold = backend.world.tickets.findLast(({ seatCode }) => seatCode.startsWith('A12|'));
  assert.match(`${sold?.customerInfo} ${sold?.paymentInfo}`, /Nguyễn Hoàng Phương Uyên.*0909456123.*1:Tại văn phòng:/);
});
