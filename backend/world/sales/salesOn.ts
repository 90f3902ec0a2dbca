import { chance, type Chance } from '../chance';
import { addDays, daysBetween } from '../clock';
import { planIdAt, type Route } from '../company/routes';
import type { Departure } from '../trips/record';
import type { World } from '../world';

/** How passengers came by their seats: held at the counter, paid there, to be paid to the driver, booked online. */
export type Way = 'held' | 'office' | 'driver' | 'online';

/** Seats that were sold together. */
export interface Sale {
  /** The first of the seats, by its number from 0 on, and how many they are. */
  first: number;
  count: number;
  way: Way;
  /** The office of the company that took the booking; 0 for passengers who booked on their own. */
  officeId: number;
  /** Whole hours before the departure, or before the world began if that was earlier. */
  hoursAgo: number;
  /** Who travels, by a number below `PASSENGERS`. */
  passenger: number;
}

interface Sales {
  sales: readonly Sale[];
  /** What the parcels on board have paid. */
  parcels: number;
}

export const PASSENGERS = 240;

/** How full the buses are that have tickets from the start, by the number of days since the world began. */
export const demand: Readonly<Record<number, number>> = { [-1]: 0.8, 0: 0.7, 1: 0.45, 2: 0.25, 3: 0.1 };

/** The first day that has tickets from the start. */
export const firstDay = ({ begun }: Pick<World, 'begun'>) => addDays(begun, -1);

/** How full those before were, from Sunday to Saturday. */
const byWeekday = [0.85, 0.7, 0.55, 0.5, 0.6, 0.8, 0.75] as const;

/** Days for which the companies had sold when the world began. */
const HISTORY = 800;

const oldestDay = ({ begun }: Pick<World, 'begun'>) => addDays(begun, -HISTORY);

/** The days of a range on which something may have been sold. */
export function datesOf(world: Pick<World, 'begun'>, from: string, to: string): string[] {
  const dates: string[] = [];
  const last = addDays(world.begun, HISTORY);
  let date = from > oldestDay(world) ? from : oldestDay(world);
  for (; date <= to && date <= last; date = addDays(date, 1)) dates.push(date);
  return dates;
}

const UNTOUCHED = 0.25;

/** Hours before departure at which the first seats are sold. */
export const LONGEST = 60;

const ways = ['held', 'office', 'online', 'office', 'driver'] as const satisfies readonly Way[];

function fullnessOn(day: number, date: string): number {
  const known = demand[day];
  if (known !== undefined || day > 0 || day < -HISTORY) return known ?? 0;
  return byWeekday[new Date(date).getUTCDay()] ?? 0;
}

/** A departure's own chance: what happens on one changes nothing on the others. */
function chanceOf(day: number, { routeId, time }: Departure): Chance {
  const minute = Number(time.replace(':', ''));
  const isPast = demand[day] === undefined;
  return chance(isPast ? (routeId * 1000 - day) * 10_000 + minute : routeId * 100_000 + (day + 1) * 10_000 + minute);
}

/**
 * What was sold on a departure of the timetable, the same whenever it is asked: nothing where it stayed as planned.
 * Days count from the one on which the world began.
 */
export function salesOn(
  { begun, plans, offices }: Pick<World, 'begun' | 'plans' | 'offices'>,
  route: Route,
  departure: Departure,
): Sales | undefined {
  const day = daysBetween(begun, departure.date);
  const fullness = fullnessOn(day, departure.date);
  if (fullness === 0) return undefined;
  const by = chanceOf(day, departure);
  if (by.happens(UNTOUCHED)) return undefined;
  const planId = planIdAt(route, departure.time);
  const size = plans.find(({ id }) => id === planId)?.seats.length ?? 0;
  const own = offices.filter(({ companyId, kind }) => companyId === route.companyId && kind === 'office');
  const sales: Sale[] = [];
  let next = by.below(3);
  while (next < size) {
    const first = next;
    const count = Math.min(1 + by.below(3), size - first);
    next += count + (by.happens(fullness) ? 0 : 1 + by.below(6));
    const passenger = by.below(PASSENGERS);
    if (!by.happens(fullness)) continue;
    const way = by.pick(ways);
    const hoursAgo = 1 + by.below(LONGEST);
    const officeId = way === 'online' ? 0 : (own[hoursAgo % own.length]?.id ?? 0);
    sales.push({ first, count, way, officeId, hoursAgo, passenger });
  }
  return { sales, parcels: by.below(30) * 50_000 };
}
