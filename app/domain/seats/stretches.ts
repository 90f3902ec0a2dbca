import { remembered } from '@/core/packed';
import { RouteInfoUtil, type Area } from '@/domain/packed';
import type { TripRecord } from '@/domain/records';
import type { Stretch } from '@/domain/tickets';

/** What the session says about the stops between which seats are sold. */
export interface StopChoice {
  isStageMode: boolean;
  fromArea?: Area | null;
  toArea?: Area | null;
  /** Only tickets that begin, or end, at the chosen stop are shown */
  isFromArea: boolean;
  isToArea: boolean;
  /** The stops do not count at the moment */
  isWholeTrip?: boolean;
}

export interface StageView {
  isStageMode: boolean;
  /** The stretch that is sold; empty when whole trips are */
  chosen: Partial<Stretch>;
  /** Where shown tickets begin and end; empty for the full route */
  shown: Partial<Stretch>;
}

export function stageView(choice: StopChoice): StageView {
  const { isStageMode, fromArea, toArea, isFromArea, isToArea, isWholeTrip } = choice;
  const chosen = isStageMode && !isWholeTrip ? { fromId: fromArea?.id, toId: toArea?.id } : {};
  const shown = { fromId: isFromArea ? chosen.fromId : undefined, toId: isToArea ? chosen.toId : undefined };
  return { isStageMode, chosen, shown };
}

export const isShown = (ticket: Stretch, { shown }: StageView) =>
  (!shown.fromId || ticket.fromId === shown.fromId) && (!shown.toId || ticket.toId === shown.toId);

/** Of several passengers on one seat the one who travels on the chosen stretch is shown first. */
export const travelsAsChosen = (ticket: Stretch, { chosen }: StageView) =>
  ticket.fromId === chosen.fromId && ticket.toId === chosen.toId;

/** Where the stops of a route stand on the way. */
const stopPlaces = remembered(
  (routeInfo) => new Map(RouteInfoUtil.getRoutes(routeInfo).map(({ id }, index) => [id, index])),
);

/**
 * Where stretches are sold, the one on which a ticket can be found. A route may have lost a stop since it was sold: then
 * its trip is shown to the end.
 */
export function stretchToShow(
  ticket: Pick<TripRecord, 'fromArea' | 'toArea'>,
  trip: Pick<TripRecord, 'routeInfo' | 'fromArea' | 'toArea'>,
) {
  const places = stopPlaces(trip.routeInfo);
  const stop = (area: string, end: string) => RouteInfoUtil.getArea(places.has(RouteInfoUtil.getId(area)) ? area : end);
  return { from: stop(ticket.fromArea, trip.fromArea), to: stop(ticket.toArea, trip.toArea) };
}

/**
 * Tells which tickets need a seat on the chosen stretch: they share more than one stop with it. One that ends where
 * it begins does not. A stop that the trip does not have could be anywhere, so it counts as the trip's end.
 */
export function clashingWith(chosen: Partial<Stretch>, routeInfo: string): (ticket: Stretch) => boolean {
  if (!chosen.fromId && !chosen.toId) return () => true;
  const places = stopPlaces(routeInfo);
  const from = places.get(chosen.fromId ?? '') ?? -Infinity;
  const to = places.get(chosen.toId ?? '') ?? Infinity;
  return ({ fromId, toId }) =>
    Math.min(to, places.get(toId) ?? Infinity) > Math.max(from, places.get(fromId) ?? -Infinity);
}

/**
 * The stops that a ticket gets where it moves to. Seen with the tickets of the full route it keeps its own, as far as
 * that trip has them: the chosen ones are another passenger's journey.
 */
export function stretchOnMove({ isStageMode, chosen, shown }: StageView, ticket: Stretch, routeInfo: string) {
  if (!isStageMode || shown.fromId || shown.toId) return chosen;
  const places = stopPlaces(routeInfo);
  const [from = Infinity, to = -Infinity] = [places.get(ticket.fromId), places.get(ticket.toId)];
  return from < to ? { fromId: ticket.fromId, toId: ticket.toId } : chosen;
}
