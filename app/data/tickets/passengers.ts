import { isSecure } from '@/core/text';
import { placeOf, type JourneyEnd, type Place } from '@/domain/customers';
import { CustomerInfoUtil } from '@/domain/packed';
import type { TripRecord, TripTicket } from '@/domain/records';
import { maskedFor } from '@/domain/tickets';
import { hidesCustomers } from './hidden';
import { ticketUser } from './user';

/** A ticket's passenger as lists show them: what the user may not read is asterisks already. */
export interface Passenger {
  ticket: TripTicket;
  /** Whom the user may not see cannot be called either. */
  isMasked: boolean;
  phone: string;
  name: string;
  pickUp: Place;
  dropOff: Place;
  note: string;
}

function read(ticket: TripTicket, isMasked: boolean): Passenger {
  const shown = (text: string) => isSecure(text, !isMasked);
  const placeAt = (end: JourneyEnd) => {
    const place = placeOf(ticket, end);
    return { ...place, name: shown(place.name) };
  };
  return {
    ticket,
    isMasked,
    phone: shown(CustomerInfoUtil.getPhone(ticket.customerInfo)),
    name: shown(CustomerInfoUtil.getName(ticket.customerInfo)),
    pickUp: placeAt('pickUp'),
    dropOff: placeAt('dropOff'),
    note: shown(ticket.note),
  };
}

const known = { masked: new WeakMap<TripTicket, Passenger>(), open: new WeakMap<TripTicket, Passenger>() };

/** The passengers of a trip's tickets. One of an unchanged ticket stays the same object, so that only the others redraw. */
export function passengersOf(
  tickets: readonly TripTicket[],
  trip: Pick<TripRecord, 'date' | 'time'> | undefined,
): Passenger[] {
  const isMasked = maskedFor(ticketUser(), hidesCustomers(trip));
  return tickets.map((ticket) => {
    const ready = known[isMasked(ticket) ? 'masked' : 'open'];
    const passenger = ready.get(ticket) ?? read(ticket, isMasked(ticket));
    ready.set(ticket, passenger);
    return passenger;
  });
}
