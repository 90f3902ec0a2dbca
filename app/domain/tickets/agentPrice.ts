import { PaymentPayerUtil, PaymentType } from '@/domain/payments';
import type { AgentRecord, TicketRecord, TripRecord } from '@/domain/records';
import { calculatorFinalFare } from './finalFare';
import { isPaid } from './gates';

/** The company collects the ticket's money for these agents. */
const COMPANY_COLLECTS = 2;

/** Who pays for a ticket from a deposit. */
export type PayingAgent = Pick<AgentRecord, 'id'> & Partial<Pick<AgentRecord, 'moneyCollector'>>;

/** What a ticket costs by now, and the agent that pays for it. */
export interface AgentSeat {
  /** As it is stored. */
  ticket: TicketRecord;
  fare: number;
  /** Discount and coupon */
  reduction: number;
  surcharge: number;
  meal: number;
  agent?: PayingAgent;
}

/** A stored ticket for an agent, at another fare and discount where they are about to change. */
export const agentSeat = (
  ticket: TicketRecord,
  agent: PayingAgent,
  { fare, discount }: Pick<TicketRecord, 'fare' | 'discount'> = ticket,
): AgentSeat => ({
  ticket,
  fare,
  reduction:
    calculatorFinalFare({ ...ticket, discount: 0, couponValue: 0 }) - calculatorFinalFare({ ...ticket, discount }),
  surcharge: calculatorFinalFare({ ...ticket, fare: 0, discount: 0, couponValue: 0, eatingFare: 0 }),
  meal: ticket.eatingFare,
  agent,
});

/** An agent's commission is reckoned from it: the meal is no part of it. */
const rootFareOf = ({ fare, reduction, surcharge }: AgentSeat) => fare - reduction + surcharge;

/** What is asked of the commission service for one agent. */
export const pricePreview = (
  { baseId, date, time }: Pick<TripRecord, 'baseId' | 'date' | 'time'>,
  seats: readonly AgentSeat[],
  agentId: string,
) => ({
  trip_id: baseId,
  trip_date: `${date} ${time}`,
  seats: seats.map((seat) => ({
    fare: seat.fare,
    operator_discount: seat.reduction,
    surcharge: seat.surcharge,
    ticketId: seat.ticket.id,
    rootFare: rootFareOf(seat),
  })),
  agent_id: agentId,
});

/** What is stored of its price is another agent's. */
export function isOfAnother({ paymentType, paymentInfo }: TicketRecord, agentId = ''): boolean {
  const payer = paymentType === PaymentType.AGENT ? PaymentPayerUtil.getId(paymentInfo) : '';
  return payer !== '' && payer !== agentId;
}

/**
 * What the company collects for the agent: a sum that is stored for the same agent follows the change of the ticket's
 * total. A coupon's share may have fractions, and nobody pays those.
 */
export function collectedFor(seat: AgentSeat): number {
  const total = rootFareOf(seat) + seat.meal;
  const stored = seat.ticket.depositAmount;
  if (stored > 0 && !isOfAnother(seat.ticket, seat.agent?.id))
    return Math.round(total - calculatorFinalFare(seat.ticket) + stored);
  if (stored < 0) return stored;
  return seat.agent?.moneyCollector === COMPANY_COLLECTS ? Math.round(total) : 0;
}

export interface AgentAmounts {
  /** What the agent owes the company for the ticket. */
  originalAmount: number;
  /** What the company collects on the agent's behalf. */
  depositAmount: number;
}

/**
 * By ticket id. `commissions` gives what an agent keeps of each seat, in the order in which the seats were sent. What a
 * paid ticket owes is in the service's books already, and changes there.
 */
export const agentAmounts = (
  seats: readonly AgentSeat[],
  commissions: ReadonlyMap<string, readonly number[]>,
): ReadonlyMap<string, AgentAmounts> =>
  new Map(
    seats.flatMap((seat, index) => {
      const { ticket, agent } = seat;
      const commission = agent && commissions.get(agent.id)?.[index];
      if (commission === undefined) return [];
      const originalAmount = isPaid(ticket) ? ticket.originalAmount : Math.round(rootFareOf(seat) - commission);
      return [[ticket.id, { originalAmount, depositAmount: collectedFor(seat) }] as const];
    }),
  );

/** Nobody has asked yet what an agent pays for it. */
export const isUnpriced = ({ originalAmount }: Pick<TicketRecord, 'originalAmount'>) => originalAmount === 0;
