import { later } from '../later';
import type { CameraAccess } from './types';

export type { CameraAccess, CameraViewProps } from './types';

/** Loaded when it is first shown. */
export const CameraView = later(() => import('./BrowserCamera'));

const wasRefused = (error: unknown) => error instanceof DOMException && error.name === 'NotAllowedError';

export const cameraAccess: CameraAccess = {
  async isGranted() {
    try {
      return (await navigator.permissions.query({ name: 'camera' })).state === 'granted';
    } catch {
      return false;
    }
  },
  async request() {
    try {
      const stream = await navigator.mediaDevices.getUserMedia({ video: true });
      stream.getTracks().forEach((track) => track.stop());
      return true;
    } catch (error) {
      return !wasRefused(error);
    }
  },
};
