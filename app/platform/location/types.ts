export type Permission = 'granted' | 'denied' | 'blocked';

/** In degrees. */
export interface Place {
  latitude: number;
  longitude: number;
}

export interface DeviceLocation {
  isGranted(): Promise<boolean>;
  /** Asks whether the app may know where the device is. "blocked" is refused for good: the system asks no more. */
  ask(): Promise<Permission>;
  /** Where the device is: precisely, else roughly. Nothing when it does not know within some seconds. */
  find(): Promise<Place | undefined>;
}
