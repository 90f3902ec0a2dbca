import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { cameraAccess } from '@/platform/camera';
import { lifecycle, type AppState } from '@/platform/lifecycle';
import { KWBReadQRCode } from './KWBReadQRCode';

let showCode: (text: string) => void = () => undefined;
let becomes: (state: AppState) => void = () => undefined;

jest.mock('@/platform/camera', () => ({
  cameraAccess: { isGranted: jest.fn(), request: jest.fn() },
  CameraView: ({ onCode, torch }: { onCode: (text: string) => void; torch: boolean }) => {
    showCode = onCode;
    return torch ? 'bright' : 'dark';
  },
}));

const isGranted = jest.mocked(cameraAccess.isGranted);
const request = jest.mocked(cameraAccess.request);
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(lifecycle, 'subscribe').mockImplementation((handler) => {
    becomes = handler;
    return () => undefined;
  });
});
afterEach(() => jest.useRealTimers());

test('a code held before the camera counts once, and again after a pause', async () => {
  isGranted.mockResolvedValue(true);
  const taken: string[] = [];
  render(<KWBReadQRCode onScanned={({ value }) => taken.push(value)} />);
  await wait(1000);
  for (let frame = 0; frame < 10; frame += 1) {
    showCode('A1');
    await wait(100);
  }
  showCode('B2');
  expect(taken).toEqual(['A1']);
  await wait(301);
  showCode('B2');
  expect(taken).toEqual(['A1', 'B2']);
  expect(request).not.toHaveBeenCalled();
});

test('a code that a phone reports twice a second counts once while it lies still, and another one in between', async () => {
  isGranted.mockResolvedValue(true);
  const taken: string[] = [];
  render(<KWBReadQRCode onScanned={({ value }) => taken.push(value)} />);
  await wait(1000);
  for (const code of ['A1', 'A1', 'A1', 'B2', 'B2', 'A1']) {
    showCode(code);
    await wait(540);
  }
  expect(taken).toEqual(['A1', 'B2', 'A1']);
  await wait(1001);
  showCode('A1');
  expect(taken).toHaveLength(4);
});

test('a code that has to wait is taken as soon as it can be', async () => {
  isGranted.mockResolvedValue(true);
  const offered: string[] = [];
  let isBusy = true;
  render(<KWBReadQRCode onScanned={({ value }) => offered.push(value) > 0 && !isBusy} />);
  await wait(1000);
  showCode('A1');
  showCode('A1');
  isBusy = false;
  showCode('A1');
  showCode('A1');
  expect(offered).toHaveLength(3);
});

test('after a refusal the user is not asked again at once; allowed in the settings, the camera opens by itself', async () => {
  isGranted.mockResolvedValue(false);
  request.mockImplementation(async () => {
    // The system's question covers the app until it is answered.
    becomes('background');
    return false;
  });
  render(<KWBReadQRCode />);
  await wait(1000);
  await act(async () => becomes('active'));
  expect(request).toHaveBeenCalledTimes(1);
  expect(screen.getByText(/máy ảnh/)).toBeTruthy();

  isGranted.mockResolvedValue(true);
  await act(async () => becomes('background'));
  await act(async () => becomes('active'));
  expect(screen.queryByText(/máy ảnh/)).toBeNull();
  fireEvent.press(screen.getByRole('button'));
  expect(screen.toJSON()).toMatchObject({ children: expect.arrayContaining(['bright']) });
});

test('a reader that is gone within a second never asks for the camera', async () => {
  const { unmount } = render(<KWBReadQRCode />);
  await wait(900);
  unmount();
  await wait(1000);
  expect(isGranted).not.toHaveBeenCalled();
});
