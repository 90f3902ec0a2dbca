import type { World } from '../world';
import { hasSeat, isLive, type Ticket } from './tickets';
import { routeOf } from '../trips/trips';

/** Which part of the way a ticket covers, as positions in the route's list of stops. */
function stretchOf(world: World, { tripId, fromId, toId }: Pick<Ticket, 'tripId' | 'fromId' | 'toId'>) {
  const stops = routeOf(world, tripId)?.stops ?? [];
  const at = (id: number) => stops.findIndex(({ placeId }) => placeId === id);
  const [from, to] = [at(fromId), at(toId)];
  return { from: from < 0 ? 0 : from, to: to < 0 ? Math.max(stops.length - 1, 1) : to };
}

/** Two tickets need the same seat at the same time. One that ends where the other begins does not. */
export function clash(world: World, a: Ticket, b: Ticket): boolean {
  if (a.id === b.id || a.seatCode !== b.seatCode || a.tripId !== b.tripId || a.tripDate !== b.tripDate) return false;
  if (!isLive(a) || !isLive(b) || !hasSeat(a)) return false;
  const [one, other] = [stretchOf(world, a), stretchOf(world, b)];
  return one.from < other.to && other.from < one.to;
}
