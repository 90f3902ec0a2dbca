import { device } from '@/platform/device';
import { KWBCache, KWBNative } from '@/core/runtime';

/** Tells the services who sends their requests. When the device does not say, the fields stay empty. */
export async function readIdentity() {
  try {
    const identity = await device.identity();
    Object.assign(KWBCache, identity, {
      deviceId: encodeURIComponent(identity.deviceId),
      deviceName: encodeURIComponent(identity.deviceName),
      device: encodeURIComponent(identity.device),
      manufacturer: encodeURIComponent(identity.manufacturer),
    });
    KWBNative.imei = identity.uniqueId || '';
  } catch {
    // A request without an identity is answered all the same.
  }
}
