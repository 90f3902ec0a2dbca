import { teamText, vehicleText } from '../company/fleet';
import type { Trip } from '../trips/record';
import type { World } from '../world';

/** Gives a trip one of the buses of its kind, with the people who usually drive it. */
export function assignBus(world: World, trip: Trip, position: number) {
  const isOfKind = (plan: string) => plan.split('~')[0] === trip.plan.split('~')[0];
  const buses = world.vehicles.filter(({ plan, driverIds }) => isOfKind(plan) && driverIds.length > 0);
  const bus = buses[position % buses.length];
  if (!bus) return;
  const crew = [...bus.driverIds, ...bus.assistantIds];
  trip.vehicle = vehicleText(bus);
  trip.team = teamText(world.people.filter(({ id }) => crew.includes(id)));
}
