import { isAgentDeposit } from '@/domain/payments';
import { TicketStatus } from '@/domain/records';
import { isUnpriced, type AgentSeat } from '@/domain/tickets';
import { idOf, type TicketDraft } from './draft';
import { couponOf, rootFareOf, surchargesOf } from './money';

/** Only such a ticket carries an agent's price and debt. */
export const isAgentSale = ({ payment, agent }: Pick<TicketDraft, 'payment' | 'agent'>) =>
  isAgentDeposit(payment) && agent !== undefined;

const basisOf = (draft: TicketDraft) =>
  [draft.payment?.id, draft.agent?.id, rootFareOf(draft), draft.eatingFare].join();

const isUnpricedSale = (draft: TicketDraft) => draft.ticket.status === TicketStatus.BOOKED && isUnpriced(draft);

/**
 * Whether a change calls for new agent prices. Choosing an agent or a method always does, and so does a ticket that comes
 * into the form without any.
 */
export function asksAgentPrice(
  before: readonly TicketDraft[],
  after: readonly TicketDraft[],
  isChosen: boolean,
): boolean {
  const sales = after.filter(isAgentSale);
  if (sales.length === 0) return false;
  const known = new Map(before.map((draft) => [idOf(draft), basisOf(draft)]));
  return sales.some((draft) => {
    const basis = known.get(idOf(draft));
    return isChosen || (basis === undefined ? isUnpricedSale(draft) : basis !== basisOf(draft));
  });
}

export const agentSeatOf = (draft: TicketDraft): AgentSeat => ({
  ticket: draft.ticket,
  fare: draft.price,
  reduction: draft.discount + couponOf(draft),
  surcharge: surchargesOf(draft),
  meal: draft.eatingFare,
  agent: isAgentSale(draft) ? draft.agent : undefined,
});
