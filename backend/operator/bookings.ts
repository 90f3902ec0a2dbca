import { fields, list, number, text, texts, type Fields } from '../http/fields';
import { notFound, refuse } from '../http/refusal';
import { companyOf } from '../http/scope';
import type { UserCall } from '../http/service';
import type { Ticket, World } from '../world';
import { placeOf, provinces } from '../world/company/places';
import { endsOf } from '../world/company/routes';
import { holdSeats } from '../world/tickets/booking';
import { historyText } from '../world/tickets/history';
import { readMoment, sentMoment } from '../world/moments';
import { worksFor } from '../world/people/sellers';
import { openDay } from '../world/seeds/days';
import { changeTickets } from '../world/tickets/ticketChanges';
import { isMoment } from '../world/tickets/tickets';
import { routeOf } from '../world/trips/trips';
import { permitChanges, permitHold } from './permits';

const sent = (name: string, value: unknown) => (isMoment(name as keyof Ticket) ? sentMoment(text(value)) : value);

export function ticketRecord(world: World, ticket: Ticket) {
  const route = routeOf(world, ticket.tripId);
  return {
    ...Object.fromEntries(Object.entries(ticket).map(([name, value]) => [name, sent(name, value)])),
    rowVersion: String(ticket.rowVersion),
    tripIdCode: route?.code,
    tripIdName: route?.name,
  };
}

/** The chosen fields of a ticket in their order, whatever way their names are written; null for what it has not. */
function valuesOf(record: Fields, names: readonly string[]): unknown[] {
  const values = new Map(Object.entries(record).map(([name, value]) => [name.toLowerCase(), value]));
  return names.map((name) => values.get(name.toLowerCase()) ?? null);
}

const cityOf = (placeId?: number) => {
  const provinceId = placeId && placeOf(placeId)?.provinceId;
  return provinces.find(({ id }) => id === provinceId)?.name ?? '';
};

/** What a bill may say of a ticket beside its own fields. */
function billInfo(world: World, ticket: Ticket, names: readonly string[]): Fields {
  const route = routeOf(world, ticket.tripId);
  const ends = route && endsOf(route);
  const known: Fields = {
    _fromCityOfTrip: cityOf(ends?.fromId),
    _toCityOfTrip: cityOf(ends?.toId),
    _fromCityOfTicket: cityOf(ticket.fromId),
    _toCityOfTicket: cityOf(ticket.toId),
    _seatGroupName: 'Ghế thường',
  };
  return Object.fromEntries(names.map((name) => [name, known[name] ?? '']));
}

/** Tickets by their ids; with a choice of fields, a list of values for each. */
function ticketsById({ world, query, caller }: UserCall) {
  const ids = new Set(texts(query.id).map(Number));
  const names = texts(query.fields);
  const billed = texts(query.publish_invoice_info_fields);
  const found = world.tickets
    .filter(({ id, companyId }) => ids.has(id) && worksFor(caller, companyId))
    .map((ticket) => ({
      ...ticketRecord(world, ticket),
      ...(billed.length > 0 && { publishInvoiceInfo: billInfo(world, ticket, billed) }),
    }));
  return { data: { tickets: names.length > 0 ? found.map((record) => valuesOf(record, names)) : found } };
}

/** Tickets by their ids, those of a trip, or those that carry a code. */
export function tickets(call: UserCall) {
  const { world, query, caller } = call;
  if (query.id !== undefined) return ticketsById(call);
  const tripDate = readMoment(text(query.date));
  if (query.trip !== undefined) {
    openDay(world, tripDate.slice(0, 10));
    const found = world.tickets.filter(
      (ticket) =>
        ticket.tripId === number(query.trip) && ticket.tripDate === tripDate && worksFor(caller, ticket.companyId),
    );
    return { data: { tickets: found.map((ticket) => ticketRecord(world, ticket)) } };
  }
  const [code, bookingCode] = [text(query.code).toUpperCase(), text(query.booking_code).toUpperCase()];
  if (!code && !bookingCode) return refuse('Thiếu mã vé, mã đặt chỗ hoặc chuyến');
  const companyId = companyOf(caller, query.company_id);
  const found = world.tickets.filter(
    (ticket) => ticket.companyId === companyId && (code ? ticket.code === code : ticket.bookingCode === bookingCode),
  );
  if (found.length === 0) return refuse('Không tìm thấy vé', 'TICKET_NOT_FOUND');
  return { data: { tickets: found.map((ticket) => ticketRecord(world, ticket)) } };
}

export function hold({ world, body, caller }: UserCall) {
  permitHold(world, caller, body);
  const held = holdSeats(world, caller, body);
  return { data: { tickets: held.map((ticket) => ticketRecord(world, ticket)) } };
}

export function change({ world, body, caller }: UserCall) {
  const entries = list(body.tickets).map(fields);
  if (entries.length === 0) return refuse('Không có vé nào để cập nhật');
  const changed = changeTickets(world, caller, entries, permitChanges(world, caller));
  return {
    data: {
      ticket_detail: changed.map(({ id, status, code, bookingCode, rowVersion }) => ({
        Id: id,
        Status: status,
        Code: code,
        BookingCode: bookingCode,
        RowVersion: String(rowVersion),
      })),
    },
  };
}

export function history({ world, query, caller }: UserCall) {
  const ticket = world.tickets.find(({ id }) => id === number(query.id));
  if (!ticket || !worksFor(caller, ticket.companyId)) return notFound('Không tìm thấy vé');
  return { data: { history: historyText(world, ticket.id) } };
}
