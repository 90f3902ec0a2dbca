import { overlayOnly, readReply, sentList, type Reply } from '@/core/http';
import { inTurn } from '@/core/latest/inTurn';
import { KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import type { ServerTicket } from '@/data/stores';
import type { BookingNow } from '@/domain/onlineBookings';
import { TicketStatus, type OnlineReceipt } from '@/domain/records';
import { ticketQuery, type TicketEntry } from '@/domain/tickets';
import { sendChanges, sendTickets } from './send';

/** The product under which passengers book, and get their money back. */
const PRODUCT = 'plq';
const TO_SOURCE = 2;

const tripOf = ({ routeId, date, time }: OnlineReceipt) => ({ baseId: routeId, date, time });

/**
 * In turn with all other writes of tickets. Resolves to nothing when it was not done, also when the same is under way
 * already: whoever began goes on.
 */
const write = <Answer>(body: object, send: () => Promise<Reply<Answer>>): Promise<Answer | undefined> =>
  inTurn('tickets', JSON.stringify(body), async () => {
    const reply = await send();
    return reply.ok ? reply.data : undefined;
  });

/** A card of the list knows no versions of its tickets; whatever was read for the write does. */
type Written = OnlineReceipt & Partial<Pick<BookingNow, 'booked'>>;

/** Writes on tickets of an online booking, which no seat map shows: nobody waits for its reload. Resolves to the status of each. */
export function writeReceipt(receipt: Written, entries: readonly TicketEntry[]) {
  const versions = new Map(receipt.booked?.map(({ id, rowVersion }) => [id, rowVersion]));
  const versioned = entries.map((entry) => ({ ...entry, row_version: versions.get(entry.id) }));
  return write(versioned, () => sendChanges(versioned, tripOf(receipt)));
}

/** Writes the same on every ticket that the card of a booking stands for. */
export const updateReceipt = (receipt: Written, changes: Readonly<Record<string, unknown>>) =>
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
    sendTickets<true>({
      // The booking may have moved to another trip meanwhile.
      read: async () =>
        readReply(
          await KWBOpx.getTicket(ticketQuery(AppSession.userInfo.companyId ?? '', receipt.code), overlayOnly),
          ({ data }) => sentList<ServerTicket>(data?.tickets ?? []),
        ),
      send: async () =>
        readReply(await KWBOpx.setRefund({ ...body }, { ...overlayOnly, product: PRODUCT }), () => true as const),
      find(tickets) {
        const own = tickets.filter(({ id }) => receipt.ticketIds.includes(String(id)));
        const isDone = own.length > 0 && own.every(({ status }) => Number(status) === TicketStatus.CANCELLED);
        return isDone || undefined;
      },
    });
  return write(body, send);
}
