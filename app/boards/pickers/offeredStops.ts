import { stopPointsIn } from '@/data/stores';
import { RouteInfoUtil, type Area } from '@/domain/packed';
import type { TripRecord } from '@/domain/records';

export interface OfferedStop extends Area {
  /** The name of the province; empty as long as the provinces are not known. */
  province: string;
}

interface Offer {
  route?: TripRecord;
  routes: readonly TripRecord[];
  trips: readonly TripRecord[];
}

/**
 * Each stop once: those of the chosen route, without one those of all routes and trips on offer. They stand by
 * province, in the company's order of both.
 */
export function offeredStops({ route, routes, trips }: Offer, provinces: readonly Record<string, unknown>[]) {
  const sources = route ? [route] : [...routes, ...trips];
  const stops = new Map<string, OfferedStop>();
  for (const { routeInfo } of sources) {
    for (const { id, code, name } of RouteInfoUtil.getRoutes(routeInfo)) {
      if (!stops.has(id)) stops.set(id, { id, code, name, province: '' });
    }
  }
  // Without the provinces nothing could be sold until they are there.
  if (provinces.length === 0) return [...stops.values()];
  const names = new Map(provinces.map(({ id, name }) => [id, String(name ?? '')]));
  return stopPointsIn(provinces).flatMap(({ id, name, stateId }): OfferedStop[] => {
    const stop = stops.get(String(id));
    return stop ? [{ ...stop, name: name || stop.name, province: names.get(stateId) ?? '' }] : [];
  });
}
