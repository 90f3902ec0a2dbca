import { notFound } from '../http/refusal';
import type { UserCall } from '../http/service';
import type { Trip, World } from '../world';
import { moveTrip } from '../world/trips/moveTrip';
import { changeSale, changeTrip } from '../world/trips/tripChanges';
import { departureOf, isSame, routeOf } from '../world/trips/trips';
import { tripRecord } from './trips';

function written(world: World, trip: Trip) {
  const route = routeOf(world, trip.routeId) ?? notFound();
  return {
    data: tripRecord(
      route,
      trip,
      world.tickets.filter((ticket) => isSame(departureOf(ticket), trip)),
    ),
  };
}

export const writeTrip = ({ world, body, caller }: UserCall) => written(world, changeTrip(world, caller, body));

export const moveToTime = ({ world, body, caller }: UserCall) => written(world, moveTrip(world, caller, body));

export const writeSale = ({ world, body, caller }: UserCall) => written(world, changeSale(world, caller, body));
