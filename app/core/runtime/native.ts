import { makeAutoObservable } from 'mobx';
import { device } from '@/platform/device';
import { jpegSize } from './jpegSize';

/** What the device says of the app, and the one loading overlay. The overlay has no count: any hide closes it. */
export const KWBNative = makeAutoObservable(
  {
    isLoading: false,
    showLoading() {
      this.isLoading = true;
    },
    hideLoading() {
      this.isLoading = false;
    },
    appVersion: device.appVersion,
    buildVersion: device.buildVersion,
    imei: '',
    /** Measures a captured picture, a JPEG as Base64 text, before it is printed. */
    getSize(picture: string, done: (width: number, height: number) => void) {
      const [width, height] = jpegSize(picture) ?? [0, 0];
      done(width, height);
    },
  },
  { appVersion: false, buildVersion: false, imei: false, getSize: false },
  { autoBind: true },
);
