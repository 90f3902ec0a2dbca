import { PaymentType } from '@/domain/payments';
import { calculatorFinalFare } from '@/domain/tickets';
import { TicketStatus, type TripRecord } from '@/domain/records';
import { idOf, type TicketDraft } from './draft';
import { rootFareOf, surchargesOf, totalOf } from './money';

/** The company collects the ticket's money for these agents. */
const COMPANY_COLLECTS = 2;

/** A method by which an agent pays from its deposit. */
export const isAgentDeposit = ({ payment }: Pick<TicketDraft, 'payment'>) =>
  payment?.type === PaymentType.AGENT && payment.detail.startsWith('1|');

/** Only such a ticket carries an agent's price and debt. */
export const isAgentSale = (draft: TicketDraft) => isAgentDeposit(draft) && draft.agent !== undefined;

const basisOf = (draft: TicketDraft) =>
  [draft.payment?.id, draft.agent?.id, rootFareOf(draft), draft.eatingFare].join();

const isUnpricedSale = ({ ticket, originalAmount }: TicketDraft) =>
  ticket.status === TicketStatus.BOOKED && originalAmount === 0;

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

/** What is asked of the commission service for one agent. */
export const previewOf = (
  { baseId, date, time }: Pick<TripRecord, 'baseId' | 'date' | 'time'>,
  drafts: readonly TicketDraft[],
  agentId: string,
) => ({
  trip_id: baseId,
  trip_date: `${date} ${time}`,
  seats: drafts.map((draft) => ({
    fare: draft.price,
    operator_discount: draft.discount + draft.coupon,
    surcharge: surchargesOf(draft),
    ticketId: idOf(draft),
    rootFare: rootFareOf(draft),
  })),
  agent_id: agentId,
});

/** What the company collects for the agent: a stored sum follows the change of the ticket's total. */
export function depositOf(draft: TicketDraft): number {
  const { ticket, agent } = draft;
  const stored = ticket.depositAmount;
  if (stored > 0) return totalOf(draft) - calculatorFinalFare(ticket) + stored;
  if (stored < 0) return stored;
  return agent?.moneyCollector === COMPANY_COLLECTS ? totalOf(draft) : 0;
}

export interface AgentAmounts {
  originalAmount: number;
  depositAmount: number;
}

/** By ticket id. `discounts` gives what an agent keeps of each seat, in the order in which the seats were sent. */
export const agentAmounts = (
  drafts: readonly TicketDraft[],
  discounts: ReadonlyMap<string, readonly number[]>,
): ReadonlyMap<string, AgentAmounts> =>
  new Map(
    drafts.flatMap((draft, index) => {
      const discount = isAgentSale(draft) ? discounts.get(draft.agent?.id ?? '')?.[index] : undefined;
      if (discount === undefined) return [];
      const originalAmount = rootFareOf(draft) - discount;
      return [[idOf(draft), { originalAmount, depositAmount: depositOf(draft) }] as const];
    }),
  );
