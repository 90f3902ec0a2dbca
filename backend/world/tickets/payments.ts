import { officeType, type Office } from '../company/offices';
import { finalFare, isPaid, type Ticket } from './tickets';

const AT_OFFICE = 1;
export const BY_AGENT = 6;
export const BY_MAKER = 7;

/** The office or agent that took the money, as payments name it. */
const payerText = (office: Office) =>
  [
    office.id,
    officeType(office),
    office.code,
    office.name,
    office.address,
    office.phone,
    '',
    '',
    '0',
    '',
    '',
    '',
    '',
  ].join('|');

export const officePayment = (office: Office) =>
  office.kind === 'agent'
    ? `${BY_AGENT}:Đại lý:${payerText(office)}`
    : `${AT_OFFICE}:Tại văn phòng:${payerText(office)}`;

/** A transfer that the maker's payment service has seen. */
export const transferPayment = (transaction: string, amount: number, time: string) =>
  `${BY_MAKER}:ToLvAn:5:Online:1|virtual_account_qr|VIETINBANK|${transaction}|||${amount}|${time}`;

export const payerId = (paymentInfo: string) => Number(paymentInfo.split(':')[2]?.split('|')[0] ?? 0);

const owes = (ticket: Ticket) => (ticket.paymentType === BY_AGENT && isPaid(ticket) ? payerId(ticket.paymentInfo) : 0);

/** What an agent keeps of a price. */
export const commissionOf = ({ commission }: Office, price: number) => Math.round((price * commission) / 100);

/** No agent gets a commission for a meal. */
const priceOf = (ticket: Ticket) => finalFare(ticket) - ticket.eatingFare;

/** What an agent owes for a ticket that it has paid for follows the ticket's price, whoever changes it. */
export function originalAmountAfter(offices: readonly Office[], before: Ticket, after: Ticket): number {
  const agent = offices.find(({ id }) => id === owes(before) && id === owes(after));
  const price = priceOf(after);
  return agent && price !== priceOf(before) ? price - commissionOf(agent, price) : after.originalAmount;
}

/** What a ticket takes from the deposit of its agent. */
export const takenFor = (ticket: Ticket) => (owes(ticket) ? ticket.originalAmount - ticket.collectingAmount : 0);

/** What the company would collect for an agent beyond the ticket's own total. */
export const collectedTooMuch = (ticket: Ticket) =>
  ticket.paymentType === BY_AGENT
    ? Math.max(Math.round(ticket.collectingAmount - Math.max(finalFare(ticket), 0)), 0)
    : 0;

/** What an agent may still sell for: the deposit less what the tickets paid through the agent owe. */
export function balanceOf(tickets: readonly Ticket[], { id, deposit }: Office): number {
  return tickets.reduce((rest, ticket) => (owes(ticket) === id ? rest - takenFor(ticket) : rest), deposit);
}
