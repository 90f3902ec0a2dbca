import { TimeUtil } from '@/core/dates';
import { AppSession } from './appSession';
import { forgetSessionKeys, keyStore } from './keys';

export interface TokenReply {
  access_token?: string;
  refresh_token?: string;
  /** seconds */
  expires_in?: number;
}

const listeners = new Set<() => void>();

/** For connections that were opened under the former token. */
export function onTokensStored(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** The only writer of the three token fields, on the device and in memory. */
export function storeTokens(reply: TokenReply) {
  const userToken = reply.access_token ?? '';
  const userRefresh = reply.refresh_token ?? '';
  const userExpired = String(TimeUtil.getCurrentUnix() + Number(reply.expires_in ?? 0));
  keyStore.set({ '@user_token': userToken, '@user_refresh': userRefresh, '@user_expired': userExpired });
  Object.assign(AppSession, { userToken, userRefresh, userExpired });
  listeners.forEach((listener) => listener());
}

/** The tokens of somebody who has just signed in. An attempt that was refused before has left keys behind. */
export function beginSession(reply: TokenReply) {
  forgetSessionKeys();
  storeTokens(reply);
}

export const isTokenExpired = () => TimeUtil.getCurrentUnix() >= Number(AppSession.userExpired);
