import { isInDoubt, tellFailure, type Reply } from '@/core/http';
import { AppSession } from '@/core/session';
import { AppConstants } from '@/core/settings';
import {
  changedDocument,
  getPublishInvoiceFields,
  lineNameValues,
  newDocument,
  replaceTemplateName,
  templateOf,
  type DocumentContent,
  type DocumentLine,
  type TicketLine,
  type TicketRow,
} from '@/domain/documents';
import type { TripRecord } from '@/domain/records';
import { findDocuments, issuedIn, readFields, requestsFor } from './requests';

async function readRows(ticketIds: readonly string[], pattern: string): Promise<readonly TicketRow[]> {
  const published = getPublishInvoiceFields(pattern);
  const rows = await readFields(
    ticketIds,
    AppConstants.TICKET_FIELDS,
    published.length > 0 ? { publish_invoice_info_fields: published.join(',') } : {},
  );
  return rows.ok ? rows.data : [];
}

/** The lines of a bill say what the company's pattern asks for. Without an answer they stay without names. */
async function withNames(content: DocumentContent, trip: TripRecord, lines: readonly TicketLine[]) {
  const pattern = templateOf(content)?.item_name;
  if (content.kind.name !== 'bill' || !pattern) return lines;
  const rows = await readRows(
    lines.map(({ ticketId }) => ticketId),
    pattern,
  );
  const areas = AppSession.dataPoints;
  const names = new Map(
    rows.map((row) => [String(row.Id), replaceTemplateName(pattern, lineNameValues(row, { trip, areas, rows }))]),
  );
  return lines.map((line) => ({ ...line, name: names.get(line.ticketId) ?? '' }));
}

/**
 * Makes the document of tickets and tells its id. A failure is told to the user. One without an answer may have been made
 * all the same, but nobody can say that it is not a colleague's: it has no id here.
 */
export async function createDocument(
  content: DocumentContent,
  trip: TripRecord,
  tickets: readonly TicketLine[],
): Promise<readonly string[]> {
  const { kind } = content;
  const lines = await withNames(content, trip, tickets);
  const reply = await requestsFor(kind).create(newDocument(content, lines));
  if (reply.ok) {
    const { data } = reply.data;
    return issuedIn(Array.isArray(data) ? data : [data]).flatMap((made) => (made?.id ? [String(made.id)] : []));
  }
  const found =
    isInDoubt(reply) &&
    (await findDocuments(
      kind,
      tickets.map(({ ticketId }) => ticketId),
    ));
  if (!found || !found.ok || found.data.length === 0) tellFailure(reply);
  return [];
}

const told = (reply: Reply<unknown>) => {
  if (!reply.ok) tellFailure(reply);
  return reply.ok;
};

/** Writes a document anew that is not issued yet. */
export const changeDocument = async (content: DocumentContent, id: string, lines: readonly DocumentLine[]) =>
  told(await requestsFor(content.kind).change([id], changedDocument(content, id, lines)));

export const voidDocuments = async ({ kind }: Pick<DocumentContent, 'kind'>, ids: readonly string[]) =>
  told(await requestsFor(kind).void(ids));
