/*
 * Defines the lists by stop and turns tickets into their rows. A `StopList` picks the tickets by
 * vehicle and end of the journey; `stopRows` groups them into sections and flattens these into one
 * array, as the list on the screen needs it. Nothing is stored here: which stops are open comes in
 * from the caller.
 */
import type { TextKey } from '@/core/texts';
import { isServedBy, toDropOffSection, toPickUpSection, type JourneyEnd } from '@/domain/customers';
import type { TripTicket } from '@/domain/records';
import { compareSeats } from '@/domain/seats';

export interface StopList {
  key: string;
  title: TextKey;
  end: JourneyEnd;
  vehicle: 'bus' | 'shuttle';
  /** As the usage statistics know it. */
  screen: string;
}

/** The lists by stop, in the order of their tabs. */
export const stopLists: readonly StopList[] = [
  {
    key: 'pickUp',
    title: 'screen_tab_eir_pick_up',
    end: 'pickUp',
    vehicle: 'bus',
    screen: 'screen_eir_pick_up',
  },
  {
    key: 'transitPickUp',
    title: 'screen_tab_eir_transit_pick_up',
    end: 'pickUp',
    vehicle: 'shuttle',
    screen: 'screen_eir_transit_pick_up',
  },
  {
    key: 'dropOff',
    title: 'screen_tab_eir_drop_off',
    end: 'dropOff',
    vehicle: 'bus',
    screen: 'screen_eir_drop_off',
  },
  {
    key: 'transitDropOff',
    title: 'screen_tab_eir_transit_drop_off',
    end: 'dropOff',
    vehicle: 'shuttle',
    screen: 'screen_eir_transit_drop_off',
  },
];

/**
 * The same ticket can be in a pick-up list and in a drop-off list, since each end is judged by
 * itself.
 */
export const passengersAt = ({ vehicle, end }: StopList, tickets: readonly TripTicket[]) =>
  tickets.filter((ticket) => isServedBy(vehicle, ticket, end));

/**
 * `kind` tells the two rows apart, and only after checking it may `title` or `ticket` be read.
 */
export type StopRow =
  | { kind: 'stop'; title: string; count: number; isOpen: boolean; isFirst: boolean }
  | { kind: 'passenger'; ticket: TripTicket };

/** The stops of a list, each with its passengers below while it is open. */
export function stopRows(list: StopList, tickets: readonly TripTicket[], open: ReadonlySet<string>): StopRow[] {
  const toSections = list.end === 'pickUp' ? toPickUpSection : toDropOffSection;
  return toSections(passengersAt(list, tickets), list.vehicle === 'shuttle').flatMap(
    ({ title, tickets: members }, index): StopRow[] => {
      // The title is what identifies a stop, so it must match the names that the heads pass to
      // `onPress`.
      const isOpen = open.has(title);
      // A closed stop skips the sorting and gives its head alone, yet `count` still covers all its
      // members: two tickets make one row while closed and three while open.
      const bySeat = isOpen ? members.sort((a, b) => compareSeats(a.seatInfo, b.seatInfo)) : [];
      return [
        { kind: 'stop', title, count: members.length, isOpen, isFirst: index === 0 },
        ...bySeat.map((ticket): StopRow => ({ kind: 'passenger', ticket })),
      ];
    },
  );
}
