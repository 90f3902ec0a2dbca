import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Connection, printer, type BluetoothDevice, type Readiness } from '@/platform/printer';
import { keyStore } from '@/core/session';
import { strings } from '@/core/texts';
import { renderLayers } from '../overlay/renderLayers';
import type { SheetHandle } from '../sheets';
import { networkPrinters, printersOf } from './devices';
import { manufacturersFor, offered } from './manufacturers';
import { printerPreferences } from './preferences';
import PrinterSheet from './PrinterSheet';

const none = { receipts: false, labels: false };
const names = (found: readonly { text: string }[]) => found.map(({ text }) => text);
const maker = (name: string) => manufacturersFor(none).find(({ text }) => text === name) ?? manufacturersFor(none)[0];

test.each([
  ['Android over Bluetooth', none, Connection.BLUETOOTH, 'android', ['Sunmi', 'HPRT', 'Xprinter', 'Others']],
  ['iPhones over Bluetooth', none, Connection.BLUETOOTH, 'ios', ['HPRT', 'Xprinter', 'Others']],
  ['the network without its features', none, Connection.NETWORK, 'android', []],
  ['receipts', { ...none, receipts: true }, Connection.NETWORK, 'ios', ['Xprinter (Receipt)', 'ZyWell (Receipt)']],
  ['labels', { ...none, labels: true }, Connection.NETWORK, 'android', ['Xprinter (Label)', 'ResPos (Label)']],
] as const)('makers for %s', (_what, features, connection, os, expected) => {
  expect(names(offered(manufacturersFor(features), connection, os))).toEqual(expected);
});

test.each([
  ['Sunmi', ['InnerPrinter']],
  ['HPRT', ['HM-A300']],
  ['Xprinter', ['InnerPrinter', 'HM-A300', 'XP-1', 'tai nghe', '']],
  ['Others', ['InnerPrinter', 'XP-1']],
])('%s is known by the names of its devices', (name, expected) => {
  const devices = ['InnerPrinter', 'HM-A300', 'XP-1', 'tai nghe', '', undefined].map((one, id) => ({
    id: `${id}`,
    name: one,
  }));
  const chosen = maker(name);
  expect(chosen && printersOf(devices, chosen).map((device) => device.name)).toEqual(expected);
});

test('the addresses of network printers are read as they were typed', () => {
  expect(networkPrinters('Quầy|10.0.0.5|XP~Tem|10.0.0.6')).toEqual([
    { name: 'Quầy', address: '10.0.0.5', pattern: 'XP' },
    { name: 'Tem', address: '10.0.0.6', pattern: '' },
  ]);
});

describe('the sheet', () => {
  const sheet = createRef<SheetHandle>();
  const printed = jest.fn();
  let readiness: Readiness;
  let devices: BluetoothDevice[];
  let isReachable: boolean;
  let connect: jest.SpyInstance;
  let disconnect: jest.SpyInstance;

  beforeEach(() => {
    [readiness, devices, isReachable] = ['ready', [{ id: 'a', name: 'HM-1' }], true];
    keyStore.remove(['@printer_device', '@printer_ble_trigger']);
    jest.restoreAllMocks();
    printed.mockReset();
    jest.spyOn(printer, 'prepare').mockImplementation(async () => readiness);
    jest.spyOn(printer, 'findDevices').mockImplementation(async (show) => show(devices));
    connect = jest.spyOn(printer, 'connect').mockImplementation(async () => isReachable);
    disconnect = jest.spyOn(printer, 'disconnect').mockResolvedValue(undefined);
  });

  async function open() {
    renderLayers(<PrinterSheet ref={sheet} title="Chọn" onPrinted={printed} />);
    await act(async () => undefined);
  }
  const press = (name: string) => act(async () => fireEvent.press(screen.getByText(name)));

  test.each([
    ['off', 'error_bluetooth_off'],
    ['denied', 'error_bluetooth_denied'],
    ['blocked', 'message_alert_block_permission'],
  ] as const)('says that Bluetooth is %s, and tries again', async (found, text) => {
    readiness = found;
    await open();
    expect(screen.getByText(strings(text))).toBeTruthy();
    readiness = 'ready';
    await act(async () => fireEvent.press(screen.getByText(strings('button_try_again'))));
    await act(async () => new Promise((resolve) => setTimeout(resolve, 400)));
    expect(screen.getByText('HPRT')).toBeTruthy();
  });

  test('tells of nothing paired, and of a printer that does not answer', async () => {
    devices = [];
    await open();
    await press('HPRT');
    expect(screen.getByText(strings('error_no_bluetooth_printer'))).toBeTruthy();
    [devices, isReachable] = [[{ id: 'a', name: 'HM-1' }], false];
    await press('HPRT');
    await press('HM-1');
    expect(screen.getByText(strings('error_connect_printer'))).toBeTruthy();
    expect(printed).not.toHaveBeenCalled();
  });

  test('connects the printer of the settings by itself, also one that was chosen meanwhile', async () => {
    const choose = (id: string) => {
      const manufacturer = maker('HPRT');
      if (manufacturer)
        printerPreferences.choose({ connection: Connection.BLUETOOTH, manufacturer, device: { id, name: id } });
    };
    choose('first');
    await open();
    choose('second');
    await act(async () => sheet.current?.show());
    expect(connect.mock.calls.map(([{ address }]) => address as string)).toEqual(['first', 'second']);
    expect(printed).toHaveBeenCalledTimes(2);
  });

  test.each([
    ['true', 0],
    ['false', 1],
  ])('closing lets the printer go unless it is kept: %s', async (isKept, times) => {
    keyStore.set({ '@printer_ble_trigger': isKept });
    await open();
    await press('HPRT');
    await press('HM-1');
    await act(async () => fireEvent.press(screen.getByLabelText(strings('button_back'))));
    expect(disconnect).toHaveBeenCalledTimes(times);
  });
});
