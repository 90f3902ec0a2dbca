import { DateUtil } from '@/core/dates';
import type { TripRecord } from '@/domain/records';

/** Where a round trip goes on: the day after, on the way back where there is such a route. */
export const returnJourney = (date: string, route: TripRecord | undefined, routes: readonly TripRecord[]) => ({
  date: DateUtil.add(date, 1, 'days'),
  route: route && routes.find(({ fromId, toId }) => fromId === route.toId && toId === route.fromId),
});
