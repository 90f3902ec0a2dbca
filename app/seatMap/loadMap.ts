import { SessionStore, TicketStore, TripStore } from '@/data/stores';
import { isSameTrip } from '@/domain/trips';
import { SeatStore } from '@/trip/store';
import { SeatMapStore } from './store';

/** What the map shows beside the trips and tickets, and what comes from no service. */
export function refresh() {
  SeatStore.refresh();
  SeatMapStore.refresh();
}

let loads = 0;

/** Everything that the map shows of the session trip. The tickets come first: nobody sells a seat without them. */
export async function loadMap() {
  loads += 1;
  const tickets = TicketStore.reload();
  if (SeatMapStore.param.isTrip) void TripStore.fetchTrip();
  refresh();
  await tickets;
}

/**
 * Reads the departures again, then the tickets, unless these are on their way: a trip that changes loads its own, and so
 * does a form that has changed tickets. Read twice, the seats would refuse the next customer's taps twice.
 */
export async function loadSession() {
  const { trip } = SessionStore;
  const { refreshing } = TicketStore;
  const before = loads;
  await SessionStore.fetchSession();
  const isDue = loads === before || TicketStore.failure !== undefined;
  if (!refreshing && isDue && isSameTrip(trip, SessionStore.trip)) await loadMap();
}

/** Goes on with the day, and stays within the dates that the company opens to its people. */
export function keepUp() {
  SessionStore.keepUp();
  void loadSession();
}
