import { CustomerInfoUtil } from '@/domain/packed';
import type { TripTicket } from '@/domain/records';

/** Where a passenger gets on or off. */
export interface Place {
  name: string;
  /** A shuttle serves it */
  isTransit: boolean;
  /** No more is known than the stop of the ticket. */
  isStop: boolean;
}

/** Where a ticket keeps each end of the journey. */
export const journeyEnds = {
  pickUp: {
    place: 'pickUpInfo',
    transitPlace: 'pickUpTransitInfo',
    transitArea: 'pickUpPointArea',
    stop: 'fromName',
    priority: 'pickUpPriority',
    transitPriority: 'transitPickUpPriority',
  },
  dropOff: {
    place: 'dropOffInfo',
    transitPlace: 'dropOffTransitInfo',
    transitArea: 'dropOffPointArea',
    stop: 'toName',
    priority: 'dropOffPriority',
    transitPriority: 'transitDropOffPriority',
  },
} as const;

export type JourneyEnd = keyof typeof journeyEnds;

/** The shuttle's place, else the ordinary one, else the stop's name. */
export function placeOf(ticket: TripTicket, end: JourneyEnd): Place {
  const { place, transitPlace, transitArea, stop } = journeyEnds[end];
  const known = CustomerInfoUtil.getTransitPickUp(ticket[transitPlace]) || CustomerInfoUtil.getPickUp(ticket[place]);
  return {
    name: known || ticket[stop],
    isTransit: ticket[transitPlace] !== '' || Number(ticket[transitArea]) > 0,
    isStop: !known,
  };
}

/** Whether a shuttle takes care of one end of the journey, or the bus itself. Neither does where the area is no number. */
export function isServedBy(vehicle: 'bus' | 'shuttle', ticket: TripTicket, end: JourneyEnd): boolean {
  const { transitPlace, transitArea } = journeyEnds[end];
  const area = Number(ticket[transitArea]);
  const hasPlace = ticket[transitPlace] !== '';
  return vehicle === 'shuttle' ? hasPlace || area > 0 : !hasPlace && area < 1;
}
