import { useState } from 'react';
import { SessionStore, TicketStore } from '@/data/stores';
import { isSameTrip } from '@/domain/trips';

/**
 * The trip and the selected tickets that a screen was opened with, as they are now. When that trip leaves, the map
 * behind the screen may go on to the next one; what is being printed does not.
 */
export function useOpened() {
  const [opened] = useState(() => ({ trip: SessionStore.trip, tickets: TicketStore.selected }));
  const isLeft = opened.trip !== undefined && !isSameTrip(opened.trip, SessionStore.trip);
  return isLeft ? opened : { trip: SessionStore.trip, tickets: TicketStore.selected };
}
