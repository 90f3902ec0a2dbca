import { DateUtil } from '@/core/dates';
import { displayArea } from '@/data/stores';
import { passengersOf, type Passenger } from '@/data/tickets';
import type { TripRecord, TripTicket } from '@/domain/records';
import { arrivalOf, tripOfTicket } from '@/domain/trips';

export interface PassengerRow extends Passenger {
  from: string;
  to: string;
  /** When the trip reaches the stop where the passenger gets on. */
  arrival: string;
}

/** What the list shows of the tickets of a trip. */
export function passengerRows(tickets: readonly TripTicket[], trip: TripRecord | undefined): PassengerRow[] {
  const arrival = arrivalOf({ routeInfo: trip?.routeInfo ?? '', fromId: trip?.fromId ?? '' });
  return passengersOf(tickets, trip).map((passenger) => {
    const { fromId, fromName, toId, toName } = passenger.ticket;
    const { date, time } = arrival(tripOfTicket(passenger.ticket), fromId);
    return {
      ...passenger,
      from: displayArea(fromId, fromName),
      to: displayArea(toId, toName),
      arrival: `${time} | ${DateUtil.convertLocal(date)}`,
    };
  });
}
