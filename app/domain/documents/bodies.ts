import type { ETicketForm, InvoiceTemplate } from '@/domain/company';
import type { TripRecord } from '@/domain/records';
import type { Buyer, InvoiceItem } from './eTickets';
import type { DocumentKind } from './kinds';
import { numbered, sumsOf, withoutTax } from './lines';

/** What the seller writes about whoever gets the document. */
export interface BuyerTexts {
  buyerType: string;
  buyerTaxCode: string;
  buyerName: string;
  buyerBrand: string;
  buyerAddress: string;
  buyerEmail: string;
  buyerBankNum: string;
  buyerIdNum: string;
  receiverEmail: string;
  note: string;
}

export const noBuyer: BuyerTexts = {
  buyerType: 'personal',
  buyerTaxCode: '',
  buyerName: '',
  buyerBrand: '',
  buyerAddress: '',
  buyerEmail: '',
  buyerBankNum: '',
  buyerIdNum: '',
  receiverEmail: '',
  note: '',
};

export interface DocumentContent {
  kind: DocumentKind;
  buyer: BuyerTexts;
  passenger: Buyer;
  form?: ETicketForm;
  /** Its number or series. */
  formNumber: string;
  sellerTaxCode: string;
  trip: Pick<TripRecord, 'baseId' | 'date' | 'time'>;
  companyId: string;
  templates: readonly InvoiceTemplate[];
}

export interface TicketLine {
  ticketId: string;
  amount: number;
  taxRate: number;
  /** On a bill. */
  name?: string;
}

const BILL = { invoiceType: 2, pattern: 1 };

export const templateOf = ({ kind, templates }: Pick<DocumentContent, 'kind' | 'templates'>) =>
  templates.find(({ code }) => code === kind.template);

const isBill = ({ kind }: Pick<DocumentContent, 'kind'>) => kind.name === 'bill';

function bodyOf(content: DocumentContent) {
  const { buyer, passenger, form, trip } = content;
  return {
    buyerAddress: buyer.buyerAddress,
    buyerBrand: buyer.buyerBrand,
    buyerEmail: buyer.buyerEmail,
    buyerTaxCode: buyer.buyerTaxCode,
    buyerName: isBill(content) ? buyer.buyerName : passenger.name,
    buyerTel: passenger.phone,
    note: buyer.note,
    form: content.formNumber,
    fromArea: form?.fromArea ?? '',
    toArea: form?.toArea ?? '',
    routeName: form?.tripName ?? '',
    routeId: trip.baseId,
    tripDate: trip.date,
    tripTime: trip.time,
    sellerTaxCode: content.sellerTaxCode,
    signatureId: form?.id ?? null,
  };
}

const personOf = ({ buyer: { buyerIdNum, buyerType, buyerBankNum } }: DocumentContent) => ({
  buyerIdNum,
  buyerType,
  buyerBankNum,
});

const receiverOf = ({ companyId, buyer }: DocumentContent) => ({
  compId: companyId,
  receiverEmail: buyer.receiverEmail,
});

/** A new document for tickets, one line each. */
export function newDocument(content: DocumentContent, tickets: readonly TicketLine[]) {
  const template = templateOf(content);
  const lines = tickets.map(({ ticketId, amount, taxRate, name = '' }) => ({
    amount,
    price: withoutTax(amount, taxRate),
    quantity: 1,
    taxRate,
    ticketId,
    ...(isBill(content)
      ? { compId: content.companyId, name, unit: template?.item_unit ?? '' }
      : { name: 'Vé', unit: 'Chiếc' }),
  }));
  const common = { ...bodyOf(content), ...personOf(content), ...sumsOf(lines) };
  if (!isBill(content)) return { ...common, items: lines };
  return {
    ...common,
    ...receiverOf(content),
    ...BILL,
    items: numbered(lines, template?.item_type),
    templateCode: template?.code ?? '',
    templateItemType: template?.item_type ?? '',
    templateType: template?.type ?? '',
  };
}

const eTicketFields = ['orderNumber', 'invoiceId', 'status', 'subInvoiceId', 'type'] as const;

/** A document as it is after a change; `items` are its lines as the service keeps them. */
export function changedDocument(
  content: DocumentContent,
  documentId: string,
  items: readonly (InvoiceItem & Pick<TicketLine, 'amount' | 'taxRate'>)[],
) {
  const lines = items.map((item) => ({
    amount: item.amount,
    // The service takes the price of a changed line as a text only.
    price: String(withoutTax(item.amount, item.taxRate)),
    quantity: item.quantity,
    taxRate: item.taxRate,
    ticketId: item.ticketId,
    unit: item.unit,
    name: item.name,
    compId: content.companyId,
    id: item.id,
    ...(!isBill(content) && Object.fromEntries(eTicketFields.map((field) => [field, item[field]]))),
  }));
  const common = { ...bodyOf(content), ...receiverOf(content), ...sumsOf(lines) };
  if (!isBill(content)) return { ...common, items: lines };
  return {
    ...common,
    ...personOf(content),
    ...BILL,
    id: documentId,
    items: numbered(lines, templateOf(content)?.item_type),
    templateCode: content.kind.template,
  };
}

export const voidETicket = { status: 'invalid' } as const;

export const voidBill = (id: string, compId: string) => ({
  compId,
  id,
  invoiceType: BILL.invoiceType,
  items: [],
  status: 'invalid',
});
