import { DialogAlertHolder, type AlertOptions } from '@/core/dialogs';
import { KWBNative } from '@/core/runtime';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { mayCarryToken } from './addresses';
import { refreshSession } from './refresh';
import { askForNewSignIn, isSessionOver } from './sessionExpired';
import { transmit } from './transmit';
import type { Failure, FailureKind, Reply, Request } from './types';

const COUPON_FOR_NEW_USERS = 'INVALID_COUPON_NEW_USER_BY_COMPANY_FOR_OPX';

/** Failures in which the service said nothing. */
const unanswered: Partial<Record<FailureKind, 'timeout' | 'network_error'>> = {
  timeout: 'timeout',
  network: 'network_error',
};

/**
 * Tells the user why a request failed. A session that ended has its own dialog; an answer without content is no failure
 * to tell anybody about.
 */
export function tellFailure({ kind, code, message }: Failure, options?: AlertOptions) {
  if (kind === 'unexpected' || kind === 'unauthorised') {
    options?.onDismiss?.();
    return;
  }
  const name = unanswered[kind] ?? (code === COUPON_FOR_NEW_USERS ? 'apply_coupon_new_user' : 'request');
  const said = name === 'request' ? message : '';
  DialogAlertHolder.alert(strings(`title_alert_${name}`), said || strings(`message_alert_${name}`), [], options);
}

/** Resolves when the user has read why: what follows from it would pass unseen behind the dialog. */
export const tellUntilRead = (failure: Failure) =>
  new Promise<void>((onDismiss) => tellFailure(failure, { cancelable: false, onDismiss }));

/** Sends with the session's token. An expired one is renewed once and the request repeated. */
async function sendInSession<T>(request: Request): Promise<Reply<T>> {
  const { generation } = AppSession;
  const isTrusted = mayCarryToken(request.baseUrl);
  const sendWith = (token: string) => transmit<T>(request, isTrusted ? `Bearer ${token}` : undefined);

  const token = request.token || AppSession.userToken;
  const reply = await sendWith(token);
  if (reply.ok || reply.kind !== 'unauthorised' || request.isSignIn) return reply;
  if (generation !== AppSession.generation || !AppSession.userToken || isSessionOver()) return reply;

  // Another request may have renewed the token while this one was under way.
  if (token === AppSession.userToken || request.token) {
    const renewal = await refreshSession();
    if (renewal.outcome === 'unavailable') return renewal.failure;
    if (renewal.outcome === 'refused') return reply;
  }

  const repeated = await sendWith(AppSession.userToken);
  if (repeated.ok || repeated.kind !== 'unauthorised') return repeated;
  // A gateway that keeps everybody from one service would do so after a new sign-in, too.
  if (repeated.isStray) return { ...repeated, kind: 'server' };
  if (generation === AppSession.generation) askForNewSignIn();
  return repeated;
}

export async function send<T>(request: Request): Promise<Reply<T>> {
  if (request.showLoading) KWBNative.showLoading();
  const reply = request.basicCredential
    ? await transmit<T>(request, `Basic ${request.basicCredential}`)
    : await sendInSession<T>(request);
  KWBNative.hideLoading();
  if (!reply.ok && request.alertOnError) tellFailure(reply);
  return reply;
}
