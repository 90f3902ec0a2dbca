import { reaction } from 'mobx';
import { TicketStore, TripStore, UIConfigStore } from '@/data/stores';
import { followWork } from '@/data/trips';
import { followedSelection } from '@/domain/seats';
import { tripKey } from '@/domain/trips';
import { readDayAgain } from '@/trip/day';
import { UnitStore } from './store';

/** What the workspace shows beside the tickets, which the seat map below reads for both. */
function readTrip() {
  void TripStore.fetchFare();
  void UnitStore.fetchSale();
  void UnitStore.fetchSummary();
}

const ticketsRead = () => ({ readAt: TicketStore.readAt, tickets: TicketStore.tickets });

/** The tickets were read again after a write, or because a colleague changed some: what counts them follows. */
function followTickets(now: ReturnType<typeof ticketsRead>, before: ReturnType<typeof ticketsRead>) {
  if (now.readAt === 0 || before.readAt === 0) return;
  UnitStore.setSelection(followedSelection(UnitStore.selection, now.tickets));
  void UnitStore.fetchSummary();
  if (now.tickets !== before.tickets) void TripStore.fetchTrip();
}

/** From the opening of the workspace to its end. */
export function followUnit(): () => void {
  const ends = [
    followWork(),
    reaction(
      () => TripStore.target && tripKey(TripStore.target),
      (trip) => trip && readTrip(),
      { fireImmediately: true },
    ),
    reaction(ticketsRead, followTickets),
    reaction(
      () => UnitStore.selection,
      () => requestAnimationFrame(() => UnitStore.setShown(UnitStore.selection)),
    ),
    // Somebody may have taken the trip off the sale, or put it on.
    reaction(
      () => TripStore.readAt,
      () => void UnitStore.fetchSale(),
    ),
  ];
  void UIConfigStore.fetchUIConfig();
  return () => {
    ends.forEach((end) => end());
    UnitStore.clear();
  };
}

/** For somebody who comes back: whatever was done elsewhere may have changed the trip. */
export function readAgain() {
  if (TicketStore.adding) TicketStore.setMode('none');
  void TicketStore.reload();
  readDayAgain();
  void TripStore.fetchFare();
}

/** For somebody who pulls the page down. */
export function refresh() {
  void TicketStore.reload();
  void TripStore.reload();
}
