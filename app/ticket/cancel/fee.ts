import { FormatUtil } from '@/core/numbers';
import { toCurrency } from '@/domain/payments';

export const AMOUNT = { id: 0, name: 'đ' };
export const PERCENTAGE = { id: 1, name: '%' };
export type FeeUnit = typeof AMOUNT;

export const feeUnits: readonly FeeUnit[] = [AMOUNT, PERCENTAGE];

/** A cancellation fee as it was entered for all tickets together. */
export interface Fee {
  unit: FeeUnit;
  value: number;
}

/** How many letters the field takes: up to 99 %, or nine digits and their dots. */
export const lengthOf = ({ unit }: Fee) => (unit === PERCENTAGE ? 2 : 10);

export function typeFee(typed: string, { unit, value }: Fee): Fee {
  const number = FormatUtil.formatShortCurrencyToNumber(typed);
  return { unit, value: unit === PERCENTAGE ? number : toCurrency(number, value) };
}

/** What the passenger of one ticket pays. */
export const feeOf = ({ fare }: { fare: number }, { unit, value }: Fee) =>
  unit === PERCENTAGE ? (fare * value) / 100 : value;

export const isAboveFare = (tickets: readonly { fare: number }[], fee: Fee) =>
  tickets.some((ticket) => feeOf(ticket, fee) > ticket.fare);
