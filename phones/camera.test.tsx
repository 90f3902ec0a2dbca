import { fireEvent, render, screen } from '@testing-library/react-native';
import { strings } from '@/core/texts';
import { KWBReadQRCode } from '@/ui/scanner/KWBReadQRCode';
import { find, see } from './hands';
import { camera } from './natives/expo';

beforeAll(() => jest.useFakeTimers());
afterAll(() => jest.useRealTimers());

test('a refused camera is told', async () => {
  camera.isAllowed = false;
  render(<KWBReadQRCode />);
  await see(new RegExp(strings('text_allow_camera')));
  camera.isAllowed = true;
});

const picture = () => find(() => screen.root.find(({ type }) => String(type).endsWith('ExpoCamera')));

test('where the camera cannot be started the code is typed', async () => {
  render(<KWBReadQRCode />);
  fireEvent(await picture(), 'mountError', { nativeEvent: { message: 'Camera could not be started' } });
  await find(() => screen.getByTestId('typed-code'));
});

test('a ticket that lies still before the camera counts once', async () => {
  const taken: string[] = [];
  render(<KWBReadQRCode onScanned={({ value }) => taken.push(value)} />);
  const view = await picture();
  const ticket = { type: 'qr', data: 'V10001', cornerPoints: [{ x: 1, y: 1 }] };
  for (let frame = 0; frame < 90; frame += 1) {
    fireEvent(view, 'barcodeScanned', { nativeEvent: ticket });
    await jest.advanceTimersByTimeAsync(33);
  }
  expect(taken).toEqual(['V10001']);
});
