export type BiometricType = 'face' | 'fingerprint' | 'generic';

export interface BiometricSensor {
  available: boolean;
  type?: BiometricType;
}

/** "refused": it is not the user; "closed": they gave up; "failed": the prompt could not be shown. */
export type BiometricOutcome = 'recognised' | 'refused' | 'closed' | 'failed';

export interface Biometrics {
  /** A device that cannot tell whether it has a sensor has none. */
  sensor(): Promise<BiometricSensor>;
  prompt(message: string, cancel: string): Promise<BiometricOutcome>;
}
