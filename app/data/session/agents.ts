import { quiet } from '@/core/http';
import { JsonUtil } from '@/core/json';
import { KWBAuth, type SubAccount } from '@/core/services';
import { AppSession, keyStore, sameSession, storeTokens } from '@/core/session';
import { storeUserInfo } from '@/data/sync';
import { ifSoon } from './patience';

/**
 * The offices that the user may sell for; none when they cannot be read. The first start after signing in waits for the
 * answer and tells of a failure. Later ones go on with what the device knows.
 */
export async function readAgents(): Promise<SubAccount[]> {
  const isCurrent = sameSession();
  const hasWorkedBefore = AppSession.companyInfo.id !== undefined;
  const asked = KWBAuth.getSubAccount({}, hasWorkedBefore ? quiet : undefined);
  const reply = await (hasWorkedBefore ? ifSoon(asked) : asked);
  const agents = reply?.ok ? [...JsonUtil.recordsIn<SubAccount>(reply.data.data)] : [];
  // Users without a choice sell for their own office. The next start need not wait for the question.
  if (reply?.ok && agents.length === 0 && isCurrent()) {
    keyStore.set({ '@agent_id': AppSession.userInfo.agentId ?? '' });
  }
  return agents;
}

/**
 * Goes on with the token of the chosen office. The profile names the former one, so it has to be read again. A refused
 * switch leaves the session as it was.
 */
export async function switchAgent({ id, agent_id }: SubAccount) {
  const isCurrent = sameSession();
  const reply = await KWBAuth.getSwitchOfficeToken({ subaccountId: id });
  if (!reply.ok || !isCurrent()) return;
  storeTokens(reply.data);
  storeUserInfo({});
  keyStore.set({ '@agent_id': String(agent_id ?? '') });
}
