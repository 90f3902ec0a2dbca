import { DateUtil } from '@/core/dates';
import { DialogAlertHolder, Toast } from '@/core/dialogs';
import { isInDoubt, overlayOnly, readReply, tellFailure, type Reply } from '@/core/http';
import { inTurn } from '@/core/latest/inTurn';
import { isGranted } from '@/core/permissions';
import { Right } from '@/core/rights';
import { KWBOpx } from '@/core/services';
import { sameSession } from '@/core/session';
import { strings } from '@/core/texts';
import { events } from '@/data/events';
import { MarketingStore, readRequests } from '@/data/stores';
import { requestsAbout, whyClosed, type DealTemplate, type RegistrationRequest } from '@/domain/deals';

/** What the company decides about deals that were put forward for it. */
export interface Decision {
  /** How the requests stood when the user saw them. */
  from: 'waiting' | 'rejected';
  to: 'approved' | 'rejected';
  deals: readonly DealTemplate[];
}

/** "closed": nothing is left to decide here. */
export type DecisionOutcome = 'done' | 'closed' | 'failed';

/** The service takes a moment until its lists know of a decision. */
const SETTLED = 1000;

/** The user may have left the campaign by then, and the overview counts the requests too. */
function readAgainSoon() {
  const isSameSession = sameSession();
  setTimeout(() => {
    if (!isSameSession()) return;
    events.emit('REFRESH_CAMPAIGN');
    void MarketingStore.fetchMarketing();
  }, SETTLED);
}

/** Where no answer came, the requests tell whether it was done. */
async function send(requests: readonly RegistrationRequest[], to: Decision['to']): Promise<Reply<unknown>> {
  const ids = new Set(requests.map(({ id }) => id));
  const reply = await KWBOpx.setDealRegistration(
    requests.map(({ id }) => ({ id, approval_status: to })),
    overlayOnly,
  );
  if (!isInDoubt(reply)) return reply;
  const now = readReply(await readRequests(overlayOnly), (all) => all.filter(({ id }) => ids.has(id)));
  const isDone = now.ok && now.data.length > 0 && now.data.every(({ approval_status }) => approval_status === to);
  return isDone ? now : reply;
}

const closed = {
  decided: 'message_alert_decided',
  over: 'message_alert_deals_over',
  web: 'message_alert_deals_web',
} as const;

/** Says why nothing can be decided any more. */
async function tellClosed({ from, deals }: Decision): Promise<DecisionOutcome> {
  const all = await readRequests(overlayOnly);
  if (!all.ok) {
    tellFailure(all);
    return 'failed';
  }
  const ids = deals.map(({ id }) => id);
  const message = closed[whyClosed(all.data, ids, from, DateUtil.getUnix())];
  DialogAlertHolder.alert(strings('title_alert_request'), strings(message));
  events.emit('REFRESH_CAMPAIGN');
  return 'closed';
}

async function carryOut(decision: Decision): Promise<DecisionOutcome> {
  const { from, to, deals } = decision;
  // Colleagues decide too: what they have done stays.
  const outcome = await MarketingStore.fetchMarketing(overlayOnly);
  if (outcome !== 'loaded') {
    if (MarketingStore.failure) tellFailure(MarketingStore.failure);
    return 'failed';
  }
  const { waitingRegistrationDeals, rejectedRegistrationDeals } = MarketingStore;
  const requests = requestsAbout(
    from === 'waiting' ? waitingRegistrationDeals : rejectedRegistrationDeals,
    deals.map(({ id }) => id),
  );
  if (requests.length === 0) return tellClosed(decision);
  const reply = await send(requests, to);
  if (reply.ok) readAgainSoon();
  else tellFailure(reply);
  return reply.ok ? 'done' : 'failed';
}

/** Approves or rejects every request that is about these deals alone. Where it is not done, the user knows why. */
export async function decide(decision: Decision): Promise<DecisionOutcome> {
  if (!isGranted(Right.JOIN_CAMPAIGNS)) {
    Toast.show(strings('toast_not_permission'));
    return 'failed';
  }
  return (await inTurn('deals', 'decide', () => carryOut(decision))) ?? 'failed';
}
