import { vi } from '../app/core/texts/vi';
import { journey, type Journey } from './journey';
import { dispatch } from './onMap';

/** Opens the transfer for a family's three seats on the trip that the seat map begins with. */
async function askForTransfer({ walker, control }: Journey) {
  // Once it has left, the trip is no longer on the day that this user reads.
  await control('rights', { user: 'manager.demo', take: ['5066'] });
  await walker.signIn('manager.demo');
  await walker.button(/^A05/).click();
  await walker.see('A05, A06, A07');
  await walker.tap(vi.action_qr_payment);
  await walker.page.getByRole('img', { name: vi.text_scan_qr_to_pay }).waitFor();
}

journey('a passenger who is paying when the bus leaves has paid', async (journey) => {
  const { walker, control } = journey;
  await askForTransfer(journey);
  await dispatch(journey, 'today', { closed_status: 1 });
  await control('transfer', {});
  await walker.see(vi.text_scan_qr_paid);
  await walker.see(/^FT\d+$/);
  await walker.page.getByText('Đặng Thanh Trúc').filter({ visible: true }).first().waitFor();
  await walker.see(/· 3G$/);
});

journey('nobody pays for a trip that is cancelled meanwhile', async (journey) => {
  const { walker, control } = journey;
  await askForTransfer(journey);
  await control('trip', { user: 'dispatcher.demo', case: 'today', status_info: 3 });
  await walker.see(vi.text_cancelled_trip);
});
