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
  buyer: BuyerTexts;
  /** One for each passenger that it is for. */
  lines: readonly DocumentLine[];
  /** It also names tickets that were cancelled since: before it is issued it has to be made anew. */
  isOutdated?: boolean;
}

/** A cancelled ticket has nobody left who would want a document. */
export function withoutCancelled(document: KnownDocument, cancelled: ReadonlySet<string>): KnownDocument {
  const lines = document.lines.filter(({ ticketId }) => !cancelled.has(ticketId));
  return lines.length < document.lines.length ? { ...document, lines, isOutdated: true } : document;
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

export const readDocument = (sent: SentDocument): KnownDocument => ({
  id: String(sent.id),
  isIssued: isPublished(sent),
  formId: String(sent.signatureId ?? ''),
  formNumber: sent.form ?? '',
  sellerTaxCode: sent.sellerTaxCode ?? '',
  buyer: buyerOf(sent),
  lines: (sent.items ?? []).map(({ subInvoice, ...item }) => ({
    ...item,
    ticketId: String(item.ticketId),
    // An issued ticket has a part of its own in the document.
    amount: Number(subInvoice?.total ?? item.amount) || 0,
    taxRate: Math.max(Number(item.taxRate) || 0, 0),
  })),
});
