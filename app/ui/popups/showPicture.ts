import { AppSession, keyStore } from '@/core/session';
import { ServiceCode } from '@/core/settings';
import { roleParameters } from '@/data/control';
import { popupToShow } from '@/domain/remote';
import type { ImagePopupHandle } from './types';

/** Shows the first remotely configured picture that is due on a screen. */
export function showPicture(screen: 'TripDiagram' | 'OperatorV2', popup: ImagePopupHandle | null) {
  const picture = popupToShow(roleParameters(ServiceCode.APP_CONFIG_ADS), {
    screen,
    companyId: AppSession.userInfo.companyId ?? '',
    now: Date.now(),
    storedUnder: (key) => keyStore.get(key),
  });
  if (!picture || !popup) return;
  keyStore.set({ [picture.key]: picture.until });
  popup.show(picture.uri, picture.buttons);
}
