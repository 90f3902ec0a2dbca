import type { Device } from './types';

export type { Device, DeviceIdentity } from './types';

const ID_KEY = 'device-id';

/** Made once for each browser. It outlives a sign-out, or every sign-in would come from a new device. */
function browserId(): string {
  const known = localStorage.getItem(ID_KEY);
  if (known) return known;
  const bytes = crypto.getRandomValues(new Uint8Array(16));
  const id = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
  localStorage.setItem(ID_KEY, id);
  return id;
}

export const device: Device = {
  os: 'android',
  appVersion: '1.0.0',
  buildVersion: '1',
  isTablet: false,
  locale: () => (typeof navigator === 'undefined' ? '' : navigator.language),
  identity: async () => ({
    brand: 'Browser',
    systemVersion: /Chrome\/(\d+)/.exec(navigator.userAgent)?.[1] ?? '',
    uniqueId: browserId(),
    deviceId: navigator.platform,
    deviceName: 'Browser',
    device: 'browser',
    manufacturer: navigator.vendor,
    isEmulator: false,
  }),
};
