import type { TicketRecord } from '@/domain/records';

const additions = [
  'surcharge',
  'pickUpSurcharge',
  'transitPickUpSurcharge',
  'dropOffSurcharge',
  'transitDropOffSurcharge',
  'eatingFare',
] as const;

type FareField = (typeof additions)[number] | 'fare' | 'discount' | 'couponValue' | 'totalTickets';
export type FareParts = { readonly [Field in FareField & keyof TicketRecord]?: number | string | null };

const amountIn = (ticket: FareParts, field: FareField) => Number(ticket[field]) || 0;

/**
 * What a coupon takes off one ticket: it belongs to the booking and is spread over its tickets. Nobody gets more off than
 * the price: the company would owe the passenger money.
 */
export function couponShare(ticket: FareParts): number {
  const sharing = amountIn(ticket, 'totalTickets');
  const share = sharing > 0 ? amountIn(ticket, 'couponValue') / sharing : 0;
  return Math.min(share, Math.max(amountIn(ticket, 'fare') - amountIn(ticket, 'discount'), 0));
}

/** What a ticket costs in the end. */
export function calculatorFinalFare(ticket?: FareParts | null): number {
  if (!ticket) return 0;
  const rest = amountIn(ticket, 'fare') - amountIn(ticket, 'discount') - couponShare(ticket);
  return additions.reduce((sum, field) => sum + amountIn(ticket, field), rest);
}
