import { PaymentTransferUtil } from '@/domain/payments';
import type { TicketRecord } from '@/domain/records';

/** The selected tickets that still hold a seat. Cancelled ones stay selected, but have left the trip's list. */
export function liveAmong<Ticket extends Pick<TicketRecord, 'id'>>(
  selected: readonly Ticket[],
  ofTrip: readonly Pick<TicketRecord, 'id'>[],
): Ticket[] {
  const ids = new Set(ofTrip.map(({ id }) => id));
  return selected.filter(({ id }) => ids.has(id));
}

/** What the bank reported of a transfer, as the first ticket tells that was paid by one. */
export function transferOf(tickets: readonly Pick<TicketRecord, 'paymentInfo'>[]) {
  const { getTransDate, getAmountPaid, getTransId } = PaymentTransferUtil;
  const info = tickets.find(({ paymentInfo }) => getTransDate(paymentInfo) !== '')?.paymentInfo ?? '';
  return { amount: getAmountPaid(info), date: getTransDate(info), id: getTransId(info) };
}
