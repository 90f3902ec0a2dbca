import { shared } from '@/core/latest/shared';
import { AppSession, storeTokens, type TokenReply } from '@/core/session';
import { AppEnvironment } from '@/core/settings';
import { readReply } from './replies';
import { askForNewSignIn } from './sessionExpired';
import { transmit } from './transmit';
import { unexpected, type Failure } from './types';

/** The session has new tokens, or the account service ended it, or nobody can tell now and it stays as it is. */
export type RefreshOutcome =
  { outcome: 'renewed' } | { outcome: 'refused' } | { outcome: 'unavailable'; failure: Failure };

async function refresh(): Promise<RefreshOutcome> {
  const { generation } = AppSession;
  const sent = await transmit<TokenReply>({
    baseUrl: AppEnvironment.ACCOUNT_SERVICE_URL,
    path: '/v1/oauth/token',
    method: 'POST',
    params: { grant_type: 'refresh_token', refresh_token: AppSession.userRefresh },
  });
  const reply = readReply(sent, (tokens) => (tokens.access_token ? tokens : undefined));
  if (reply.ok && generation === AppSession.generation) {
    storeTokens(reply.data);
    return { outcome: 'renewed' };
  }
  const failure: Failure = reply.ok ? unexpected(reply.status) : reply;
  // A hotel's network that wants its guests to sign in refuses everything: that ends no session.
  if (failure.isStray) return { outcome: 'unavailable', failure: { ...failure, kind: 'server' } };
  const isRefused = failure.status >= 400 && failure.status < 500 && failure.status !== 429;
  if (!isRefused || generation !== AppSession.generation) return { outcome: 'unavailable', failure };
  askForNewSignIn();
  return { outcome: 'refused' };
}

/** One refresh serves everyone who needs it at the same time. */
export const refreshSession = (): Promise<RefreshOutcome> => shared('token refresh', refresh);
