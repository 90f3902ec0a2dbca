import { JsonUtil } from '@/core/json';
import { AppSession, keyStore } from '@/core/session';
import { AppEnvironment, ServiceCode } from '@/core/settings';
import { ServiceHandler } from '@/data/database';
import { popupToShow } from '@/domain/remote';
import type { ImagePopupHandle } from './types';

/** Shows the first remotely configured picture that is due on a screen. */
export function showPicture(screen: 'TripDiagram' | 'OperatorV2', popup: ImagePopupHandle | null) {
  const [service] = ServiceHandler.getServiceByCode(ServiceCode.APP_CONFIG_ADS);
  const config = JsonUtil.parseJsonString(service?.defaultParam) as Record<string, unknown> | null;
  const picture = popupToShow(config?.[AppEnvironment.ROLE_APP.toLowerCase()], {
    screen,
    companyId: AppSession.userInfo.companyId ?? '',
    now: Date.now(),
    storedUnder: (key) => keyStore.get(key),
  });
  if (!picture || !popup) return;
  keyStore.set({ [picture.key]: picture.until });
  popup.show(picture.uri, picture.buttons);
}
