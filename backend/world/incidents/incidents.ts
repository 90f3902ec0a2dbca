import { chance, type Chance } from '../chance';
import { addDays, daysBetween } from '../clock';
import { personName, phoneNumber } from '../people/names';
import { figuresOf } from '../sales/figures';
import type { World } from '../world';
import { daysOfHalf, halfMonthOf } from './halfMonths';
import type { Incident } from './record';
import { stories } from './stories';

/** The company whose passengers complain. */
const COMPANY = 101;

/** Penalty points for each online booking: in this half month, in the one before, and so on. Older ones have none. */
const shares = [
  0.12, 0.24, 0.08, 0.16, 0.05, 0.42, 0.11, 0, 0.03, 0.19, 0.07, 0.22, 0.02, 0.13, 0.09, 0.31, 0.06, 0.04, 0.17, 0.1,
  0.01, 0.26, 0.12, 0.05, 0.08, 0.14, 0.06,
];

const levels = [1, 2, 2, 3, 3, 4, 5] as const;

const points = ({ type, path, level }: Incident) => (/^1651[2-7]$/.test(type) && path ? Math.min(Number(level), 4) : 0);

const bookings = (world: World, from: string, to: string) =>
  figuresOf(world, from, to)
    .filter(({ companyId, officeId }) => companyId === COMPANY && officeId === 0)
    .reduce((sum, figure) => sum + figure.bookings, 0);

/** One of the older tickets: the codes of later ones are longer. */
const ticketCode = (by: Chance) => `V${1000 + by.below(9000)}`;

/** What has left on a date by now: nothing goes wrong on a bus that stands. */
function departed(world: World, date: string) {
  const now = world.clock.wall();
  return world.routes
    .filter(({ companyId }) => companyId === COMPANY)
    .map((route) => ({ route, times: route.times.filter((time) => `${date} ${time}` < now) }))
    .filter(({ times }) => times.length > 0);
}

function happen(world: World, date: string, order: number, by: Chance): Incident {
  const routes = departed(world, date);
  const { route, times = [] } = routes[by.below(routes.length)] ?? {};
  const story = stories[order % stories.length];
  if (!route || !story) throw new Error('A world in which nothing can go wrong');
  const { tickets = 1, ...told } = story;
  return {
    companyId: COMPANY,
    key: `NX-${halfMonthOf(date)}${order}`,
    level: by.pick(levels),
    routeId: route.id,
    routeName: route.name,
    leaves: `${date} ${times[by.below(times.length)]}`,
    ticketCodes: Array.from({ length: tickets }, () => ticketCode(by)).join(', '),
    name: personName(by),
    phone: phoneNumber(by),
    ...told,
  };
}

/** What has happened in half a month so far: as much as its share of the bookings comes to. */
function happened(world: World, halfMonth: number): readonly Incident[] {
  const [first, end] = daysOfHalf(halfMonth);
  const today = world.clock.day();
  // Before the first bus of a day has left, that day has nothing to tell.
  const newest = departed(world, today).length > 0 ? today : addDays(today, -1);
  const last = end < newest ? end : newest;
  const known = world.incidents.get(halfMonth) ?? { until: addDays(first, -1), incidents: [] };
  if (last <= known.until) return known.incidents;

  const incidents = [...known.incidents];
  const by = chance(Number(last.replace(/-/g, '')));
  const share = shares[halfMonthOf(world.begun) - halfMonth] ?? 0;
  let missing = share * bookings(world, first, last) - incidents.reduce((sum, one) => sum + points(one), 0);
  while (missing >= 1) {
    const date = addDays(last, -by.below(daysBetween(known.until, last)));
    const next = happen(world, date, incidents.length, by);
    incidents.push(next);
    missing -= points(next);
  }
  world.incidents.set(halfMonth, { until: last, incidents });
  return incidents;
}

/** What went wrong on a company's trips from one day to another, both included, the last first. */
export function incidentsOf(world: World, companyId: number, from: string, to: string): Incident[] {
  const oldest = halfMonthOf(world.begun) - shares.length;
  const newest = Math.min(halfMonthOf(to), halfMonthOf(world.clock.day()));
  const found: Incident[] = [];
  for (let half = Math.max(halfMonthOf(from), oldest); half <= newest; half += 1) found.push(...happened(world, half));
  return found
    .filter((one) => one.companyId === companyId && one.leaves >= from && one.leaves.slice(0, 10) <= to)
    .sort((a, b) => b.leaves.localeCompare(a.leaves));
}
