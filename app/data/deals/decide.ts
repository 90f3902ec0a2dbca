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
import { requestsAbout, type DealTemplate, type RegistrationRequest } from '@/domain/deals';

/** What the company decides about deals that were put forward for it. */
export interface Decision {
  /** How the requests stood when the user saw them. */
  from: 'waiting' | 'rejected';
  to: 'approved' | 'rejected';
  deals: readonly DealTemplate[];
}

/** The service takes a moment until its lists know of a decision. */
const SETTLED = 1000;

/** Whoever decided may have left the campaign by then, and the overview counts the requests too. */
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

async function carryOut({ from, to, deals }: Decision): Promise<boolean> {
  // Colleagues decide too: what they have done stays.
  const outcome = await MarketingStore.fetchMarketing(overlayOnly);
  if (outcome !== 'loaded') {
    if (MarketingStore.failure) tellFailure(MarketingStore.failure);
    return false;
  }
  const { waitingRegistrationDeals, rejectedRegistrationDeals } = MarketingStore;
  const requests = requestsAbout(
    from === 'waiting' ? waitingRegistrationDeals : rejectedRegistrationDeals,
    deals.map(({ id }) => id),
  );
  if (requests.length === 0) {
    DialogAlertHolder.alert(strings('title_alert_request'), strings('message_alert_decided'));
    events.emit('REFRESH_CAMPAIGN');
    return false;
  }
  const reply = await send(requests, to);
  if (reply.ok) readAgainSoon();
  else tellFailure(reply);
  return reply.ok;
}

/** Approves or rejects every request that is about these deals alone. Resolves to whether it was done; if not, the user knows why. */
export async function decide(decision: Decision): Promise<boolean> {
  if (!isGranted(Right.JOIN_CAMPAIGNS)) {
    Toast.show(strings('toast_not_permission'));
    return false;
  }
  return (await inTurn('deals', 'decide', () => carryOut(decision))) ?? false;
}
