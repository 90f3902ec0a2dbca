import { TicketStatus } from '@/domain/records';
import { PaymentType } from './paymentInfo';

/** A ticket write; what it does not name counts as nothing. */
type Entry = Readonly<Record<string, unknown>>;

/** What an agent may still sell for. */
export interface AgentBalance {
  deposit_status?: number | string | boolean | null;
  deposit_minimum?: number | string | null;
  available?: number | string | null;
}

const owed = ({ original_amount, collecting_amount }: Entry) =>
  (Number(original_amount) || 0) - (Number(collecting_amount) || 0);

/** The write takes the money for a ticket from an agent. */
export const isPaidByAgent = ({ status, payment_type }: Entry) =>
  status === TicketStatus.PAID && payment_type === PaymentType.AGENT;

/** What an agent will owe for tickets that are about to be written; its deposit is asked for only above 0. */
export const agentDebt = (entries: readonly Entry[]): number =>
  entries.filter(isPaidByAgent).reduce((sum, entry) => sum + owed(entry), 0);

const tooLow = {
  title: 'title_alert_min_pay_with_agent',
  message: 'message_alert_min_pay_with_agent',
} as const;

const tooSmall = {
  title: 'title_alert_pay_with_agent',
  message: 'message_alert_pay_with_agent',
} as const;

/** Why an agent's deposit does not allow a payment. An unknown balance allows it: the service decides. */
export function balanceRefusal(balance: AgentBalance | null | undefined, debt: number) {
  if (!balance || !Number(balance.deposit_status)) return undefined;
  const available = Number(balance.available);
  if (available < Number(balance.deposit_minimum)) return tooLow;
  return available < debt ? tooSmall : undefined;
}
