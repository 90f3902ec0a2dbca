import { fields, list, number, text, texts, type Fields } from '../http/fields';
import { notFound, refuse } from '../http/refusal';
import { companyOf } from '../http/scope';
import type { UserCall } from '../http/service';
import type { Ticket, World } from '../world';
import type { Document, DocumentItem } from '../world/tickets/documents';
import { readDate } from '../world/moments';
import { worksFor } from '../world/people/sellers';
import { departureOf, isSame } from '../world/trips/trips';

const ticketsOf = (world: World, { items }: Document): Ticket[] =>
  world.tickets.filter(({ id }) => items.some(({ ticketId }) => ticketId === id));

const record = (world: World, document: Document) => ({
  ...document.details,
  id: document.id,
  compId: document.companyId,
  status: document.status,
  invoiceStatus: document.isIssued ? 1 : 0,
  items: document.items,
  tickets: document.items.map(({ ticketId }) => ({ ticketId: String(ticketId), subInvoice: null })),
  seatCode: ticketsOf(world, document).map(({ seatCode }) => seatCode.split('|')[0]),
});

const readItems = (value: unknown): DocumentItem[] =>
  list(value).map((item, index) => ({ id: index + 1, ...fields(item), ticketId: number(fields(item).ticketId) }));

export function search({ world, query, caller }: UserCall) {
  const where = fields(query.where);
  const ids = new Set(texts(where.ticketId).map(Number));
  const statuses = texts(where.status);
  const found = world.documents.filter(
    ({ companyId, items, status }) =>
      worksFor(caller, companyId) &&
      items.some(({ ticketId }) => ids.has(ticketId)) &&
      (statuses.length === 0 ? status === 'valid' : statuses.includes(status)),
  );
  return { data: found.map((document) => record(world, document)) };
}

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

export function create({ world, body, caller }: UserCall) {
  const items = readItems(body.items);
  const tickets = world.tickets.filter(({ id }) => items.some(({ ticketId }) => ticketId === id));
  const [first] = tickets;
  if (!first || tickets.length < items.length || !worksFor(caller, first.companyId)) return refuse('Không tìm thấy vé');
  const document: Document = {
    id: world.nextId(),
    companyId: first.companyId,
    status: 'valid',
    isIssued: false,
    items,
    details: detailsOf(body),
  };
  world.documents.push(document);
  return { data: record(world, document) };
}

export function update({ world, path, body, caller }: UserCall) {
  const document = world.documents.find(({ id }) => id === number(path.id));
  if (!document || !worksFor(caller, document.companyId)) return notFound('Không tìm thấy hóa đơn');
  if (document.isIssued) return refuse('Hóa đơn đã phát hành, không thể sửa');
  if (body.items !== undefined) document.items = readItems(body.items);
  if (body.status === 'invalid') document.status = 'invalid';
  document.details = { ...document.details, ...detailsOf(body) };
  return { data: record(world, document) };
}
