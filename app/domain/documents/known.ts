import type { TripIdentity } from '@/domain/trips';
import type { BuyerTexts } from './bodies';
import { isPublished, type InvoiceItem, type TicketInvoice } from './eTickets';

/** A document that tickets have already. */
export interface KnownDocument {
  id: string;
  /** It can no longer be changed, only printed. */
  isIssued: boolean;
  /** The company's form on which it is written. */
  formId: string;
  formNumber: string;
  sellerTaxCode: string;
  /** The trip that it names, where its service tells. */
  trip?: TripIdentity;
  buyer: BuyerTexts;
  /** One for each passenger that it is for. */
  lines: readonly DocumentLine[];
  /** Of passengers who were moved to another trip than those it was asked for: it can speak for one trip only. */
  elsewhere: readonly DocumentLine[];
  /** It also names tickets that were cancelled since: before it is issued it has to be made anew. */
  isOutdated?: boolean;
}

/** What became of tickets that share a document with others. */
export interface Parted {
  cancelled: ReadonlySet<string>;
  /** On another trip by now. */
  moved: ReadonlySet<string>;
}

/** A cancelled ticket has nobody left who would want a document, and a moved one needs its own. */
export function withoutParted(document: KnownDocument, { cancelled, moved }: Parted): KnownDocument {
  const travelling = document.lines.filter(({ ticketId }) => !cancelled.has(ticketId));
  return {
    ...document,
    lines: travelling.filter(({ ticketId }) => !moved.has(ticketId)),
    elsewhere: travelling.filter(({ ticketId }) => moved.has(ticketId)),
    ...(travelling.length < document.lines.length && { isOutdated: true }),
  };
}

export interface DocumentLine extends InvoiceItem {
  ticketId: string;
  amount: number;
  taxRate: number;
}

type Id = string | number;

/** As its service sends it. */
export interface SentDocument extends Omit<TicketInvoice, 'items'>, Partial<Record<keyof BuyerTexts, string>> {
  id: Id;
  form?: string;
  routeId?: Id;
  tripDate?: string;
  tripTime?: string;
  items?: readonly (InvoiceItem & { subInvoice?: { total?: Id } | null })[];
}

const buyerOf = (sent: SentDocument): BuyerTexts => ({
  buyerType: sent.buyerType || 'personal',
  buyerTaxCode: sent.buyerTaxCode ?? '',
  buyerName: sent.buyerName ?? '',
  buyerBrand: sent.buyerBrand ?? '',
  buyerAddress: sent.buyerAddress ?? '',
  buyerEmail: sent.buyerEmail ?? '',
  buyerBankNum: sent.buyerBankNum ?? '',
  buyerIdNum: sent.buyerIdNum ?? '',
  receiverEmail: sent.receiverEmail ?? '',
  note: sent.note ?? '',
});

const tripOf = ({ routeId, tripDate: date, tripTime: time }: SentDocument): TripIdentity | undefined =>
  routeId && date && time ? { baseId: String(routeId), date, time } : undefined;

export const readDocument = (sent: SentDocument): KnownDocument => ({
  id: String(sent.id),
  isIssued: isPublished(sent),
  formId: String(sent.signatureId ?? ''),
  formNumber: sent.form ?? '',
  sellerTaxCode: sent.sellerTaxCode ?? '',
  trip: tripOf(sent),
  buyer: buyerOf(sent),
  lines: (sent.items ?? []).map(({ subInvoice, ...item }) => ({
    ...item,
    ticketId: String(item.ticketId),
    // An issued ticket has a part of its own in the document.
    amount: Number(subInvoice?.total ?? item.amount) || 0,
    taxRate: Math.max(Number(item.taxRate) || 0, 0),
  })),
  elsewhere: [],
});
