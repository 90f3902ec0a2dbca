import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { encode } from 'jpeg-js';
import { Platform } from 'react-native';
import { printer } from '@/platform/printer';
import { spoken } from '@/platform/printer/languages';
import { keyStore } from '@/core/session';
import { strings, type TextKey } from '@/core/texts';
import { usePrinting } from '@/printing/frame';
import { choosePaper, papers, printerPreferences } from '@/ui/printer';
import { manufacturersFor } from '@/ui/printer/manufacturers';
import { renderLayers } from '@/ui/overlay/renderLayers';
import { air, loseLink, restart } from './natives/bluetooth';

const size = { width: 384, height: 200 };
const stripes = Buffer.alloc(size.width * size.height * 4, 255).fill(0, 0, size.width * 4 * 50);
const picture = encode({ ...size, data: stripes }, 90).data.toString('base64');
const page = Array.from(spoken('HPRT', { ...size, uri: picture }).bytes);

function Counter() {
  const { printButton, chooser } = usePrinting({ takePage: async () => picture });
  return (
    <>
      {printButton}
      {chooser}
    </>
  );
}

const see = (text: string) => waitFor(() => screen.getByText(text), { timeout: 20_000 });
const read = (text: TextKey) => see(strings(text));
const press = async (text: string) => {
  const found = await see(text);
  await act(async () => fireEvent.press(found));
};
const open = () => press(strings('button_print'));

async function choose() {
  await open();
  await press('HPRT');
  await press(air.printer.name);
}

/** The printer that was chosen in the settings, under the name that the phone shows. */
function remember() {
  const manufacturer = manufacturersFor({ receipts: false, labels: false }).find(({ text }) => text === 'HPRT');
  const { id, name } = air.printer;
  if (manufacturer) printerPreferences.choose({ connection: 0, manufacturer, device: { id, name } });
}

// Waiting for a silent printer takes no time here.
beforeAll(() => jest.useFakeTimers());
afterAll(() => jest.useRealTimers());
beforeEach(async () => {
  await printer.disconnect();
  restart();
  keyStore.remove(['@printer_device']);
  if (papers[0]) choosePaper(papers[0]);
});

test.each(['Write', 'WriteWithoutResponse'])(
  'a printer is found, chosen and gets the whole page by %s',
  async (way) => {
    air.printer.properties = { [way]: way };
    renderLayers(<Counter />);
    await choose();
    await read('text_sent_to_printer');
    expect(air.printer.received).toEqual(page);
  },
);

test('the remembered printer prints right after the start, while the phone still wakes its Bluetooth', async () => {
  remember();
  renderLayers(<Counter />);
  await open();
  await read('text_sent_to_printer');
  expect(air.printer.received).toEqual(page);
});

const refusal = 'message_alert_block_permission';
test.each([
  ['switched off', { isOn: false }, 'error_bluetooth_off'],
  ['refused for good', { isAllowed: false }, refusal],
  ['refused while the question is open', { isAllowed: false, hesitation: 3000 }, refusal],
] as const)('Bluetooth that is %s is told', async (_what, state, text) => {
  Object.assign(air, state);
  remember();
  renderLayers(<Counter />);
  await open();
  await read(text);
  expect(air.printer.received).toEqual([]);
});

test('a printer that went away is told, and prints once it is back', async () => {
  renderLayers(<Counter />);
  await choose();
  await read('text_sent_to_printer');
  loseLink();
  await press(air.printer.name);
  await read('error_connect_printer');
  air.printer.isInReach = true;
  await press(air.printer.name);
  await read('text_sent_to_printer');
  expect(air.printer.received).toEqual([...page, ...page]);
});

test('a device that is no printer is let go', async () => {
  air.printer.properties = { Read: 'Read' };
  renderLayers(<Counter />);
  await choose();
  await read('error_connect_printer');
  expect([Platform.OS, air.printer.isLinked]).toEqual([Platform.OS, false]);
});
