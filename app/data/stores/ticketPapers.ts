/*
 * Asks the customer, invoice and shuttle services what they know of a trip or its tickets, and
 * brings each answer into the form of one field of `TicketPapers`. After a ticket load,
 * `TicketStore` goes through the keys of `paperReaders`, runs each reader as a load of its own and
 * assigns the result to the field of the same name. Customers and ticket invoices are asked for by
 * the tickets, the other two by the trip alone.
 */
import { DateUtil } from '@/core/dates';
import { quiet, readReply, type Reply } from '@/core/http';
import { JsonUtil } from '@/core/json';
import { KWBInvoice, KWBOpx, KWBTransit } from '@/core/services';
import { AppSession } from '@/core/session';
import { KWBConverter } from '@/data/records';
import { CustomerInfoUtil } from '@/domain/packed';
import type { TicketInvoice } from '@/domain/documents';
import type { CustomerRecord, TripRecord, TripTicket } from '@/domain/records';

type Id = string | number;

/** An e-invoice, as its service sends it. */
export interface TripInvoice extends TicketInvoice, Record<string, unknown> {
  id?: Id;
  /** Codes of the seats that it is for. */
  seatCode?: readonly string[] | string;
}

/** A passenger whom a shuttle brings to the stop, or home from it. */
export interface TransferRequest {
  id?: Id;
  ticket_id: Id;
  is_pickup: boolean;
  vehicle_id?: Id | null;
  driver_id?: Id | null;
  second_driver_id?: Id | null;
}

/** What other services know of the tickets and passengers of a trip. */
export interface TicketPapers {
  /** Passengers who have travelled with the company before. */
  customers: readonly CustomerRecord[];
  invoices: readonly TripInvoice[];
  requests: readonly TransferRequest[];
  /** By ticket id; only in companies that use e-invoices. */
  ticketInvoices: ReadonlyMap<string, TripInvoice>;
}

/**
 * Makes new lists and a new map at each call, so that a reset store shares none with its former
 * state.
 */
export const noPapers = (): TicketPapers => ({
  customers: [],
  invoices: [],
  requests: [],
  ticketInvoices: new Map(),
});

/**
 * `tickets` stays unknown because its shape is only settled where it is read, through
 * `JsonUtil.recordsIn`.
 */
interface SentInvoice extends TripInvoice {
  tickets?: unknown;
}

interface InvoicedTicket {
  ticketId: Id;
  subInvoice?: Partial<TicketInvoice> | null;
}

/** A ticket may have a document of its own inside the common one. */
function invoicesByTicket(invoices: readonly SentInvoice[]): TicketPapers['ticketInvoices'] {
  // One entry for each ticket: an invoice for tickets 7 and 8 gives two copies, keyed "7" and "8".
  // Values of the ticket's own document come first, those of the common one fill the gaps.
  const entries = invoices.flatMap((invoice) =>
    JsonUtil.recordsIn<InvoicedTicket>(invoice.tickets).map(({ ticketId, subInvoice }): [string, TripInvoice] => [
      String(ticketId),
      {
        ...invoice,
        invoiceId: subInvoice?.invoiceId ?? invoice.id,
        invoiceStatus: subInvoice?.invoiceStatus ?? invoice.invoiceStatus,
        sellerTaxCode: subInvoice?.sellerTaxCode ?? invoice.sellerTaxCode,
      },
    ]),
  );
  // If a ticket stands on several invoices, the last one in the answer wins.
  return new Map(entries);
}

/**
 * A successful reply without a request, so that the store replaces older papers with empty ones.
 */
const nothing = <Data>(data: Data): Reply<Data> => ({ ok: true, status: 200, data });

type Reader<Paper> = (trip: TripRecord, tickets: readonly TripTicket[]) => Promise<Reply<Paper>>;

/**
 * The mapped type demands a reader for each field of `TicketPapers`, so a field added there does
 * not compile without one.
 */
export const paperReaders: { readonly [Name in keyof TicketPapers]: Reader<TicketPapers[Name]> } = {
  async customers(_trip, tickets) {
    // A set, so that three tickets booked under one phone ask for it once.
    const phones = new Set(tickets.map(({ customerInfo }) => CustomerInfoUtil.getPhone(customerInfo)));
    // Tickets without a phone must not turn into a search for an empty one.
    phones.delete('');
    if (phones.size === 0) return nothing([]);
    const asked = { company_id: AppSession.userInfo.companyId, phone: [...phones] };
    return readReply(await KWBOpx.getCustomer(asked, quiet), ({ data }) => KWBConverter.convertCustomer(data) ?? []);
  },
  async invoices({ time: tripTime, baseId: routeId, date: tripDate }) {
    const asked = { compId: AppSession.userInfo.companyId, where: { tripTime, routeId, tripDate } };
    return readReply(await KWBInvoice.getInvoice(asked, quiet), ({ data }) =>
      JsonUtil.recordsIn<TripInvoice>(data?.data),
    );
  },
  async requests({ baseId: route_id, date, time: trip_time }) {
    const asked = { route_id, trip_date: DateUtil.convertServer(date), trip_time, page: 1, page_size: 100 };
    return readReply(await KWBTransit.getRequest(asked, quiet), ({ data }) =>
      JsonUtil.recordsIn<TransferRequest>(data?.data),
    );
  },
  async ticketInvoices(_trip, tickets) {
    // Companies without e-invoices are not asked about, and neither is a trip without tickets.
    if (!AppSession.systemConfig.isUseInvoice || tickets.length === 0) return nothing(new Map());
    const reply = await KWBInvoice.getInvoiceTicket({ where: { ticketId: tickets.map(({ id }) => id) } }, quiet);
    return readReply(reply, ({ data }) => invoicesByTicket(JsonUtil.recordsIn<SentInvoice>(data)));
  },
};
