import { TicketStatus, type TicketRecord } from '@/domain/records';

const additions = [
  'surcharge',
  'pickUpSurcharge',
  'transitPickUpSurcharge',
  'dropOffSurcharge',
  'transitDropOffSurcharge',
  'eatingFare',
] as const;

type FareField = (typeof additions)[number] | 'fare' | 'discount' | 'couponValue' | 'totalTickets' | 'status';
export type FareParts = { readonly [Field in FareField & keyof TicketRecord]?: number | string | null };

const amountIn = (ticket: FareParts, field: FareField) => Number(ticket[field]) || 0;

/**
 * What a coupon takes off one ticket: it belongs to the booking and is spread evenly over its tickets, so that a child's
 * may fall below nothing. A ticket alone gets no more off than its price: the company would owe the passenger money.
 */
export function couponShare(ticket: FareParts): number {
  const sharing = amountIn(ticket, 'totalTickets');
  if (sharing <= 0 || ticket.status === TicketStatus.NO_CHARGE) return 0;
  const share = amountIn(ticket, 'couponValue') / sharing;
  const price = Math.max(amountIn(ticket, 'fare') - amountIn(ticket, 'discount'), 0);
  return sharing > 1 ? share : Math.min(share, price);
}

/** What a ticket costs in the end. */
export function calculatorFinalFare(ticket?: FareParts | null): number {
  if (!ticket) return 0;
  const rest = amountIn(ticket, 'fare') - amountIn(ticket, 'discount') - couponShare(ticket);
  return additions.reduce((sum, field) => sum + amountIn(ticket, field), rest);
}
