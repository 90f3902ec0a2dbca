import * as LocalAuthentication from 'expo-local-authentication';
import type { Biometrics, BiometricSensor, BiometricType } from './types';

export type { Biometrics, BiometricSensor, BiometricType } from './types';

const { AuthenticationType } = LocalAuthentication;

const typeNames: Record<LocalAuthentication.AuthenticationType, BiometricType> = {
  [AuthenticationType.FINGERPRINT]: 'fingerprint',
  [AuthenticationType.FACIAL_RECOGNITION]: 'face',
  [AuthenticationType.IRIS]: 'generic',
};

/** Outcomes that say something about the user; all others say that there was no attempt. */
const refusals: ReadonlySet<string> = new Set(['authentication_failed', 'lockout']);

async function readSensor(): Promise<BiometricSensor> {
  if (!(await LocalAuthentication.isEnrolledAsync())) return { available: false };
  const [first, ...others] = await LocalAuthentication.supportedAuthenticationTypesAsync();
  if (first === undefined) return { available: false };
  return { available: true, type: others.length ? 'generic' : typeNames[first] };
}

export const biometrics: Biometrics = {
  sensor: () => readSensor().catch(() => ({ available: false })),
  async prompt(promptMessage, cancelLabel) {
    try {
      const result = await LocalAuthentication.authenticateAsync({
        promptMessage,
        cancelLabel,
        disableDeviceFallback: true,
      });
      if (result.success) return true;
      return refusals.has(result.error) ? false : undefined;
    } catch {
      return undefined;
    }
  },
};
