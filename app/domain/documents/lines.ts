import type { ETicketForm, InvoiceTemplate } from '@/domain/company';
import type { DocumentKind } from './kinds';

/** What a ticket is worth to a document: its bare price and its final fare. */
export interface TicketWorth {
  fare: number;
  finalFare: number;
}

/** Its share of a coupon may take a child's ticket below nothing, and no document says that. */
const finalFareOf = ({ finalFare }: TicketWorth) => Math.max(finalFare, 0);

/** A form names its amount, or leaves it to the ticket: 0 is the price, -1 the final fare. */
export function amountOf({ fare }: Pick<ETicketForm, 'fare'>, worth: TicketWorth): number {
  if (fare === 0) return worth.fare;
  return fare === -1 ? finalFareOf(worth) : fare;
}

/** What a document that is not issued yet says of a ticket, unless somebody has typed another sum into an e-ticket. */
export function amountFor({ name }: Pick<DocumentKind, 'name'>, form: ETicketForm | undefined, worth: TicketWorth) {
  if (name === 'bill') return finalFareOf(worth);
  return form ? amountOf(form, worth) : worth.fare;
}

export const withoutTax = (amount: number, taxRate: number) => Math.round(amount / (1 + taxRate / 100));

export const sumOf = (amounts: readonly number[]) => amounts.reduce((sum, amount) => sum + amount, 0);

interface Priced {
  price: number | string;
  amount: number | string;
}

export function sumsOf(lines: readonly Priced[]) {
  const sum = sumOf(lines.map(({ price }) => Number(price)));
  const total = sumOf(lines.map(({ amount }) => Number(amount)));
  return { sum, total, vat: total - sum };
}

/** What the lines of one group on a bill have in common. */
const groupedBy: Readonly<Record<string, string>> = {
  trip_date: 'price',
  route_id: 'price',
  stage: 'price',
  trip_time: 'price',
  all: 'ticketId',
};

const isWhole = (key: string) => /^\d+$/.test(key);

/** Numbers in rising order, whatever their length, then everything else as it came. */
function inGroupOrder(a: string, b: string): number {
  if (isWhole(a) && isWhole(b)) return Number(a) - Number(b);
  return Number(isWhole(b)) - Number(isWhole(a));
}

/** The lines of a bill with the numbers of their groups. */
export function numbered<Line extends object>(
  lines: readonly Line[],
  itemType: InvoiceTemplate['item_type'],
): (Line & { orderNumber: number })[] {
  const field = groupedBy[String(itemType)] as keyof Line | undefined;
  const keys = lines.map((line) => String((field && line[field]) ?? ''));
  const groups = [...new Set(keys)].sort(inGroupOrder);
  return lines.map((line, index) => ({ ...line, orderNumber: groups.indexOf(keys[index] ?? '') + 1 }));
}
