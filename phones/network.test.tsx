import { Connection, printer } from '@/platform/printer';
import { Printers } from '../backend/printers';
import { SILENT } from './natives/sockets';

const printers = new Printers();
beforeAll(async () => {
  await printers.listen('127.0.0.1');
  jest.useFakeTimers();
});
afterAll(async () => {
  jest.useRealTimers();
  await printer.disconnect();
  await printers.stop();
});

const at = (address = '') => ({ connection: Connection.NETWORK, brand: 'Xprinter (Receipt)', address, name: 'Quầy' });

test('printers that do not answer hold up no other one', async () => {
  for (const _try of ['first', 'second']) {
    const connecting = printer.connect(at(SILENT));
    await jest.advanceTimersByTimeAsync(15_000);
    expect(await connecting).toBe(false);
  }
  const answering = printers.list().find(({ name }) => name === 'TCP');
  expect(await printer.connect(at(answering?.address))).toBe(true);
}, 10_000);
