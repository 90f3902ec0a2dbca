import { TimeUtil } from '@/core/dates';
import { list, number, raw, record, text } from '@/core/packed';
import { getArea } from './areas';

export interface Stop {
  id: string;
  type: number;
  /** The name where the stop has no code. */
  code: string;
  name: string;
  isPickUp: boolean;
  isDropOff: boolean;
  distance: number;
  /** Travel time from the stop before. */
  hours: number;
  minutes: number;
}

export interface Stage {
  from: Stop;
  to: Stop;
}

const stops = list(
  '~',
  record('|', {
    id: [0, text],
    type: [1, number],
    code: [2, text],
    name: [3, text],
    distance: [5, number],
    hours: [6, number],
    minutes: [7, number],
    flags: [8, text],
  }),
  '1',
);

const descriptions = list('~', record('|', { time: [0, raw], message: [1, text] }));

function getRoutes(routeInfo: string): Stop[] {
  return stops.read(routeInfo).map(({ flags, ...stop }) => ({
    ...stop,
    code: stop.code || stop.name,
    isDropOff: flags.charAt(2) === '1',
    isPickUp: flags.charAt(3) === '1',
  }));
}

/** Every stretch that can be sold: each stop with each later one. */
function getStages(routeInfo: string): Stage[] {
  const all = getRoutes(routeInfo);
  return all.flatMap((from, index) => all.slice(index + 1).map((to) => ({ from, to })));
}

/** Whether a trip goes from one stop to another, in this order. */
const hasStage = (routeInfo: string, { fromId, toId }: { fromId?: string; toId?: string }): boolean =>
  getStages(routeInfo).some(({ from, to }) => from.id === fromId && to.id === toId);

const travelTime = (stop: Stop) => stop.hours * 60 + stop.minutes;

/** When the trip reaches each stop, given when it leaves its start stop: the time of day, and minutes from then. */
function getPoints(routeInfo: string, fromId: string, time: string): { id: string; time: string; minutes: number }[] {
  const all = getRoutes(routeInfo);
  const start = all.findIndex((stop) => stop.id === fromId);
  let minutes = -all.slice(0, start + 1).reduce((sum, stop) => sum + travelTime(stop), 0);
  return all.map((stop) => {
    minutes += travelTime(stop);
    return { id: stop.id, time: TimeUtil.add(time, minutes, 'minutes'), minutes };
  });
}

/** A trip's stops and stretches, and the areas it begins and ends in. */
export const RouteInfoUtil = {
  getId: (area: string) => getArea(area).id,
  getCode: (area: string) => getArea(area).code,
  getName: (area: string) => getArea(area).name,
  getArea,
  getRoutes,
  getStages,
  hasStage,
  getPoints,
  getDescriptions: (description: string) => descriptions.read(description),
};
