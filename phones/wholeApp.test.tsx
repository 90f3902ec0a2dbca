import { port } from '@/core/testing/services';
import { render, screen } from '@testing-library/react-native';
import { printer } from '@/platform/printer';
import { KWBCache } from '@/core/runtime';
import { endSession } from '@/core/session';
import { vi } from '@/core/texts/vi';
import { control } from '@/data/testing/company';
import { App } from '@/shell/App';
import { printerPreferences } from '@/ui/printer';
import { startBackend, type Backend } from '../backend/server';
import { find, press, see, strayWords, tap, type } from './hands';
import { shown } from './natives/pictures';

let backend: Backend;
beforeAll(async () => {
  // The app runs by itself here, not step by step.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  backend = await startBackend({ port });
  await control('service', { code: 'app_config_feature', defaultParam: { featurePrintReceiptViaLan: { all: true } } });
});
afterAll(async () => {
  await printer.disconnect();
  endSession();
  await backend.close();
});

/** iPhones call the tabs at the bottom buttons. */
const tab = (name: string) => press(() => screen.getByLabelText(name));
/** The floors tell their free seats once the tickets are there; before, the map takes no tap. */
const seeFreeSeats = () => find(() => screen.getAllByRole('tab', { name: /\(\d+\)$/ }));

test('somebody signs in, holds a seat, looks around, comes back by fingerprint and prints', async () => {
  render(<App />);
  await type('username', 'manager.demo');
  await type('password', 'demo1234');
  await press(() => screen.getByTestId('sign-in'));

  await seeFreeSeats();
  await tap(/^B10/);
  await tap(vi.action_hold_seat);
  await find(() => expect(backend.world.tickets.some(({ seatCode }) => seatCode.startsWith('B10'))).toBe(true));
  await tap(/^B10/);

  for (const name of [
    vi.screen_online,
    vi.screen_operator,
    vi.screen_overall,
    vi.screen_notification,
    vi.screen_menu,
  ]) {
    await tab(name);
    await find(() => expect(screen.getByLabelText(name)).toBeSelected());
    expect(strayWords()).toEqual([]);
  }
  await tap(vi.action_logout);
  await tap(vi.button_ok.toUpperCase());
  await press(() => screen.getByText(vi.button_login_with_biometric));

  const { address = '' } = backend.printers.list().find(({ name }) => name === 'TCP') ?? {};
  printerPreferences.addresses = `Quầy|${address}|`;
  await seeFreeSeats();
  // The makers of network printers are offered once the remote features are known.
  await find(() => expect(KWBCache.appConfigFeature).toHaveProperty('featurePrintReceiptViaLan'));
  await tap(/^A05/);
  await tap(vi.action_print_ticket);
  await press(() => screen.getByText('Mẫu 80mm'));
  await tap(vi.button_print);
  await press(() => screen.getByText('LAN'));
  await tap(/^Xprinter \(Receipt\)/);
  await tap(/^Quầy/);
  await see(vi.text_sent_to_printer);
  const { rows = [] } = backend.printers.state.papers[0] ?? {};
  const width = 576;
  expect(rows).toHaveLength(Math.round((shown.height * width) / shown.width));
  expect([rows[0], rows.at(-1)]).toEqual([Buffer.alloc(width / 8, 0xff), Buffer.alloc(width / 8)]);
});
