import { when } from 'mobx';
import { AppSession, sameSession } from '@/core/session';
import { SessionStore } from './sessionStore';
import { TicketStore } from './ticketStore';

/** Where the start of a session leads: the seat map, and what stands in its place until then. */
const wayToSeats: ReadonlySet<string> = new Set(['Booking', 'TripDiagram']);

function isWaitedFor(): boolean {
  const hasNoTrip = !SessionStore.loading && !SessionStore.trip;
  const isSettled = TicketStore.loaded || TicketStore.failure !== undefined || hasNoTrip;
  return wayToSeats.has(AppSession.currentRouteName) && !isSettled;
}

/**
 * Resolves when the first tickets are there, could not be read, or nobody reads any. A device sends few requests at a
 * time, so what nobody waits for lets them pass. False when the session has ended by then.
 */
export async function afterFirstTickets(): Promise<boolean> {
  const isCurrent = sameSession();
  await when(() => !isCurrent() || !isWaitedFor());
  return isCurrent();
}
