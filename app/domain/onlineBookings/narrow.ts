import { TicketStatus, type OnlineReceipt } from '@/domain/records';
import { SeatKeyUtil } from '@/domain/seats';
import { isCancelledTab, receiptStatuses } from './statuses';

/**
 * A booking as one tab shows it. A partly cancelled one stands on two of them: here with the seats that are left, there
 * with the cancelled ones. Whatever is done with it touches only the tickets that its card shows.
 */
export function narrowReceipt(receipt: OnlineReceipt, index: number): OnlineReceipt {
  const cancelled = new Set(receipt.cancelled.map(({ id }) => id));
  const isCancelled = isCancelledTab(index);
  const isShown = (id: string) => cancelled.has(id) === isCancelled;
  const tickets = receipt.tickets.filter(({ id }) => isShown(id));
  return {
    ...receipt,
    isConfirmed: receiptStatuses[index]?.filter.is_opx_confirmed === 1,
    status: isCancelled ? TicketStatus.CANCELLED : receipt.status,
    seatCodes: tickets.length > 0 ? tickets.map(({ seat }) => SeatKeyUtil.getCode(seat)) : receipt.seatCodes,
    ...(cancelled.size > 0 && { tickets, ticketIds: receipt.ticketIds.filter(isShown) }),
  };
}
