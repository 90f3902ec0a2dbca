import { SessionStore, TripStore } from '@/data/stores';
import type { TripRecord } from '@/domain/records';
import { findAgain, isSameTrip } from '@/domain/trips';

/** The day of the boards, and the departures that seats are sold on. */
export const lists = [
  {
    store: TripStore,
    async reload() {
      await TripStore.fetchTrip();
      void TripStore.fetchFare();
    },
  },
  { store: SessionStore, reload: () => SessionStore.fetchSession() },
];

/** A trip in a fresh list, also once it has moved to another time. */
export const recordIn = (trips: readonly TripRecord[], trip: TripRecord) =>
  findAgain(
    trips.filter(({ date }) => date === trip.date),
    trip,
  );

export const listsWith = (trip: TripRecord) => lists.filter(({ store }) => recordIn(store.trips, trip));

/** Those that show the departures of a day. */
export const listsOn = (date: string) =>
  lists.filter(({ store }) => date === (store === TripStore ? TripStore.fromDate : SessionStore.date));

/** The newest record at hand of a trip that somebody opened, or was asked about, a while ago. */
export function tripNow(trip: TripRecord): TripRecord {
  const newestFirst = [...lists].sort((a, b) => b.store.readAt - a.store.readAt);
  const records = newestFirst.flatMap(({ store }) => recordIn(store.trips, trip) ?? []);
  return records.find(({ isVirtual }) => !isVirtual) ?? records[0] ?? trip;
}

/** Whether the seats of the moment are those of a trip that was opened a while ago: it may leave at another time now. */
export const isInSession = (trip: TripRecord) => isSameTrip(SessionStore.trip, tripNow(trip));

/** A planned trip that a colleague has moved has no id to be followed by: the day of the boards lacks it. */
export const isGone = (trip: TripRecord) =>
  TripStore.loaded && !TripStore.failure && trip.date === TripStore.fromDate && !recordIn(TripStore.trips, trip);

/** Reads each list again that holds a trip. */
export async function reloadTrip(trip: TripRecord) {
  await Promise.all(
    listsWith(trip).map(({ store, reload }) => {
      store.setRefreshing(true);
      return reload();
    }),
  );
}
