import { biometrics, type BiometricSensor } from '@/platform/biometrics';
import { keyStore, lastSignIn, type Credential } from '@/core/session';

/** What the device knows of whoever signed in last. */
export interface Remembered {
  username: string;
  credential?: Credential;
  /** Missing when signing in with it is switched off. */
  sensor?: BiometricSensor;
}

export async function readRemembered(): Promise<Remembered> {
  const sensor = await biometrics.sensor();
  const { '@user_username': username = '', '@biometric_trigger': trigger } = keyStore.getMany([
    '@user_username',
    '@biometric_trigger',
  ]);
  return { username, credential: lastSignIn.read(), sensor: trigger === 'true' ? sensor : undefined };
}
