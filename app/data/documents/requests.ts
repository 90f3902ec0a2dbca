import { overlayOnly, quiet, readReply, type Reply } from '@/core/http';
import { JsonUtil } from '@/core/json';
import { KWBInvoice } from '@/core/services';
import { AppSession } from '@/core/session';
import {
  readDocument,
  voidBill,
  voidETicket,
  type DocumentKind,
  type KnownDocument,
  type SentDocument,
} from '@/domain/documents';

type Ids = readonly string[];

/** The first document of an answer; e-tickets bring their papers along. */
interface Issued {
  id?: string | number;
  /** A PDF as Base64 text. */
  data?: string;
}

/** What one kind of document is asked of its service with. */
interface Requests {
  find: (ticketIds: Ids) => Promise<Reply<{ data?: unknown }>>;
  create: (body: object) => Promise<Reply<{ data?: unknown }>>;
  change: (ids: Ids, body: object) => Promise<Reply<unknown>>;
  void: (ids: Ids) => Promise<Reply<unknown>>;
  issue: (ids: Ids, sellerTaxCode: string) => Promise<Reply<{ data?: unknown }>>;
  download: (ids: Ids) => Promise<Reply<{ data?: unknown }>>;
}

const BILL = 2;

const requests: Record<DocumentKind['name'], Requests> = {
  eTicket: {
    find: (ticketId) => KWBInvoice.getInvoiceTicket({ where: { ticketId } }, quiet),
    create: (body) => KWBInvoice.createInvoice(body, quiet),
    change: ([id], body) => KWBInvoice.putInvoice({ id, body }, quiet),
    void: ([id]) => KWBInvoice.putInvoice({ id, body: voidETicket }, quiet),
    issue: ([id], tax_code) =>
      KWBInvoice.postPublishInvoice(
        { fields: 'download_data', id: Number(id), is_synced: true, publish_type: 'EACH', tax_code },
        quiet,
      ),
    download: (id) => KWBInvoice.getInvoiceReceipt({ where: { id }, format: 'pdf' }, overlayOnly),
  },
  bill: {
    find: (ticketId) =>
      KWBInvoice.getInvoiceTicketV2({ filter: { ticketId, pattern: 1, templateCode: 'ticket_requested' } }, quiet),
    create: (body) => KWBInvoice.createInvoiceV2([body], quiet),
    change: (_ids, body) => KWBInvoice.putInvoiceV2([body], quiet),
    void: (ids) =>
      KWBInvoice.putInvoiceV2(
        ids.map((id) => voidBill(id, AppSession.userInfo.companyId ?? '')),
        quiet,
      ),
    issue: (invoice_id) =>
      KWBInvoice.postPublishInvoiceV2({ filter: { invoice_id }, invoiceType: BILL, is_synced: true }, quiet),
    download: (invoice_id) =>
      KWBInvoice.getInvoiceReceiptV2({ filter: { invoice_id }, invoiceType: BILL }, overlayOnly),
  },
};

export const requestsFor = ({ name }: DocumentKind) => requests[name];

export const issuedIn = (data: unknown): readonly Issued[] => JsonUtil.recordsIn<Issued>(data);

/** The documents that tickets have. */
export const findDocuments = async (kind: DocumentKind, ticketIds: Ids): Promise<Reply<readonly KnownDocument[]>> =>
  readReply(await requestsFor(kind).find(ticketIds), ({ data }) =>
    JsonUtil.recordsIn<SentDocument>(data).map(readDocument),
  );
