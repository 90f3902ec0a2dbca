import * as LocalAuthentication from 'expo-local-authentication';
import type { BiometricOutcome, Biometrics, BiometricSensor, BiometricType } from './types';

export type { Biometrics, BiometricSensor, BiometricType } from './types';

const { AuthenticationType } = LocalAuthentication;

const typeNames: Record<LocalAuthentication.AuthenticationType, BiometricType> = {
  [AuthenticationType.FINGERPRINT]: 'fingerprint',
  [AuthenticationType.FACIAL_RECOGNITION]: 'face',
  [AuthenticationType.IRIS]: 'generic',
};

/** What says something about the user; all else says that there was no attempt. */
const outcomes: ReadonlyMap<string, BiometricOutcome> = new Map([
  ['authentication_failed', 'refused'],
  ['lockout', 'refused'],
  ['user_cancel', 'closed'],
  ['user_fallback', 'closed'],
]);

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
      return result.success ? 'recognised' : (outcomes.get(result.error) ?? 'failed');
    } catch {
      return 'failed';
    }
  },
};
