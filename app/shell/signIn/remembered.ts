import { biometrics, type BiometricSensor } from '@/platform/biometrics';
import { keyStore, lastSignIn, lastUsername, type Credential } from '@/core/session';

/** What the device knows of whoever signed in last. */
export interface Remembered {
  username: string;
  credential?: Credential;
  /** Missing when signing in with it is switched off. */
  sensor?: BiometricSensor;
}

export async function readRemembered(): Promise<Remembered> {
  const sensor = await biometrics.sensor();
  const isWanted = keyStore.get('@biometric_trigger') === 'true';
  return { username: lastUsername.read(), credential: lastSignIn.read(), sensor: isWanted ? sensor : undefined };
}
