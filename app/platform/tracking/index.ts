import { getTrackingPermissionsAsync, requestTrackingPermissionsAsync } from 'expo-tracking-transparency';
import type { Tracking } from './types';

export type { Tracking } from './types';

export const tracking: Tracking = {
  isGranted: async () => (await getTrackingPermissionsAsync()).granted,
  request: async () => (await requestTrackingPermissionsAsync()).granted,
};
