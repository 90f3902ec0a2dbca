import type { Trip } from '../trips/record';
import type { Route } from './routes';

const ONLINE = 2;
const SUSPENDED = 78;

/** No seat of these routes is sold online, unless somebody puts a trip on sale by hand. */
const suspended = new Set([31]);

export const isSuspended = ({ id }: Route) => suspended.has(id);

/** Online customers can buy no other than this stretch: first and last stop by their numbers. */
const stretches: ReadonlyMap<number, readonly [number, number]> = new Map([[22, [0, 3]]]);

const rule = (route: Route, type: number) => ({
  x_trip_id: route.id,
  x_type_id: type,
  list_stop_points: null as string | null,
  x_date: null,
  z_date: null,
  to_date: null,
  is_priority: 0,
  is_prg_c_date: 1_700_000_000,
  is_prg_u_date: 1_700_000_000,
});

/** The rules by which a trip is sold to online customers. */
export function sellingRules(route: Route, { isSellOnline }: Pick<Trip, 'isSellOnline'>) {
  const stretch = stretches.get(route.id)?.map((stop) => route.stops[stop]?.placeId);
  const online = { ...rule(route, ONLINE), list_stop_points: stretch?.join('-') ?? null };
  return [...(isSellOnline ? [online] : []), ...(isSuspended(route) ? [rule(route, SUSPENDED)] : [])];
}
