import { useState } from 'react';
import { SessionStore, TicketStore } from '@/data/stores';
import { isInSession } from '@/data/trips';
import { goneTickets } from '@/domain/seats';

/**
 * The trip and the selected tickets that a screen was opened with, as they are now. When that trip leaves, the map
 * behind the screen may go on to the next one; what is being printed does not. A ticket that was cancelled or moved away
 * meanwhile is `gone`: its seat may have been sold anew.
 */
export function useOpened() {
  const [opened] = useState(() => ({ trip: SessionStore.trip, tickets: TicketStore.selected }));
  const isLeft = opened.trip !== undefined && !isInSession(opened.trip);
  if (isLeft) return { ...opened, gone: [] };
  const { trip } = SessionStore;
  const { selected, loaded } = TicketStore;
  const gone = trip && loaded ? goneTickets(selected, TicketStore, trip) : [];
  return { trip, tickets: gone.length > 0 ? selected.filter((ticket) => !gone.includes(ticket)) : selected, gone };
}
