import { AppSession } from '@/core/session';
import {
  amountFor,
  documentKindOf,
  type DocumentContent,
  type KnownDocument,
  type TicketWorth,
} from '@/domain/documents';
import { CustomerInfoUtil } from '@/domain/packed';
import type { TripRecord } from '@/domain/records';
import { findDocuments } from './requests';
import { changeDocument, createDocument } from './write';

interface Owner {
  customerInfo: string;
}

export interface PricedTicket extends TicketWorth, Owner {
  ticketId: string;
}

/** What a document says of its buyer and seller, to write it anew for a ticket. */
function contentOf(document: KnownDocument, { customerInfo }: Owner, trip: TripRecord): DocumentContent {
  const { eTicketForm = [], invoiceTemplates: templates = [] } = AppSession.systemConfig;
  const { buyer, formNumber, sellerTaxCode, formId } = document;
  return {
    kind: documentKindOf(trip),
    buyer,
    formNumber,
    sellerTaxCode,
    form: eTicketForm.find(({ id }) => String(id) === formId),
    passenger: {
      name: CustomerInfoUtil.getName(customerInfo),
      phone: CustomerInfoUtil.getPhone(customerInfo),
    },
    trip,
    companyId: AppSession.userInfo.companyId ?? '',
    templates,
  };
}

/** Documents that are not issued yet take over what their tickets cost from now on. */
export async function repriceDocuments(trip: TripRecord, tickets: readonly PricedTicket[]) {
  const [first] = tickets;
  if (!AppSession.systemConfig.isUseInvoice || !first) return;
  const found = await findDocuments(
    documentKindOf(trip),
    tickets.map(({ ticketId }) => ticketId),
  );
  const byId = new Map(tickets.map((ticket) => [ticket.ticketId, ticket]));
  for (const document of found.ok ? found.data.filter(({ isIssued }) => !isIssued) : []) {
    const content = contentOf(document, first, trip);
    const lines = [...document.lines, ...document.elsewhere].map((line) => {
      const worth = byId.get(line.ticketId);
      return worth ? { ...line, amount: amountFor(content.kind, content.form, worth) } : line;
    });
    await changeDocument(content, document.id, lines);
  }
}

/** Makes a document anew for those of its passengers who were moved to another trip. */
export const renewElsewhere = (document: KnownDocument, trip: TripRecord, owner: Owner) =>
  createDocument(contentOf(document, owner, { ...trip, ...document.trip }), trip, document.elsewhere);

/** Makes for a ticket the document that another one had. */
export async function copyDocument(document: KnownDocument, trip: TripRecord, ticket: PricedTicket) {
  const content = contentOf(document, ticket, trip);
  const amount = amountFor(content.kind, content.form, ticket);
  const taxRate = document.lines[0]?.taxRate ?? 0;
  await createDocument(content, trip, [{ ticketId: ticket.ticketId, amount, taxRate }]);
}
