import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { biometrics } from '@/platform/biometrics';
import { Toast } from '@/core/dialogs';
import { BiometricRow } from './BiometricRow';
import type { Remembered } from './remembered';

const credential = { username: 'manager.demo', password: 'demo1234' };
const known: Remembered = { username: 'manager.demo', credential, sensor: { available: true, type: 'face' } };

test.each([
  ['recognised', 'recognised', 1, 0],
  ['not recognised', 'refused', 0, 1],
  ['who closes the prompt', 'closed', 0, 0],
] as const)('a user %s', async (_who, answer, signIns, refusals) => {
  jest.spyOn(biometrics, 'prompt').mockResolvedValue(answer);
  const toast = jest.spyOn(Toast, 'show').mockClear();
  const onRecognised = jest.fn();
  render(<BiometricRow known={known} onRecognised={onRecognised} />);
  await act(async () => fireEvent.press(screen.getByRole('button')));
  expect(onRecognised.mock.calls).toEqual(Array(signIns).fill([credential]));
  expect(toast).toHaveBeenCalledTimes(refusals);
});

test.each<[string, Partial<Remembered>]>([
  ['somebody else has signed in since', { username: 'seller.demo' }],
  ['nobody has', { credential: undefined }],
  ['it is switched off', { sensor: undefined }],
  ['the device has no sensor', { sensor: { available: false } }],
])('it is not offered when %s', (_why, change) => {
  render(<BiometricRow known={{ ...known, ...change }} onRecognised={jest.fn()} />);
  expect(screen.queryByRole('button')).toBeNull();
});
