import { DateUtil } from '@/core/dates';
import { RouteInfoUtil } from '@/domain/packed';
import type { TicketRecord, TripRecord } from '@/domain/records';
import { wallClock } from '@/domain/trips';

const MINUTE = 60_000;

/** Minutes from the route's first stop to each of its stops. A place that is no stop counts as the way's beginning. */
function minutesOnTheWay(routeInfo: string): (stopId: string) => number {
  let way = 0;
  const stops = RouteInfoUtil.getRoutes(routeInfo).map(({ id, hours, minutes }) => {
    way += hours * 60 + minutes;
    return [id, way] as const;
  });
  const byStop = new Map(stops);
  return (stopId) => byStop.get(stopId) ?? 0;
}

/** When a trip reaches the stop where the passenger of a ticket gets on, as date and time of day. */
export function arrivalOf({ routeInfo, fromId }: Pick<TripRecord, 'routeInfo' | 'fromId'>) {
  const minutesTo = minutesOnTheWay(routeInfo);
  return ({ fromArea, tripDate, tripTime }: Pick<TicketRecord, 'fromArea' | 'tripDate' | 'tripTime'>) => {
    const departure = DateUtil.millisecond(`${tripTime} ${tripDate}`, 'HH:mm YYYY-MM-DD');
    const minutes = minutesTo(RouteInfoUtil.getId(fromArea)) - minutesTo(fromId);
    return wallClock(departure + minutes * MINUTE);
  };
}
