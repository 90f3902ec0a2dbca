import { later } from '../later';
import type { CameraAccess } from './types';

export type { CameraAccess, CameraViewProps } from './types';

/** Loaded when it is first shown. */
export const CameraView = later(() => import('./PhoneCamera'));

export const cameraAccess: CameraAccess = {
  async isGranted() {
    const { Camera } = await import('expo-camera');
    return (await Camera.getCameraPermissionsAsync()).granted;
  },
  async request() {
    const { Camera } = await import('expo-camera');
    return (await Camera.requestCameraPermissionsAsync()).granted;
  },
};
