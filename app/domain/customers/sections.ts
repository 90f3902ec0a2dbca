import type { TripTicket } from '@/domain/records';
import { journeyEnds, placeOf, type JourneyEnd } from './places';

export interface PassengerSection {
  title: string;
  tickets: TripTicket[];
}

/** Passengers by the place where they get on or off, in the order in which the trip or its shuttles reach it. */
const sectionsBy =
  (end: JourneyEnd) =>
  (tickets: readonly TripTicket[], byTransit: boolean): PassengerSection[] => {
    const sections = new Map<string, PassengerSection>();
    for (const ticket of tickets) {
      const title = placeOf(ticket, end).name;
      const section = sections.get(title);
      if (section) section.tickets.push(ticket);
      else sections.set(title, { title, tickets: [ticket] });
    }
    const { priority, transitPriority } = journeyEnds[end];
    const first = ({ tickets: members }: PassengerSection) =>
      Math.min(...members.map((ticket) => ticket[byTransit ? transitPriority : priority]));
    return [...sections.values()].sort((a, b) => first(a) - first(b));
  };

export const toPickUpSection = sectionsBy('pickUp');
export const toDropOffSection = sectionsBy('dropOff');
