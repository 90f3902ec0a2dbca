import * as Application from 'expo-application';
import * as Hardware from 'expo-device';
import { getLocales } from 'expo-localization';
import { Platform } from 'react-native';
import type { Device } from './types';

export type { Device, DeviceIdentity } from './types';

const isAndroid = Platform.OS === 'android';

async function uniqueId(): Promise<string | false> {
  const id = isAndroid ? Application.getAndroidId() : await Application.getIosIdForVendorAsync();
  return id || false;
}

export const device: Device = {
  os: isAndroid ? 'android' : 'ios',
  appVersion: Application.nativeApplicationVersion ?? '',
  buildVersion: Application.nativeBuildVersion ?? '',
  isTablet: Hardware.deviceType === Hardware.DeviceType.TABLET,
  locale: () => getLocales()[0].languageTag,
  identity: async () => ({
    brand: Hardware.brand ?? '',
    systemVersion: Hardware.osVersion ?? '',
    uniqueId: await uniqueId(),
    deviceId: Hardware.modelId ?? Hardware.modelName ?? '',
    deviceName: Hardware.deviceName ?? '',
    device: Hardware.designName ?? '',
    manufacturer: Hardware.manufacturer ?? '',
    isEmulator: !Hardware.isDevice,
  }),
};
