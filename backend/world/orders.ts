import { refuse } from '../http/refusal';
import type { World } from '.';
import { BY_MAKER, transferPayment } from './payments';
import type { Seller } from './sellers';
import { changeTickets } from './ticketChanges';
import { finalFare, isLive, isPaid, PAID, type Ticket } from './tickets';

/** A payment order: the passenger transfers its value, and its tickets are paid. */
export interface Order {
  id: string;
  value: number;
  ticketIds: readonly number[];
}

export const RECEIVING_BANK = 'VIETINBANK';

export function openOrder(world: World, tickets: readonly Ticket[]): Order {
  const unpaid = tickets.filter((ticket) => isLive(ticket) && !isPaid(ticket));
  if (unpaid.length === 0) return refuse('Vé đã được thanh toán hoặc đã hủy');
  const order = {
    id: `E${world.nextId()}`,
    value: unpaid.reduce((sum, ticket) => sum + finalFare(ticket), 0),
    ticketIds: unpaid.map(({ id }) => id),
  };
  world.orders.push(order);
  return order;
}

/** The money for some tickets has arrived. */
export function receiveTransfer(world: World, seller: Seller, ticketIds: readonly number[]): Ticket[] {
  const unpaid = world.tickets.filter((ticket) => ticketIds.includes(ticket.id) && isLive(ticket) && !isPaid(ticket));
  const transaction = `FT${world.nextId()}`;
  const time = world.clock.iso();
  const entries = unpaid.map((ticket) => ({
    id: ticket.id,
    status: PAID,
    payment_type: BY_MAKER,
    payment_info: transferPayment(transaction, finalFare(ticket), time),
  }));
  return changeTickets(world, seller, entries);
}
