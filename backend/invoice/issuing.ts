import { fields, number, text, texts } from '../http/fields';
import { refuse } from '../http/refusal';
import type { UserCall } from '../http/service';
import { SELLER_TAX_CODE } from '../operator/forms';
import { pdfOf } from '../pages/document';
import type { World } from '../world';
import type { Document } from '../world/tickets/documents';
import { bucketFor } from './buckets';
import { documentFor } from './documents';

/** The font of the papers knows no Vietnamese letters. */
const inLatin = (value: unknown) =>
  text(value).normalize('NFD').replace(/\p{M}/gu, '').replace(/đ/g, 'd').replace(/Đ/g, 'D');

const paper = (lines: readonly string[]) => ({
  width: 300,
  height: 400,
  lines: lines.map((line, index) => ({ text: inLatin(line), size: index === 0 ? 20 : 13 })),
});

const pdf = (pages: readonly (readonly string[])[]) =>
  Buffer.from(pdfOf(pages.map(paper)), 'latin1').toString('base64');

const pagesOf = (world: World, { kind, items, details }: Document) =>
  items.map(({ ticketId, amount, name }) => {
    const ticket = world.tickets.find(({ id }) => id === ticketId);
    return [
      kind === 'eTicket' ? 'VE DIEN TU' : 'HOA DON DIEN TU',
      `${text(name)} ${ticket?.code ?? ''}`,
      `Ghe ${ticket?.seatCode.split('|')[0] ?? ''}`,
      text(details.buyerName),
      `${text(amount)} dong`,
    ];
  });

function issue(document: Document) {
  if (document.isIssued) return refuse('Chứng từ đã được phát hành');
  // The tax office says no more than no.
  if (text(document.details.sellerTaxCode) !== SELLER_TAX_CODE) return refuse('');
  document.isIssued = true;
  return document;
}

export function publishETicket({ world, caller, body }: UserCall) {
  const document = documentFor(world, caller, body.id);
  document.details = { ...document.details, sellerTaxCode: text(body.tax_code) };
  issue(document);
  return { data: [{ id: document.id, data: pdf(pagesOf(world, document)) }] };
}

export function publishBills({ world, caller, body }: UserCall) {
  const documents = texts(fields(body.filter).invoice_id).map((id) => documentFor(world, caller, id));
  return { data: documents.map(issue).map(({ id }) => ({ id })) };
}

const papersOf = (world: World, documents: readonly Document[]) => {
  if (documents.some(({ isIssued }) => !isIssued)) return refuse('Chứng từ chưa được phát hành');
  return { data: [{ data: pdf(documents.flatMap((document) => pagesOf(world, document))) }] };
};

/** The papers of documents, or of a batch of tickets without a seat. */
export function downloadETickets({ world, caller, query }: UserCall) {
  const where = fields(query.where);
  if (where.bucket_id === undefined) {
    return papersOf(
      world,
      texts(where.id).map((id) => documentFor(world, caller, id)),
    );
  }
  const { size, failed, firstNumber } = bucketFor(world, caller, number(where.bucket_id));
  const pages = Array.from({ length: size - failed }, (_, index) => ['VE DIEN TU', `So ${firstNumber + index}`]);
  return { data: pages.length > 0 ? [{ data: pdf(pages) }] : [] };
}

export const downloadBills = ({ world, caller, body }: UserCall) =>
  papersOf(
    world,
    texts(fields(body.filter).invoice_id).map((id) => documentFor(world, caller, id)),
  );
