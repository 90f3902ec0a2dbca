import { JsonUtil } from '@/core/json';
import type { TripRecord, UserInfo } from '@/domain/records';
import { SeatTemplateInfoUtil } from '@/domain/packed';
import { TicketStatus } from '@/domain/records';

/** A ticket as the services send it. */
interface SentTicket {
  id?: unknown;
  status?: unknown;
  seatCode?: unknown;
  bookingCode?: unknown;
}

interface Invoice {
  items?: { ticketId?: unknown; subInvoice?: Record<string, unknown> | null }[] | null;
}

/** Those of a trip's tickets that were chosen to be printed, in the order of the services. */
export function ticketsToPrint(sent: unknown, selected: readonly { id: string }[]): SentTicket[] {
  const chosen = new Set(selected.map(({ id }) => id));
  return JsonUtil.recordsIn<SentTicket>(sent).filter(
    ({ id, status, seatCode }) =>
      chosen.has(String(id)) && Number(status) !== TicketStatus.CANCELLED && !String(seatCode).endsWith('0|0|0'),
  );
}

/** Who prints. The passwords of the call centres go nowhere. */
export function printingUser(
  { vhPassword: _callCentre, cctPassword: _otherCallCentre, ...user }: Partial<UserInfo>,
  username: string,
) {
  return { ...user, username };
}

function invoiceOf(ticket: SentTicket, invoices: readonly Invoice[], invoiceService: string) {
  const items = invoices.flatMap(({ items: list }) => JsonUtil.recordsIn<NonNullable<Invoice['items']>[number]>(list));
  const { form, sellerTaxCode, lookupUrl, transactionId } =
    items.find(({ ticketId }) => String(ticketId) === String(ticket.id))?.subInvoice ?? {};
  const lookUp = lookupUrl || `${invoiceService}/v1/invoice/lookup?b=${String(ticket.bookingCode)}`;
  return { form, sellerTaxCode, seq: null, lookupUrl: lookUp, transactionId };
}

interface PageMessageParts {
  trip: TripRecord;
  tickets: readonly SentTicket[];
  /** What the e-invoice service knows of them. */
  invoices: unknown;
  invoiceService: string;
  user: object;
}

/** What the operator's print page lays out. */
export function pageMessage({ trip, tickets, invoices, invoiceService, user }: PageMessageParts) {
  const known = JsonUtil.recordsIn<Invoice>(invoices);
  return {
    trip: { ...trip, _seatTemplateName: SeatTemplateInfoUtil.getName(trip.templateInfo) },
    tickets: tickets.map((ticket) => ({ ...ticket, invoice: invoiceOf(ticket, known, invoiceService) })),
    signatures: [],
    user,
  };
}
