import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  getLastKnownPositionAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import type { DeviceLocation, Place } from './types';

export type { DeviceLocation, Permission, Place } from './types';

const PATIENCE = 5000;
const FRESH = 1000;

/** The system itself may look for a position for as long as it likes. */
async function within<Found>(search: Promise<Found>): Promise<Found | undefined> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const end = new Promise<undefined>((resolve) => {
    timer = setTimeout(() => resolve(undefined), PATIENCE);
  });
  try {
    return await Promise.race([search, end]);
  } catch {
    return undefined;
  } finally {
    clearTimeout(timer);
  }
}

const look = (accuracy: Accuracy) => getCurrentPositionAsync({ accuracy, mayShowUserSettingsDialog: false });
const lookRoughly = async () => (await getLastKnownPositionAsync({ maxAge: FRESH })) ?? look(Accuracy.Low);

export const location: DeviceLocation = {
  isGranted: async () => (await getForegroundPermissionsAsync()).granted,
  async ask() {
    const { granted, canAskAgain } = await requestForegroundPermissionsAsync();
    if (granted) return 'granted';
    return canAskAgain ? 'denied' : 'blocked';
  },
  async find(): Promise<Place | undefined> {
    const found = (await within(look(Accuracy.High))) ?? (await within(lookRoughly()));
    return found && { latitude: found.coords.latitude, longitude: found.coords.longitude };
  },
};
