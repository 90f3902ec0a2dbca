import { tracking } from '@/platform/tracking';
import { AppSession, sameSession, isAdmitted } from '@/core/session';
import { KWBDatabase } from '@/data/database';
import { events } from '@/data/events';
import { startLive } from '@/data/live';
import { KWBFetch, KWBSyncHandler } from '@/data/sync';
import type { SubAccount } from '@/core/services';
import { readAgents, switchAgent } from './agents';
import { KWBHelper } from './application';
import { ifSoon } from './patience';
import { CacheManager } from './remoteSwitches';
import { restoreSession } from './restore';

export interface StartQuestions {
  /** Which office the user sells for; asked again until there is an answer. */
  chooseAgent(agents: SubAccount[]): Promise<SubAccount>;
  /** The profile cannot be read: resolves when the user wants another try. */
  tryAgain(): Promise<void>;
}

async function ensureProfile(tryAgain: StartQuestions['tryAgain'], isCurrent: () => boolean) {
  while (isCurrent() && AppSession.userInfo.id === undefined) {
    const userInfo = await KWBFetch.fetchProfile(AppSession.userToken);
    if (!userInfo && isCurrent()) await tryAgain();
  }
}

/**
 * Everything between a known token and the open tabs: restores the session, settles for whom the user sells, renews
 * an expired token and judges the profile. With a valid token and a chosen office it asks no service.
 */
export async function startSession(ask: StartQuestions): Promise<'started' | 'refused' | 'ended'> {
  await KWBDatabase.open();
  restoreSession();
  const isCurrent = sameSession();
  CacheManager.cacheServices();

  if (!AppSession.agentId) {
    const agents = await readAgents();
    if (agents.length > 0 && isCurrent()) await switchAgent(await ask.chooseAgent(agents));
  }
  await ensureProfile(ask.tryAgain, isCurrent);
  if (!isCurrent()) return 'ended';

  KWBHelper.reactionApplication();
  if ((await ifSoon(KWBHelper.refreshApplication())) === 'refused' || !isCurrent()) return 'ended';
  if (!isAdmitted(AppSession.userInfo)) return 'refused';

  // Whatever the answer, and also without one.
  await tracking.request().catch(() => false);
  if (!isCurrent()) return 'ended';
  events.emit('TAB_HOME');
  startLive();
  void KWBSyncHandler.sync();
  return 'started';
}
