import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { biometrics, type BiometricSensor } from '@/platform/biometrics';
import { Toast } from '@/core/dialogs';
import { keyStore } from '@/core/session';
import { BiometricSwitch } from './BiometricSwitch';

const open = async (sensor: BiometricSensor) => {
  jest.spyOn(biometrics, 'sensor').mockResolvedValue(sensor);
  render(<BiometricSwitch />);
  await act(async () => undefined);
};

test.each([
  ['recognised', 'true', 0],
  ['refused', 'false', 1],
  ['closed', 'false', 1],
  ['failed', 'false', 0],
] as const)('sign-in by sensor, once its prompt has %s', async (outcome, stored, toasts) => {
  keyStore.set({ '@biometric_trigger': 'false' });
  const toast = jest.spyOn(Toast, 'show').mockClear();
  jest.spyOn(biometrics, 'prompt').mockResolvedValue(outcome);
  await open({ available: true, type: 'face' });
  await act(async () => fireEvent(screen.getByRole('switch'), 'valueChange', true));
  expect([keyStore.get('@biometric_trigger'), toast.mock.calls.length]).toEqual([stored, toasts]);
  expect(screen.getByRole('switch').props.value).toBe(stored === 'true');
});

test.each<[string, BiometricSensor]>([
  ['no sensor', { available: false }],
  ['a sensor of no known kind', { available: true }],
])('a device with %s offers nothing', async (_title, sensor) => {
  await open(sensor);
  expect(screen.queryByRole('switch')).toBeNull();
});
