import { daysBetween } from '../clock';
import { isOfKind, type Vehicle } from '../company/fleet';
import { planIdAt, type Route } from '../company/routes';
import type { World } from '../world';
import type { Departure } from './record';

/** Turns are counted from this day on, long before anything was sold. */
const FIRST_DAY = '2000-01-01';

/**
 * The bus whose turn a departure of the timetable is. At each time one leaves at either end of a line; once all pairs
 * had their turn, the first one goes back.
 */
export function busInTurn(
  { vehicles }: World,
  route: Route,
  { date, time }: Pick<Departure, 'date' | 'time'>,
): Vehicle | undefined {
  const planId = planIdAt(route, time);
  const buses = vehicles.filter((bus) => route.line > 0 && bus.line === route.line && isOfKind(bus, planId));
  const times = route.times.filter((one) => planIdAt(route, one) === planId);
  if (!times.includes(time)) return undefined;
  const turn = daysBetween(FIRST_DAY, date) * times.length + times.indexOf(time);
  const pairs = buses.length / 2;
  const isWayBack = Math.floor(turn / pairs) % 2 === 1;
  const isFromFarEnd = route.id !== route.line;
  return buses[2 * (turn % pairs) + (isWayBack === isFromFarEnd ? 0 : 1)];
}
