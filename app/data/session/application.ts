import { refreshSession, type RefreshOutcome } from '@/core/http';
import { abilitiesOf, appAbility } from '@/core/permissions';
import { AppSession, endSession, isTokenExpired, keyStore, onSessionCleared, sameSession } from '@/core/session';
import { EventTracker } from '@/core/tracking';
import { events } from '@/data/events';
import { forgetPushToken, startLive } from '@/data/live';
import { chosenCompany, enterCompany, KWBSyncHandler, type CompanyChoice } from '@/data/sync';
import { CacheManager } from './remoteSwitches';

const SIGN_OUT_DELAY = 100;

onSessionCleared(() => appAbility.update([]));

/** Operations on the whole app that screens ask for. */
export const KWBHelper = {
  /** Staff of the maker go on in another company, and everything is read anew. */
  async switchCompany({ id, name, fullName, companyCode }: CompanyChoice) {
    keyStore.set({ '@app_company': JSON.stringify({ id, name, fullName, companyCode }) });
    enterCompany({ ...AppSession.userInfo, ...chosenCompany() });
    if ((await KWBHelper.refreshApplication()) === 'refused') return;
    startLive();
    await KWBSyncHandler.sync();
  },

  /** Signs the user out. */
  resetApplication() {
    const isCurrent = sameSession();
    setTimeout(() => {
      if (!isCurrent()) return;
      EventTracker.removeUserId();
      void forgetPushToken();
      events.emit('RETARGET_APPLICATION');
      endSession();
    }, SIGN_OUT_DELAY);
  },

  /** Renews an expired token. A service that cannot be reached leaves the session as it is. */
  async refreshApplication(): Promise<RefreshOutcome['outcome'] | 'valid'> {
    if (!isTokenExpired()) return 'valid';
    return (await refreshSession()).outcome;
  },

  /** Fills the abilities from the user's permissions. */
  reactionApplication() {
    appAbility.update(abilitiesOf(AppSession.userInfo.info ?? ''));
  },
};

// The synchronisation brings new rights and switches at any time, whatever screen is open.
events.on('SYNC_CONFIG', KWBHelper.reactionApplication);
events.on('SYNC_SERVICE', () => {
  AppSession.appServicesRead = true;
  CacheManager.cacheServices();
});
