import { fields, list, number, parseJson, text, texts, type Fields } from '../http/fields';
import { companyOf } from '../http/scope';
import type { UserCall } from '../http/service';
import type { Ticket, World } from '../world';
import { readDate } from '../world/moments';
import { CANCELLED, nameOf, phoneOf } from '../world/tickets/tickets';
import { departureOf } from '../world/trips/trips';
import { findsCode, findsName, findsPhone } from './compare';

const NOT_CANCELLED = -3;

/** The tickets as this service knows them: it learns of changes some seconds later. */
function ticketsKnown({ tickets, histories, clock, searchDelay }: World): readonly Ticket[] {
  if (searchDelay === 0) return tickets;
  const until = clock.wall(-searchDelay * 1000);
  return tickets.flatMap(({ id }) => histories.get(id)?.findLast(({ at }) => at <= until)?.ticket ?? []);
}

const dates: Readonly<Record<string, (ticket: Ticket) => string>> = {
  created_date: ({ isPrgCreatedDate }) => isPrgCreatedDate,
  trip_date: ({ tripDate }) => tripDate,
  canceled_date: ({ canceledDate }) => canceledDate,
};
const dateOf = (query: Fields) => dates[text(query.condition)] ?? (({ tripDate }: Ticket) => tripDate);

type Test = (ticket: Ticket, asked: string) => boolean;

/** What a filter of the query asks of a ticket. One that is empty or missing asks nothing. */
const filters: Readonly<Record<string, Test>> = {
  status: ({ status }, asked) => (Number(asked) === NOT_CANCELLED ? status !== CANCELLED : status === Number(asked)),
  is_opx_confirmed: ({ isOpxConfirmed }, asked) => isOpxConfirmed === Number(asked),
  has_sold_date: ({ soldDate }, asked) => (soldDate !== '') === (asked === '1'),
  customer_status: ({ customerStatus }, asked) => customerStatus === Number(asked),
  phone: ({ customerInfo }, asked) => findsPhone(phoneOf(customerInfo), asked),
  name: ({ customerInfo }, asked) => findsName(nameOf(customerInfo), asked),
  code: ({ code, bookingCode }, asked) => findsCode(code, asked) || findsCode(bookingCode, asked),
};

/** Booking codes by the date that was asked about. */
function find({ world, query, caller }: UserCall): string[] {
  const companyId = companyOf(caller, query.company_id);
  const sources = new Set(
    list(parseJson(query.source_filter)).flatMap((source) => list(fields(source).ticket_source).map(number)),
  );
  const [from, to] = [query.from_date, query.to_date].map((date) => readDate(text(date)));
  const [routes, times] = [texts(query.trip_id).map(Number), texts(query.time)];
  const asked = Object.entries(filters).flatMap(([name, fits]) => {
    const value = text(query[name]);
    return value === '' ? [] : [(ticket: Ticket) => fits(ticket, value)];
  });
  const date = dateOf(query);
  const found = ticketsKnown(world).filter((ticket) => {
    const day = date(ticket).slice(0, 10);
    return (
      ticket.companyId === companyId &&
      sources.has(ticket.ticketSource) &&
      ticket.bookingCode !== '' &&
      day >= (from ?? '') &&
      day <= (to ?? '') &&
      (routes.length === 0 || routes.includes(ticket.tripId)) &&
      (times.length === 0 || times.includes(departureOf(ticket).time)) &&
      asked.every((fits) => fits(ticket))
    );
  });
  const inOrder = found.sort((a, b) => date(a).localeCompare(date(b)) || a.id - b.id);
  const codes = [...new Set(inOrder.map(({ bookingCode }) => bookingCode))];
  return text(query.sort) === 'desc' ? codes.reverse() : codes;
}

export const countBookings = (call: UserCall) => ({ data: { total_count: find(call).length } });

export function bookingPage(call: UserCall) {
  const size = number(call.query.num_of_row) || 10;
  const start = ((number(call.query.page) || 1) - 1) * size;
  return {
    data: {
      booking: find(call)
        .slice(start, start + size)
        .map((booking_code) => ({ booking_code })),
    },
  };
}
