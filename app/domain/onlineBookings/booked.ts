import type { OnlineReceipt, TicketRecord } from '@/domain/records';
import { SeatKeyUtil } from '@/domain/seats';
import { isSameTrip, tripKey, tripOfTicket } from '@/domain/trips';
import type { Seated } from './seats';

type BookedTicket = Pick<
  TicketRecord,
  'id' | 'rowVersion' | 'isConfirmed' | 'seatInfo' | 'routeId' | 'tripName' | 'tripDate' | 'tripTime'
>;

/** A booking as it was read for what is to be done with it. Its card names one trip; the way back may be another one. */
export interface BookingNow extends OnlineReceipt {
  /** All tickets that are not cancelled. */
  booked: readonly BookedTicket[];
}

const placeOf = ({ routeId, date, time, status, ticketIds, seatCodes }: OnlineReceipt) =>
  JSON.stringify([routeId, date, time, status, ticketIds, [...seatCodes].sort()]);

const ownOf = ({ code }: OnlineReceipt, seen: readonly (OnlineReceipt | undefined)[]) =>
  seen.filter((one) => one !== undefined).filter((one) => one.code === code);

/**
 * Whether somebody has seen where a booking is, and whether the office has answered it: on its card, or when they were
 * told of a change since.
 */
export function isKnown(now: OnlineReceipt, seen: readonly (OnlineReceipt | undefined)[]): boolean {
  const own = ownOf(now, seen);
  return own.some((one) => placeOf(one) === placeOf(now)) && own.some((one) => one.isConfirmed === now.isConfirmed);
}

const wishesOf = ({ phone, name, note, pickUp, dropOff }: OnlineReceipt) =>
  JSON.stringify([phone, name, note, pickUp, dropOff]);

/** Whether somebody has seen what the passenger asks for: who confirms a booking promises it. */
export const areWishesKnown = (now: OnlineReceipt, seen: readonly (OnlineReceipt | undefined)[]) =>
  ownOf(now, seen).some((one) => wishesOf(one) === wishesOf(now));

/** The trips on which a booking has seats, the earliest first. */
export function bookedTrips({ booked }: Pick<BookingNow, 'booked'>) {
  const trips = new Map<string, { routeName: string; date: string; time: string; seats: number }>();
  for (const ticket of booked) {
    const trip = tripOfTicket(ticket);
    const seats = (trips.get(tripKey(trip))?.seats ?? 0) + 1;
    trips.set(tripKey(trip), { routeName: ticket.tripName, date: trip.date, time: trip.time, seats });
  }
  return [...trips.values()].sort((a, b) => `${a.date} ${a.time}`.localeCompare(`${b.date} ${b.time}`));
}

/** All that a form tells of a booking, the way back too. */
export const formState = (booking: BookingNow) =>
  [placeOf(booking), booking.isConfirmed, JSON.stringify(bookedTrips(booking))].join();

/**
 * The passengers and seats on the trip that the card names: a seat that is free there may be taken on the way back. Seats
 * that the operator gives later are known by the booking alone.
 */
export function onCardTrip(booking: BookingNow): Seated {
  const { routeId: baseId, date, time, ticketIds, booked } = booking;
  const isHere = (ticket: BookedTicket) => isSameTrip(tripOfTicket(ticket), { baseId, date, time });
  const here = booked.filter((ticket) => ticketIds.includes(ticket.id) && isHere(ticket));
  if (here.length === 0 || booked.every(isHere)) return booking;
  return {
    ticketIds: here.map(({ id }) => id),
    tickets: here.map(({ id, seatInfo: seat }) => ({ id, seat })),
    seatCodes: here.map(({ seatInfo }) => SeatKeyUtil.getCode(seatInfo)),
  };
}
