import { DateUtil } from '@/core/dates';
import { RouteInfoUtil } from '@/domain/packed';
import type { TripRecord } from '@/domain/records';
import { wallClock } from './clock';

type Moment = Pick<TripRecord, 'date' | 'time'>;

const MINUTE = 60_000;

/** Minutes from the route's first stop to each of its stops. */
function minutesOnTheWay(routeInfo: string): ReadonlyMap<string, number> {
  let way = 0;
  return new Map(
    RouteInfoUtil.getRoutes(routeInfo).map(({ id, hours, minutes }) => {
      way += hours * 60 + minutes;
      return [id, way];
    }),
  );
}

/** When a trip that leaves at a moment reaches one of its stops. A place that is no stop counts as the way's beginning. */
export function arrivalOf({ routeInfo, fromId }: Pick<TripRecord, 'routeInfo' | 'fromId'>) {
  const way = minutesOnTheWay(routeInfo);
  const minutesTo = (stopId: string) => way.get(stopId) ?? 0;
  return ({ date, time }: Moment, stopId: string): Moment => {
    const departure = DateUtil.millisecond(`${time} ${date}`, 'HH:mm YYYY-MM-DD');
    return wallClock(departure + (minutesTo(stopId) - minutesTo(fromId)) * MINUTE);
  };
}

/** When a passenger gets on at a stop: as the service told it of the chosen one, else by the trip's way. */
export function pickUpAt(trip: TripRecord, stopId: string): Moment {
  const { date, time, pickUpStopId, pickUpDate, pickUpTime, routeInfo } = trip;
  if (stopId === pickUpStopId && pickUpDate && pickUpTime) return { date: pickUpDate, time: pickUpTime };
  const isOnTheWay = RouteInfoUtil.getRoutes(routeInfo).some(({ id }) => id === stopId);
  return isOnTheWay ? arrivalOf(trip)(trip, stopId) : { date, time };
}

/** A trip as it is sold from another stop than before. */
export function soldFrom(trip: TripRecord, stopId: string): TripRecord {
  const { date, time } = pickUpAt(trip, stopId);
  return { ...trip, pickUpStopId: stopId, pickUpDate: date, pickUpTime: time };
}
