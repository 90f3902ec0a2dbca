export type BiometricType = 'face' | 'fingerprint' | 'generic';

export interface BiometricSensor {
  available: boolean;
  type?: BiometricType;
}

export interface Biometrics {
  /** A device that cannot tell whether it has a sensor has none. */
  sensor(): Promise<BiometricSensor>;
  /** true: recognised; false: not recognised; nothing: the user closed the prompt, or it could not be shown. */
  prompt(message: string, cancel: string): Promise<boolean | undefined>;
}
