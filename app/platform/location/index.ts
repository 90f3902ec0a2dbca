import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  getLastKnownPositionAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import { withinTime } from '../withinTime';
import type { DeviceLocation, Place } from './types';

export type { DeviceLocation, Permission, Place } from './types';

/** The system itself may look for a position for as long as it likes. */
const PATIENCE = 5000;
const FRESH = 1000;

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
    const found = (await withinTime(look(Accuracy.High), PATIENCE)) ?? (await withinTime(lookRoughly(), PATIENCE));
    return found && { latitude: found.coords.latitude, longitude: found.coords.longitude };
  },
};
