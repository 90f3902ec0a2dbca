import { quiet, refreshSession, type RefreshOutcome } from '@/core/http';
import { abilitiesOf, appAbility } from '@/core/permissions';
import { KWBNotification } from '@/core/services';
import { AppSession, clearCompanyData, endSession, isTokenExpired, keyStore, onSessionCleared } from '@/core/session';
import { EventTracker } from '@/core/tracking';
import { events } from '@/data/events';

const SIGN_OUT_DELAY = 100;

onSessionCleared(() => appAbility.update([]));

/** The push token goes while the session can still prove whose it is; nobody waits for the answer. */
function deletePushToken() {
  const token = keyStore.get('@fcm_token');
  if (!token) return;
  const owner_id = AppSession.userInfo.personId;
  void KWBNotification.deleteToken({ owner_id, token, channel: 'OPX', project: 'tolvan-manager' }, quiet);
}

/** Operations on the whole app that screens ask for. */
export const KWBHelper = {
  /** After a change of company: the former company's data goes, and what is on screen loads anew. */
  retargetApplication() {
    events.emit('RETARGET_APPLICATION');
    clearCompanyData();
  },

  /** Signs the user out. */
  resetApplication() {
    const { generation } = AppSession;
    setTimeout(() => {
      if (generation !== AppSession.generation) return;
      EventTracker.removeUserId();
      deletePushToken();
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
