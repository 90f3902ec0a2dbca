export interface DeviceIdentity {
  brand: string;
  systemVersion: string;
  /** false when the platform gives none */
  uniqueId: string | false;
  deviceId: string;
  deviceName: string;
  device: string;
  manufacturer: string;
  isEmulator: boolean;
}

export interface Device {
  /** What the services are told; a browser counts as an Android phone. */
  os: 'android' | 'ios';
  appVersion: string;
  buildVersion: string;
  isTablet: boolean;
  /** The identifier of the user's language and region, such as "vi_VN" or "en-US". */
  locale(): string;
  identity(): Promise<DeviceIdentity>;
}
