import { PaymentType, typedAmount } from '@/domain/payments';
import type { FareTable } from '@/domain/fares';
import { couponShare, isHeld } from '@/domain/tickets';
import { surcharges, type Amount, type TicketDraft } from './draft';

export const sumOf = (drafts: readonly TicketDraft[], amountOf: (draft: TicketDraft) => number) =>
  drafts.reduce((sum, draft) => sum + amountOf(draft), 0);

export const surchargesOf = (draft: TicketDraft) => surcharges.reduce((sum, name) => sum + draft[name], 0);

export const isFree = ({ payment }: TicketDraft) => payment?.type === PaymentType.NO_CHARGE;

/** What the coupon of the booking takes off the ticket. */
export function couponOf(draft: TicketDraft): number {
  const { couponValue, totalTickets } = draft.ticket;
  return isFree(draft) ? 0 : couponShare({ fare: draft.price, discount: draft.discount, couponValue, totalTickets });
}

/** What an agent's commission is reckoned from: the meal is not part of it. */
export const rootFareOf = (draft: TicketDraft) =>
  draft.price - (draft.discount + couponOf(draft)) + surchargesOf(draft);

export const totalOf = (draft: TicketDraft) => rootFareOf(draft) + draft.eatingFare;

/** What the agent takes from the passenger. */
export const collectedByAgent = (draft: TicketDraft) => totalOf(draft) - draft.depositAmount;

const atLeastNothing = (amount: number | undefined) => (amount && amount > 0 ? amount : 0);

export const isOnOwnStage = ({ ticket, fromArea, toArea }: TicketDraft) =>
  (!fromArea || fromArea.id === ticket.fromId) && (!toArea || toArea.id === ticket.toId);

const priced = ['price', 'discount', 'eatingFare'] as const;
type Priced = (typeof priced)[number];

/** A stored ticket keeps its amounts while its stage stays. */
const keepsFare = (draft: TicketDraft) => !isHeld(draft.ticket) && isOnOwnStage(draft);

/** The next answer about fares may change what the draft costs. */
export const followsFares = (draft: TicketDraft) => !keepsFare(draft) || isFree(draft);

const withoutCharge = (draft: TicketDraft) => (isFree(draft) ? { ...draft, price: 0, discount: 0 } : draft);

/**
 * A draft by the fares in force. Where no fare is configured, a price stays as it was, a discount or meal only if the
 * seller typed it. What was typed after `pricing` began is newer than the answer and stays too.
 */
export function withFares(draft: TicketDraft, priceOf: FareTable['priceOf'], pricing: number): TicketDraft {
  const { ticket, fromArea, toArea, typed } = draft;
  const isKept = keepsFare(draft);
  const { price, discount, meal } = fromArea && toArea ? priceOf(fromArea.id, toArea.id, ticket.seatInfo) : {};
  const stored: Record<Priced, number> = {
    price: ticket.fare,
    discount: ticket.discount,
    eatingFare: ticket.eatingFare,
  };
  const configured: Record<Priced, number | undefined> = { price, discount, eatingFare: meal };

  const next = { ...draft, typed: { ...typed } };
  for (const name of priced) {
    if (typed[name] === pricing) continue;
    const found = isKept ? stored[name] : configured[name];
    if (isKept || atLeastNothing(found) > 0) {
      next[name] = atLeastNothing(found);
      delete next.typed[name];
    } else if (name !== 'price' && typed[name] === undefined) {
      next[name] = 0;
    }
  }
  return withoutCharge(next);
}

/** The same where the fares could not be read: what a stored ticket costs, and a ride without charge, is known anyway. */
export const withoutFares = (draft: TicketDraft, pricing: number): TicketDraft =>
  keepsFare(draft) ? withFares(draft, () => ({}), pricing) : withoutCharge(draft);

export const typedIn = (
  draft: TicketDraft,
  amount: Amount | 'depositAmount',
  text: string,
  pricing: number,
): TicketDraft => ({
  ...draft,
  [amount]: typedAmount(text, draft[amount]),
  typed: { ...draft.typed, [amount]: pricing },
});
