import type { ETicketForm } from '@/domain/company';
import type { TripRecord } from '@/domain/records';
import { amountOf, sumOf, withoutTax, type TicketWorth } from './lines';

export interface InvoiceItem {
  id?: string | number;
  ticketId?: string | number;
  quantity?: number;
  [field: string]: unknown;
}

/** The e-ticket of a ticket, as its service keeps it. */
export interface TicketInvoice {
  invoiceId?: string | number;
  /** 1 published: it can no longer be changed. */
  invoiceStatus?: number | string;
  items?: InvoiceItem[];
  buyerAddress?: string;
  buyerBrand?: string;
  buyerEmail?: string;
  buyerName?: string;
  buyerTaxCode?: string;
  buyerTel?: string;
  sellerTaxCode?: string;
  /** The form on which it is written. */
  signatureId?: string | number;
}

export interface Buyer {
  name: string;
  phone: string;
}

const PUBLISHED = 1;

export const isPublished = (invoice?: Pick<TicketInvoice, 'invoiceStatus'>) =>
  Number(invoice?.invoiceStatus) === PUBLISHED;

/** A new e-ticket for one ticket. */
export function newETicket(
  ticketId: string,
  form: ETicketForm,
  worth: TicketWorth,
  buyer: Buyer,
  trip: Pick<TripRecord, 'baseId' | 'date' | 'time'>,
) {
  const amount = amountOf(form, worth);
  const { taxRate } = form;
  const price = withoutTax(amount, taxRate);
  return {
    buyerAddress: '',
    buyerBrand: '',
    buyerEmail: '',
    buyerName: buyer.name,
    buyerTaxCode: '',
    buyerTel: buyer.phone,
    form: form.modalSignature,
    fromArea: form.fromArea ?? '',
    items: [{ amount, name: 'Vé', price, quantity: 1, taxRate, ticketId, unit: 'Chiếc' }],
    routeId: trip.baseId,
    routeName: form.tripName ?? '',
    sellerTaxCode: form.taxCode,
    signatureId: form.id,
    sum: price,
    toArea: form.toArea ?? '',
    total: amount,
    totalItem: 1,
    tripDate: trip.date,
    tripTime: trip.time,
    vat: amount - price,
  };
}

const keptFields = [
  'quantity',
  'unit',
  'id',
  'invoiceId',
  'name',
  'orderNumber',
  'status',
  'subInvoiceId',
  'type',
] as const;

const buyerFields = ['buyerAddress', 'buyerBrand', 'buyerEmail', 'buyerName', 'buyerTaxCode', 'buyerTel'] as const;

/**
 * An e-ticket that is not published follows its ticket to the form of another trip or stretch. Other tickets of the
 * booking stand in it too: they keep their amounts, unless the form names one for all. So does the moved one at the same
 * price on the same form, for somebody may have typed it.
 */
export function movedETicket(
  invoice: TicketInvoice,
  form: ETicketForm,
  moved: TicketWorth & { ticketId: string; isRepriced: boolean },
  companyId: string,
) {
  const amount = amountOf(form, moved);
  const { taxRate } = form;
  const isForAll = form.fare > 0;
  const isNew = moved.isRepriced || String(invoice.signatureId) !== String(form.id);
  const items = (invoice.items ?? []).map((item) => {
    const isChanged = isForAll || (isNew && String(item.ticketId) === moved.ticketId);
    const own = isChanged ? amount : Number(item.amount) || 0;
    return {
      ...Object.fromEntries(keptFields.map((field) => [field, item[field]])),
      ticketId: item.ticketId,
      amount: own,
      price: withoutTax(own, taxRate),
      taxRate,
      compId: companyId,
    };
  });
  return {
    ...Object.fromEntries(buyerFields.map((field) => [field, invoice[field] ?? ''])),
    items,
    signatureId: form.id,
    routeName: form.tripName ?? '',
    fromArea: form.fromArea ?? '',
    toArea: form.toArea ?? '',
    sellerTaxCode: form.taxCode ?? '',
    form: form.denominator ?? '',
    amountInvoice: items.find(({ ticketId }) => String(ticketId) === moved.ticketId)?.amount ?? amount,
    taxRate,
    sums: sumOf(items.map((item) => item.price)),
    totals: sumOf(items.map((item) => item.amount)),
  };
}
