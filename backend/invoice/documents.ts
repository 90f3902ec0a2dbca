import { fields, list, number, text, texts, type Fields } from '../http/fields';
import { notFound, refuse } from '../http/refusal';
import { companyOf } from '../http/scope';
import type { Caller, UserCall } from '../http/service';
import type { Ticket, World } from '../world';
import type { Document, DocumentItem, DocumentKind } from '../world/tickets/documents';
import { readDate } from '../world/moments';
import { worksFor } from '../world/people/sellers';
import { departureOf, isSame } from '../world/trips/trips';

const ticketsOf = (world: World, { items }: Pick<Document, 'items'>): Ticket[] =>
  items.flatMap(({ ticketId }) => world.tickets.find(({ id }) => id === ticketId) ?? []);

/** Once a document is issued, each of its lines has a part of its own. */
const itemOf =
  ({ id, isIssued, details }: Document) =>
  (item: DocumentItem) => ({
    ...item,
    subInvoice: isIssued
      ? { invoiceId: id, invoiceStatus: 1, sellerTaxCode: details.sellerTaxCode, total: number(item.amount) }
      : null,
  });

const record = (world: World, document: Document) => ({
  ...document.details,
  id: document.id,
  compId: document.companyId,
  status: document.status,
  invoiceStatus: document.isIssued ? 1 : 0,
  items: document.items.map(itemOf(document)),
  tickets: document.items.map(({ ticketId }) => ({ ticketId: String(ticketId), subInvoice: null })),
  seatCode: ticketsOf(world, document).map(({ seatCode }) => seatCode.split('|')[0]),
});

const readItems = (value: unknown): DocumentItem[] =>
  list(value).map((item, index) => ({ id: index + 1, ...fields(item), ticketId: number(fields(item).ticketId) }));

/** The documents of tickets; e-tickets are asked for with "where", bills with "filter". */
export const search =
  (kind: DocumentKind) =>
  ({ world, query, caller }: UserCall) => {
    const where = fields(query.where ?? query.filter);
    const ids = new Set(texts(where.ticketId).map(Number));
    const statuses = texts(where.status);
    const found = world.documents.filter(
      (document) =>
        document.kind === kind &&
        worksFor(caller, document.companyId) &&
        document.items.some(({ ticketId }) => ids.has(ticketId)) &&
        (statuses.length === 0 ? document.status === 'valid' : statuses.includes(document.status)),
    );
    return { data: found.map((document) => record(world, document)) };
  };

/** The documents of a trip: those whose tickets are on it now. */
export function ofTrip({ world, query, caller }: UserCall) {
  const companyId = companyOf(caller, query.compId);
  const where = fields(query.where);
  const trip = { routeId: number(where.routeId), date: readDate(text(where.tripDate)), time: text(where.tripTime) };
  const found = world.documents.filter(
    (document) =>
      document.companyId === companyId &&
      document.status === 'valid' &&
      ticketsOf(world, document).some((ticket) => isSame(departureOf(ticket), trip)),
  );
  return { data: { data: found.map((document) => record(world, document)) } };
}

const detailsOf = ({ items: _items, id: _id, status: _status, ...details }: Fields) => details;

function make(world: World, caller: Caller, kind: DocumentKind, body: Fields): Document {
  const items = readItems(body.items);
  const tickets = ticketsOf(world, { items });
  const [first] = tickets;
  if (!first || tickets.length < items.length || !worksFor(caller, first.companyId)) return refuse('Không tìm thấy vé');
  const document: Document = {
    id: world.nextId(),
    companyId: first.companyId,
    kind,
    status: 'valid',
    isIssued: false,
    items,
    details: detailsOf(body),
  };
  world.documents.push(document);
  return document;
}

export function documentFor(world: World, caller: Caller, id: unknown): Document {
  const document = world.documents.find((each) => each.id === number(id));
  return document && worksFor(caller, document.companyId) ? document : notFound('Không tìm thấy hóa đơn');
}

function change(document: Document, body: Fields): Document {
  if (document.isIssued) return refuse('Hóa đơn đã phát hành, không thể sửa');
  if (body.status === 'invalid') {
    document.status = 'invalid';
    return document;
  }
  if (body.items !== undefined) document.items = readItems(body.items);
  document.details = { ...document.details, ...detailsOf(body) };
  return document;
}

export const create = ({ world, body, caller }: UserCall) => ({
  data: record(world, make(world, caller, 'eTicket', body)),
});

export const update = ({ world, path, body, caller }: UserCall) => ({
  data: record(world, change(documentFor(world, caller, path.id), body)),
});

/** One address makes, changes and voids bills, several at once. */
export const writeBills = ({ world, bodies, caller }: UserCall) => ({
  data: bodies.map((body) =>
    record(
      world,
      body.id === undefined ? make(world, caller, 'bill', body) : change(documentFor(world, caller, body.id), body),
    ),
  ),
});
