import { JsonUtil } from '@/core/json';
import type { JourneyRecord } from '@/domain/records';

/** A time of departure "HH:mm" as something to choose. */
export interface DepartureTime {
  id: string;
  name: string;
}

function timesIn({ times }: Pick<JourneyRecord, 'times'>): string[] {
  const lists = JsonUtil.parseJsonString(times);
  return Array.isArray(lists) ? lists.flat(Infinity).filter((time) => typeof time === 'string') : [];
}

/** Every time at which one of the journeys departs, once, from morning to night. */
export const departureTimes = (journeys: readonly Pick<JourneyRecord, 'times'>[]): DepartureTime[] =>
  [...new Set(journeys.flatMap(timesIn))].sort().map((time) => ({ id: time, name: time }));
