import type { Biometrics } from './types';

export type { Biometrics, BiometricSensor, BiometricType } from './types';

export const biometrics: Biometrics = {
  sensor: async () => ({ available: false }),
  prompt: async () => 'failed',
};
