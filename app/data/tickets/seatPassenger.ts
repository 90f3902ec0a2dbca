import { overlayOnly, type Reply } from '@/core/http';
import { KWBOpx } from '@/core/services';
import { KWBConverter } from '@/data/records';
import { CustomerInfoUtil } from '@/domain/packed';
import type { TripRecord } from '@/domain/records';
import { holdBody } from '@/domain/tickets';
import { sendTickets } from './send';

export interface Passenger {
  phone: string;
  name: string;
}

/** Books a free seat of a chartered trip, all the way and for nothing. Its form shows a refusal at the seat. */
export const seatPassenger = (trip: TripRecord, seat: string, { phone, name }: Passenger): Promise<Reply<unknown>> =>
  sendTickets<unknown>({
    trip,
    tell: () => undefined,
    send: () =>
      KWBOpx.setTicket({ ...holdBody(trip, [seat], trip), customer_phone: phone, customer_name: name }, overlayOnly),
    find: (tickets) =>
      KWBConverter.convertTicket(tickets)?.find(
        ({ seatInfo, customerInfo }) =>
          seatInfo === seat &&
          CustomerInfoUtil.getPhone(customerInfo) === phone &&
          CustomerInfoUtil.getName(customerInfo) === name,
      ),
  });
