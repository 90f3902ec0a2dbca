import { isSecure } from '@/core/text';
import { PaymentPayerUtil } from '../payments';

/** What a notice is about; its fields depend on the type. */
export type Content = Readonly<Record<string, unknown>>;

/** Who reads the notices, and what they may know of passengers. */
export interface Reader {
  username: string;
  /** The office or agent that the user sells for. */
  agentId: string;
  seesOwnTicketsOnly: boolean;
  seesOtherAgents: boolean;
}

export const textIn = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : '');

export const ticketsIn = ({ tickets }: Content) => (Array.isArray(tickets) ? (tickets as (Content | null)[]) : []);

/** Tickets that somebody else wrote, or that another agent sold and got the money for. */
function areOfOthers(content: Content, { username, agentId, seesOwnTicketsOnly, seesOtherAgents }: Reader): boolean {
  const tickets = ticketsIn(content);
  if (seesOwnTicketsOnly && tickets.some((ticket) => textIn(ticket?.FirstUserUpdated) !== username)) return true;
  if (seesOtherAgents || tickets.every((ticket) => textIn(ticket?.AgentId) === agentId)) return false;
  return tickets.some((ticket) => {
    const payer = PaymentPayerUtil.getId(textIn(ticket?.PaymentInfo));
    return payer === '' || payer !== agentId;
  });
}

/** From whom a type of notice hides its passenger. */
export const hiding = {
  nobody: () => false,
  /** A notice of cancelled tickets does not say whose they were. */
  restricted: (_content: Content, { seesOwnTicketsOnly }: Reader) => seesOwnTicketsOnly,
  others: areOfOthers,
} satisfies Record<string, (content: Content, reader: Reader) => boolean>;

/** Phone number and name, or as many asterisks. */
export function passengerOf(content: Content, isHidden: boolean) {
  const { customer_phone = content.phone, customer_name = content.name } = content;
  return [isSecure(textIn(customer_phone), !isHidden), isSecure(textIn(customer_name), !isHidden)] as const;
}
