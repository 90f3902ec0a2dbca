import { CustomerInfoUtil } from '@/domain/packed';
import type { TripTicket } from '@/domain/records';

/** Where a passenger gets on or off. */
export interface Place {
  name: string;
  /** A shuttle serves it */
  isTransit: boolean;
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
  const name =
    CustomerInfoUtil.getTransitPickUp(ticket[transitPlace]) ||
    CustomerInfoUtil.getPickUp(ticket[place]) ||
    ticket[stop];
  return { name, isTransit: ticket[transitPlace] !== '' || Number(ticket[transitArea]) > 0 };
}
