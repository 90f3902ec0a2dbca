import { notFound } from '../http/refusal';
import type { UserCall } from '../http/service';
import { changeTrip } from '../world/trips/tripChanges';
import { departureOf, isSame, routeOf } from '../world/trips/trips';
import { tripRecord } from './trips';

export function writeTrip({ world, body, caller }: UserCall) {
  const trip = changeTrip(world, caller, body);
  const route = routeOf(world, trip.routeId) ?? notFound();
  return {
    data: tripRecord(
      route,
      trip,
      world.tickets.filter((ticket) => isSame(departureOf(ticket), trip)),
    ),
  };
}
