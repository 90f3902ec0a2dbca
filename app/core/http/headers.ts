import { device } from '@/platform/device';
import { TimeUtil } from '@/core/dates';
import { KWBCache, KWBNative } from '@/core/runtime';
import { AppSession } from '@/core/session';
import { AppEnvironment } from '@/core/settings';
import { I18n } from '@/core/texts';

const PRODUCT = AppEnvironment.PRODUCT_NAME.toLowerCase();

/** Browsers refuse header values beyond Latin-1. */
const headerText = (text: string) => (/^[\x20-\x7e]*$/.test(text) ? text : encodeURIComponent(text));

/** Who and what sends the request: expected by every service. */
export function identityHeaders(product = PRODUCT): Record<string, string> {
  const { userInfo, userUsername, currentRouteName, appLocation } = AppSession;
  const sender = [
    userInfo.companyId || 'companyId',
    userUsername || 'username',
    currentRouteName,
    KWBNative.buildVersion,
  ].join('-');
  const language = I18n.language;
  const identification = {
    appVersion: KWBNative.appVersion,
    buildVersion: KWBNative.buildVersion,
    imei: KWBNative.imei,
    platform: device.os,
    uniqueId: KWBCache.uniqueId,
    deviceId: KWBCache.deviceId,
    deviceName: KWBCache.deviceName,
    manufacturer: KWBCache.manufacturer,
    isEmulator: KWBCache.isEmulator,
    language,
    timezone: TimeUtil.getTimezone(),
  };
  return {
    Accept: 'application/json',
    'Content-Type': 'application/json; charset=UTF-8',
    productname: product,
    'origin-request-product': product,
    'origin-request-id': headerText(sender),
    'x-location': `${appLocation?.latitude ?? 0},${appLocation?.longitude ?? 0}`,
    'x-device': KWBCache.deviceId,
    'Accept-Language': language ?? '',
    Identification: headerText(JSON.stringify(identification)),
  };
}
