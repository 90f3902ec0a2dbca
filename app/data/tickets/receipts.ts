import { overlayOnly, type Reply } from '@/core/http';
import { inTurn } from '@/core/latest/inTurn';
import { KWBOpx } from '@/core/services';
import { TicketStatus, type OnlineReceipt } from '@/domain/records';
import type { TicketEntry } from '@/domain/tickets';
import { sendChanges, sendTickets } from './send';

/** The product under which passengers book, and get their money back. */
const PRODUCT = 'plq';
const TO_SOURCE = 2;

const tripOf = ({ routeId, date, time }: OnlineReceipt) => ({ baseId: routeId, date, time });

/** In turn with all other writes of tickets. Not done also when the same is under way already: whoever began goes on. */
async function write(body: object, send: () => Promise<Reply<unknown>>): Promise<boolean> {
  return (await inTurn('tickets', JSON.stringify(body), async () => (await send()).ok)) ?? false;
}

/** Writes on tickets of an online booking, which no seat map shows: nobody waits for its reload. */
export const writeReceipt = (receipt: OnlineReceipt, entries: readonly TicketEntry[]) =>
  write(entries, () => sendChanges(entries, tripOf(receipt)));

/** Writes the same on every ticket that the card of a booking stands for. */
export const updateReceipt = (receipt: OnlineReceipt, changes: Readonly<Record<string, unknown>>) =>
  writeReceipt(
    receipt,
    receipt.ticketIds.map((id) => ({ id, ...changes })),
  );

/** Cancels an online booking and gives the money back. */
export function refundReceipt(receipt: OnlineReceipt, reason: { id: string; text: string }) {
  const body = {
    bookingCode: receipt.code,
    cancellation_reason: reason.text,
    reason_id: Number(reason.id),
    refund_payment_method: TO_SOURCE,
  };
  const send = () =>
    sendTickets<unknown>({
      trip: tripOf(receipt),
      send: () => KWBOpx.setRefund({ ...body }, { ...overlayOnly, product: PRODUCT }),
      find(tickets) {
        const own = tickets.filter(({ id }) => receipt.ticketIds.includes(String(id)));
        return own.length > 0 && own.every(({ status }) => Number(status) === TicketStatus.CANCELLED) ? own : undefined;
      },
    });
  return write(body, send);
}
