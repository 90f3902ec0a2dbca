import { isOfKind, teamText, vehicleText } from '../company/fleet';
import type { Person } from '../people/people';
import type { Trip } from '../trips/record';
import { busInTurn } from '../trips/rota';
import { routeOf } from '../trips/trips';
import type { World } from '../world';

/** Gives a trip the bus whose turn it is, or one of its kind that helps out, and tells who is on board. */
export function assignBus(world: World, trip: Trip): readonly Person[] {
  const [planId = ''] = trip.plan.split('~');
  const route = routeOf(world, trip.routeId);
  const inTurn = route && busInTurn(world, route, trip);
  const isIdle = (text: string) => !world.trips.some(({ vehicle }) => vehicle === text);
  const bus =
    inTurn && isOfKind(inTurn, planId)
      ? inTurn
      : world.vehicles.find((one) => one.line === 0 && isOfKind(one, planId) && isIdle(vehicleText(one)));
  if (!bus) return [];
  const ids = [...bus.driverIds, ...bus.assistantIds];
  const crew = world.people.filter(({ id }) => ids.includes(id));
  trip.vehicle = vehicleText(bus);
  trip.team = teamText(crew);
  return crew;
}
