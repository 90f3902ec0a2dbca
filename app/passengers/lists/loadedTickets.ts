import { SessionStore, TicketStore } from '@/data/stores';
import type { Loaded } from '@/ui/load';

const reload = () => TicketStore.reloadTicket();

/** Something that is worked out from the tickets of the session trip, for a `LoadedList`. To be called in an observer. */
export function loadedTickets<Item>(items: readonly Item[]): Loaded<readonly Item[]> {
  const { failure, refreshing, loaded } = TicketStore;
  const common = { reload, isReloading: refreshing };
  // Without a trip there is nothing to wait for.
  if (loaded || !SessionStore.trip) return { ...common, state: 'ready', data: items, failure };
  return failure ? { ...common, state: 'failed', failure } : { ...common, state: 'loading' };
}
