/*
 * Carries out writes on trips. Each handler lets one function of the world make the change, then
 * answers with the trip as tripRecord spells it. Where a right is asked for, that comes before the
 * change.
 */
import { number } from '../http/fields';
import { notFound } from '../http/refusal';
import { permit } from '../http/scope';
import type { UserCall } from '../http/service';
import type { Trip, World } from '../world';
import { moveTrip } from '../world/trips/moveTrip';
import { changeSale, changeTrip } from '../world/trips/tripChanges';
import { CANCELLED, departureOf, isSame, routeOf } from '../world/trips/trips';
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

export function writeTrip({ world, body, caller }: UserCall) {
  // Cancelling alone asks for this right; other changes go straight to changeTrip.
  if (number(body.status_info) === CANCELLED) permit(caller, '11057');
  return written(world, changeTrip(world, caller, body));
}

export function moveToTime({ world, body, caller }: UserCall) {
  permit(caller, '11059');
  return written(world, moveTrip(world, caller, body));
}

export const writeSale = ({ world, body, caller }: UserCall) => written(world, changeSale(world, caller, body));
