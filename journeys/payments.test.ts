import { vi } from '../app/core/texts/vi';
import { journey, type Journey } from './journey';

/** Opens the transfer for a family's three seats on the trip that the seat map begins with. */
async function askForTransfer({ walker, control }: Journey) {
  // Once it has left, the map goes on to the next trip.
  await control('rights', { user: 'manager.demo', take: ['5066'] });
  await walker.signIn('manager.demo');
  await walker.button(/^A05/).click();
  await walker.see('A05, A06, A07');
  await walker.tap(vi.action_qr_payment);
  await walker.page.getByRole('img', { name: vi.text_scan_qr_to_pay }).waitFor();
}

/** The map behind the screen has read the tickets of another trip. */
async function seesMapGoOn({ requests, backend }: Journey) {
  const { date = '', time = '' } = backend.world.cases.today ?? {};
  const own = `${time} ${date.split('-').reverse().join('-')}`;
  const isElsewhere = async () =>
    (await requests('/opx/v1/booking/tickets')).some(({ query }) => {
      const { trip, date: asked } = query as { trip?: string; date?: string };
      return trip !== undefined && asked !== own;
    });
  while (!(await isElsewhere())) await new Promise((resolve) => setTimeout(resolve, 100));
}

journey('a passenger who is paying when the bus leaves has paid', async (journey) => {
  const { walker, control } = journey;
  await askForTransfer(journey);
  await control('trip', { user: 'dispatcher.demo', case: 'today', closed_status: 1 });
  await seesMapGoOn(journey);
  await control('transfer', {});
  await walker.see(vi.text_scan_qr_paid);
  await walker.see(/^FT\d+$/);
  await walker.see('Đặng Thanh Trúc');
  await walker.see(/· 3G$/);
});

journey('nobody pays for a trip that is cancelled meanwhile', async (journey) => {
  const { walker, control } = journey;
  await askForTransfer(journey);
  await control('trip', { user: 'dispatcher.demo', case: 'today', status_info: 3 });
  await walker.see(vi.text_cancelled_trip);
});
