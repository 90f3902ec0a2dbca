import { requestForegroundPermissionsAsync } from 'expo-location';

export type Permission = 'granted' | 'denied' | 'blocked';

/** Asks whether the app may know where the device is. "blocked" is refused for good: the system asks no more. */
export async function askForLocation(): Promise<Permission> {
  const { granted, canAskAgain } = await requestForegroundPermissionsAsync();
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}
