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

/** What a ticket costs in the end. A coupon belongs to the booking and is spread over its tickets. */
export function calculatorFinalFare(ticket?: FareParts | null): number {
  if (!ticket) return 0;
  const part = (field: FareField) => Number(ticket[field]) || 0;
  const coupon = part('totalTickets') > 0 ? part('couponValue') / part('totalTickets') : 0;
  return additions.reduce((sum, field) => sum + part(field), part('fare') - part('discount') - coupon);
}
