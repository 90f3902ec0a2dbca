import { PaymentTransferUtil } from '@/domain/payments';
import type { TicketRecord } from '@/domain/records';
import { isPaid } from '@/domain/tickets';

/** The tickets that the screen was opened with, as far as they still hold a seat: a cancelled one has left the trip. */
export const liveAmong = <Ticket extends Pick<TicketRecord, 'id'>>(ids: readonly string[], ofTrip: readonly Ticket[]) =>
  ids.flatMap((id) => ofTrip.find((ticket) => ticket.id === id) ?? []);

/** A ticket that was cancelled is not paid. */
export const arePaid = (ids: readonly string[], live: readonly Pick<TicketRecord, 'id' | 'status'>[]) =>
  ids.length > 0 && ids.every((id) => live.some((ticket) => ticket.id === id && isPaid(ticket)));

/** What the bank reported of a transfer, as the first ticket tells that was paid by one. */
export function transferOf(tickets: readonly Pick<TicketRecord, 'paymentInfo'>[]) {
  const { getTransDate, getAmountPaid, getTransId } = PaymentTransferUtil;
  const info = tickets.find(({ paymentInfo }) => getTransDate(paymentInfo) !== '')?.paymentInfo ?? '';
  return { amount: getAmountPaid(info), date: getTransDate(info), id: getTransId(info) };
}
