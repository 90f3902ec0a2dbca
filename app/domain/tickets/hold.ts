import { DateUtil } from '@/core/dates';
import { RouteInfoUtil } from '@/domain/packed';
import type { TicketRecord, TripRecord } from '@/domain/records';
import { pickUpAt } from '@/domain/trips';

/** Two stops between which a seat is sold, by their ids. */
export interface Stretch {
  fromId: string;
  toId: string;
}

type Ends = Pick<TripRecord, 'fromId' | 'toId'>;

/**
 * Where a new ticket begins and ends: as the booking that it is added to, else between the chosen stops, else at the
 * ends of the trip.
 */
export function stretchToHold(
  trip: Ends,
  chosen: Partial<Stretch>,
  route?: Ends,
  booking?: Pick<TicketRecord, 'fromArea' | 'toArea'>,
): Stretch {
  const booked = booking && {
    fromId: RouteInfoUtil.getId(booking.fromArea),
    toId: RouteInfoUtil.getId(booking.toArea),
  };
  const first = (end: keyof Stretch) => booked?.[end] || chosen[end] || trip[end] || route?.[end] || '';
  return { fromId: first('fromId'), toId: first('toId') };
}

/** The request that holds free seats of a trip. */
export function holdBody(trip: TripRecord, seats: readonly string[], stretch: Stretch) {
  const written = ({ date, time }: Pick<TripRecord, 'date' | 'time'>) => `${time} ${DateUtil.convertServer(date)}`;
  return {
    trip: trip.baseId,
    trip_date: written(trip),
    pickup_date: written(pickUpAt(trip, stretch.fromId)),
    alias: 0,
    fare: 0,
    stage: 3,
    seat_type: 2,
    from: stretch.fromId,
    to: stretch.toId,
    type: 1,
    seats: seats.join(','),
    ticket_source: 120,
    created_type: 1,
  };
}

/** The tickets that a hold has made, in the order of its seats: a seat may carry older ones of other stretches. */
export function heldTickets<T extends TicketRecord>(
  before: readonly Pick<TicketRecord, 'id'>[],
  after: readonly T[],
  seats: readonly string[],
  { fromId, toId }: Stretch,
): T[] {
  const known = new Set(before.map(({ id }) => id));
  const made = after.filter(
    ({ id, fromArea, toArea }) =>
      !known.has(id) && RouteInfoUtil.getId(fromArea) === fromId && RouteInfoUtil.getId(toArea) === toId,
  );
  return seats.flatMap((seat) => made.filter(({ seatInfo }) => seatInfo === seat));
}
