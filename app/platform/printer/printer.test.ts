import { encode } from 'jpeg-js';
import { Printers } from '../../../backend/printers';
import { openNetwork } from './network';
import { createPrinter } from './printer';
import { Connection, type Link, type Open, type PrinterTarget } from './types';

// The library for phones has the interface of Node's own sockets.
jest.mock('react-native-tcp-socket', () => ({ default: jest.requireActual('node:net'), __esModule: true }));

const printers = new Printers();
beforeAll(() => printers.listen('127.0.0.1'));
afterAll(() => printers.stop());

const [WIDTH, HEIGHT] = [384, 900];

/** White with a black staircase that tells each row from the next. */
function staircase(scale = 1) {
  const [width, height] = [WIDTH * scale, HEIGHT * scale];
  const data = Buffer.alloc(width * height * 4, 255);
  for (let y = 0; y < height; y += 1) {
    const steps = 32 * scale * (1 + Math.floor(y / (100 * scale)));
    for (let x = 0; x < steps; x += 1) data.fill(0, (y * width + x) * 4, (y * width + x) * 4 + 3);
  }
  return encode({ width, height, data }, 90).data.toString('base64');
}

const unused: Open = async () => undefined;
const networkPrinter = () =>
  createPrinter({
    prepare: async () => 'ready',
    findDevices: async () => undefined,
    open: { [Connection.BLUETOOTH]: unused, [Connection.NETWORK]: openNetwork },
  });

function target(brand: string): PrinterTarget {
  const address = printers.list().find(({ name }) => name === 'TCP')?.address ?? '';
  return { connection: Connection.NETWORK, brand, address, name: 'TCP' };
}

const page = { width: WIDTH, height: HEIGHT };

/** How many dots of a row are black. */
const blackIn = (row: Buffer) => row.reduce((sum, byte) => sum + byte.toString(2).replace(/0/g, '').length, 0);

test.each([
  ['Xprinter (Receipt)', 'receipt', 1],
  ['ZyWell (Receipt)', 'receipt', 2],
  ['Xprinter (Label)', 'label', 1],
])('a page reaches %s over the network, dot by dot', async (brand, language, scale) => {
  const printer = networkPrinter();
  const chosen = target(brand);
  expect(await printer.connect(chosen)).toBe(true);
  expect(await printer.print(chosen, { ...page, uri: staircase(scale) })).toBe(true);
  const paper = printers.state.papers.at(-1);
  expect([paper?.language, paper?.rows.length]).toEqual([language, HEIGHT]);
  expect([0, 150, 450, 850].map((row) => blackIn(paper?.rows[row] ?? Buffer.of()))).toEqual([32, 64, 160, 288]);
  await printer.disconnect();
});

test('a printer that hangs up half-way has printed nothing, and is connected anew', async () => {
  const printer = networkPrinter();
  const chosen = target('Xprinter (Receipt)');
  await printer.connect(chosen);
  printers.state.failsNext = true;
  expect(await printer.print(chosen, { ...page, uri: staircase() })).toBe(false);
  expect(printer.connected()).toBeUndefined();
  expect(await printer.connect(chosen)).toBe(true);
  expect(await printer.print(chosen, { ...page, uri: staircase() })).toBe(true);
  await printer.disconnect();
  expect(await printer.connect({ ...chosen, address: '127.0.0.1:1' })).toBe(false);
});

test('a way is used again for the same printer only; another one is released first', async () => {
  const steps: string[] = [];
  const open =
    (kind: string): Open =>
    async (address, onLost) => {
      steps.push(`open ${kind} ${address}`);
      const link: Link = { write: async () => true, close: async () => void steps.push(`close ${address}`) };
      if (address === 'lost') onLost();
      return link;
    };
  const printer = createPrinter({
    prepare: async () => 'ready',
    findDevices: async () => undefined,
    open: { [Connection.BLUETOOTH]: open('ble'), [Connection.NETWORK]: open('lan') },
  });
  const first = { connection: Connection.BLUETOOTH, brand: 'HPRT', address: 'a', name: '' };
  await printer.connect(first);
  await printer.connect({ ...first });
  await printer.connect({ ...first, brand: 'Others' });
  await printer.connect({ ...first, connection: Connection.NETWORK });
  expect(await printer.print(first, { ...page, uri: staircase() })).toBe(false);
  expect(steps).toEqual(['open ble a', 'close a', 'open ble a', 'close a', 'open lan a']);
});
