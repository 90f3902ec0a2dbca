import { number } from '../http/fields';
import { permit } from '../http/scope';
import type { UserCall } from '../http/service';
import { cancelContract, contractedTrip } from '../world/trips/contracts';
import { tellTrip } from '../world/trips/tripChanges';

export function contractHistory({ world, path, caller }: UserCall) {
  const trip = contractedTrip(world, caller, path.tripId);
  return { data: world.contracts.get(trip.id) ?? [] };
}

export function endContract({ world, path, query, caller }: UserCall) {
  permit(caller, '11046');
  const trip = contractedTrip(world, caller, path.tripId);
  cancelContract(world, caller, trip, {
    cancellation_fee: number(query.cancellation_fee),
    cancellation_reason: number(query.cancellation_reason),
  });
  tellTrip(world, trip);
  return { data: { id: trip.id } };
}
