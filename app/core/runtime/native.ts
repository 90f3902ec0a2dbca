import { makeAutoObservable } from 'mobx';
import { device } from '@/platform/device';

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
  },
  { appVersion: false, buildVersion: false, imei: false },
  { autoBind: true },
);
