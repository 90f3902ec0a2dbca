import type { Seller } from '../people/sellers';
import type { World } from '../world';
import type { Trip } from './record';

const CANCELLED = 3;

/** What a write did, by the state before and after it. The app has a text for each name. */
const actions: readonly [name: string, isIt: (before: Trip, after: Trip) => boolean][] = [
  ['Cancel_Trip', (before, after) => after.statusInfo === CANCELLED && before.statusInfo !== CANCELLED],
  ['Restore_Trip', (before, after) => before.statusInfo === CANCELLED && after.statusInfo !== CANCELLED],
  ['Confirm_Trip', (before, after) => after.closedStatus === 2 && before.closedStatus !== 2],
  ['Refute_Trip', (before, after) => before.closedStatus === 2 && after.closedStatus === 1],
  ['Export_Trip', (before, after) => after.closedStatus === 1 && before.closedStatus === 0],
  ['Import_Trip', (before, after) => before.closedStatus !== 0 && after.closedStatus === 0],
  ['Update_Time_Trip', (before, after) => before.time !== after.time],
];

/** Remembers what a write made of a trip. */
export function recordTrip(world: World, { user }: Seller, before: Trip, after: Trip, at = world.clock.iso()) {
  const action = actions.find(([, isIt]) => isIt(before, after))?.[0] ?? 'Update';
  const changes = world.tripHistories.get(after.id) ?? [];
  world.tripHistories.set(after.id, [...changes, { actor: user.username, action, at, trip: { ...after } }]);
}

/** Oldest first. */
export const tripHistory = (world: World, tripId: number) =>
  (world.tripHistories.get(tripId) ?? []).map(({ actor, action, at, trip }) => ({
    Actor: actor,
    Status: trip.statusInfo,
    Action: action,
    CreatedDate: at,
    Data: JSON.stringify({
      Note: trip.note,
      StatusInfo: trip.statusInfo,
      ClosedStatus: trip.closedStatus,
      SeatTemplateInfo: trip.plan,
      TeamInfo: trip.team,
    }),
    Extras: '',
  }));
