import { isInDoubt, type Failure } from '@/core/http';
import { KWBInvoice } from '@/core/services';
import type { DocumentKind } from '@/domain/documents';
import { findDocuments, issuedIn, requestsFor } from './requests';

export type Issuing =
  /** With their papers, where the answer brought them. */
  | { kind: 'issued'; ids: readonly string[]; pdf?: string }
  /** The service took it, but names no document. */
  | { kind: 'unnamed' }
  | { kind: 'refused'; failure: Failure };

interface ToIssue {
  kind: DocumentKind;
  ids: readonly string[];
  sellerTaxCode: string;
  ticketIds: readonly string[];
}

/** Issues documents for good. Without an answer the documents themselves tell whether it is done. */
export async function issueDocuments({ kind, ids, sellerTaxCode, ticketIds }: ToIssue): Promise<Issuing> {
  const reply = await requestsFor(kind).issue(ids, sellerTaxCode);
  if (reply.ok) {
    const issued = issuedIn(reply.data.data);
    const [first] = issued;
    if (kind.name === 'eTicket') return first?.data ? { kind: 'issued', ids, pdf: first.data } : { kind: 'unnamed' };
    return first?.id ? { kind: 'issued', ids: issued.map(({ id }) => String(id)) } : { kind: 'unnamed' };
  }
  if (isInDoubt(reply)) {
    const found = await findDocuments(kind, ticketIds);
    const own = found.ok ? found.data.filter(({ id }) => ids.includes(id)) : [];
    if (own.length > 0 && own.every(({ isIssued }) => isIssued)) return { kind: 'issued', ids };
  }
  return { kind: 'refused', failure: reply };
}

/** The papers of issued documents, as one PDF; nothing when there is none. */
export async function downloadDocuments(kind: DocumentKind, ids: readonly string[]): Promise<string | undefined> {
  const reply = await requestsFor(kind).download(ids);
  return reply.ok ? issuedIn(reply.data.data)[0]?.data : undefined;
}

/** The e-tickets of a batch without seats. */
export async function downloadBatch(bucketId: string | number): Promise<string | undefined> {
  const reply = await KWBInvoice.getInvoiceReceipt({ where: { bucket_id: bucketId }, format: 'pdf' });
  return reply.ok ? issuedIn(reply.data.data)[0]?.data : undefined;
}
