import { sortByName } from '@/core/text';
import type { OnlineReceipt, ReceiptTicket, TripSeat } from '@/domain/records';
import { SeatKeyUtil } from '@/domain/seats';

/** Who sits where. */
export interface Seated extends Pick<OnlineReceipt, 'ticketIds' | 'seatCodes'> {
  tickets: readonly Pick<ReceiptTicket, 'id' | 'seat'>[];
}

/** The seats that a booking may have: the free ones and its own, each once, by their codes. */
export function seatOffers(seats: readonly TripSeat[], { seatCodes }: Pick<Seated, 'seatCodes'>): TripSeat[] {
  const offered = seats.filter(({ code, isFree }) => isFree || seatCodes.includes(code));
  const once = new Map([...offered].reverse().map((seat) => [seat.code, seat]));
  return sortByName([...once.values()], ({ code }) => code);
}

/**
 * Who sits where after a change of seats: a passenger whose seat is still chosen keeps it, and gets no new one; the
 * others take the new seats in the order in which these were chosen.
 */
export function pairSeats({ ticketIds, tickets }: Seated, chosen: readonly Pick<TripSeat, 'code' | 'pattern'>[]) {
  const codes = new Map(tickets.map(({ id, seat }) => [id, SeatKeyUtil.getCode(seat)]));
  const waiting = [...chosen];
  const staying = new Set(
    ticketIds.filter((id) => {
      const place = waiting.findIndex(({ code }) => code === codes.get(id));
      return place >= 0 && waiting.splice(place, 1).length > 0;
    }),
  );
  return ticketIds.map((id) => ({ id, seat: staying.has(id) ? undefined : waiting.shift()?.pattern }));
}
