import { instantOf } from '../clock';
import { isOfKind, teamText, vehicleText } from '../company/fleet';
import type { Person } from '../people/people';
import { recordTrip } from '../trips/history';
import type { Trip } from '../trips/record';
import { busInTurn } from '../trips/rota';
import { routeOf } from '../trips/trips';
import type { World } from '../world';
import { clerk } from './sell';

const HOUR = 3_600_000;

/** Changes a trip so many hours after its departure, or before it, as the office that sends buses on their way does. */
export function manage(world: World, trip: Trip, hours: number, change: Partial<Trip>) {
  const before = { ...trip };
  Object.assign(trip, change);
  const at = Math.min(world.clock.now(), instantOf(`${trip.date} ${trip.time}`) + hours * HOUR);
  recordTrip(world, clerk(world, trip.companyId, 'dispatcher.demo'), before, trip, new Date(at).toISOString());
}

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
  manage(world, trip, -3, { vehicle: vehicleText(bus), team: teamText(crew) });
  return crew;
}
