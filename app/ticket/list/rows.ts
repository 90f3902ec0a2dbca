import { DateUtil } from '@/core/dates';
import { isSecure } from '@/core/text';
import { displayArea } from '@/data/stores';
import { hidesCustomers, ticketUser } from '@/data/tickets';
import { CustomerInfoUtil } from '@/domain/packed';
import type { TripRecord, TripTicket } from '@/domain/records';
import { maskedFor } from '@/domain/tickets';
import { arrivalOf } from './arrival';

export interface PassengerRow {
  ticket: TripTicket;
  phone: string;
  name: string;
  /** Whom the user may not see cannot be called either. */
  isMasked: boolean;
  from: string;
  to: string;
  /** When the trip reaches the stop where the passenger gets on. */
  arrival: string;
}

/** What the list shows of the tickets of a trip. */
export function passengerRows(tickets: readonly TripTicket[], trip: TripRecord | undefined): PassengerRow[] {
  const isMasked = maskedFor(ticketUser(), hidesCustomers(trip));
  const arrival = arrivalOf({ routeInfo: trip?.routeInfo ?? '', fromId: trip?.fromId ?? '' });
  return tickets.map((ticket) => {
    const { date, time } = arrival(ticket);
    const isVisible = !isMasked(ticket);
    return {
      ticket,
      phone: isSecure(CustomerInfoUtil.getPhone(ticket.customerInfo), isVisible),
      name: isSecure(CustomerInfoUtil.getName(ticket.customerInfo), isVisible),
      isMasked: !isVisible,
      from: displayArea(ticket.fromId, ticket.fromName),
      to: displayArea(ticket.toId, ticket.toName),
      arrival: `${time} | ${DateUtil.convertLocal(date)}`,
    };
  });
}
