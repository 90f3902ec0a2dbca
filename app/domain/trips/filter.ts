import { SeatTemplateInfoUtil } from '@/domain/packed';
import type { TripRecord, VehicleRecord } from '@/domain/records';
import { TeamInfoUtil } from './crew';
import { plateOf } from './shown';
import { isBetween, statusRule, toTime } from './status';

/** Routes that the company looks at together. */
export interface RouteGroup {
  id: string | number;
  name?: string;
  /** Their ids in one text, joined by ",". */
  routes?: string;
  status?: number;
}

interface Named {
  id: string | number;
  name?: string;
}

/** By what the trips of the boards are put on cards. */
export type Grouping = 'route' | 'routeGroup';

/** What the boards show, and how. An empty or missing list narrows nothing. */
export interface TripClassifier {
  /** Empty: all trips on one card. Missing: by route. */
  groupBy?: readonly Grouping[];
  /** The id of the one group that is chosen */
  group?: string | number;
  groups?: readonly RouteGroup[];
  routes?: readonly Named[];
  /** First and last minute of the day */
  ranges?: readonly number[];
  /** Such as "closeStatus|0" */
  statuses?: readonly string[];
  /** 0 for passengers, 1 for goods */
  categories?: readonly number[];
  templates?: readonly Named[];
  vehicles?: readonly { id: string | number; license?: string }[];
  drivers?: readonly Named[];
  assistants?: readonly Named[];
}

/** What the booking picker shows: windows such as "06:00|11:59", states, and ids of seat templates. */
export interface TripPickerFilter {
  times?: readonly string[];
  statuses?: readonly string[];
  templates?: readonly string[];
}

/** Of each company's own records; the rest of a filter also serves another company. */
const ofCompany = ['group', 'groups', 'routes', 'templates', 'vehicles', 'drivers', 'assistants'] as const;

export const statusesOfBoard = ['closeStatus|0', 'infoStatus|3', 'closeStatus|1', 'closeStatus|2'] as const;

export const defaultClassifier: TripClassifier = {
  statuses: statusesOfBoard,
  categories: [0, 1],
  groupBy: ['route'],
};

export const defaultPickerFilter: TripPickerFilter = { statuses: ['closeStatus|0', 'closeStatus|2', 'closeStatus|1'] };

export const withoutCompany = (classifier: TripClassifier): TripClassifier =>
  Object.fromEntries(Object.entries(classifier).filter(([name]) => !(ofCompany as readonly string[]).includes(name)));

/** Stands in the lists of pickers for "not assigned". */
export const NOT_ASSIGNED = -1;

type Rule = (trip: TripRecord) => boolean;

/** A trip passes that one of the chosen has; one without any passes where "not assigned" is chosen. */
function chosenIn<Item extends { id: string | number }>(
  chosen: readonly Item[] | undefined,
  keyOf: (item: Item) => string | undefined,
  keysOf: (trip: TripRecord) => readonly string[],
): Rule | undefined {
  if (!chosen?.length) return undefined;
  const takesNone = chosen.some(({ id }) => id === NOT_ASSIGNED);
  const keys = new Set(chosen.filter(({ id }) => id !== NOT_ASSIGNED).map(keyOf));
  return (trip) => {
    const own = keysOf(trip).filter(Boolean);
    return own.length > 0 ? own.some((key) => keys.has(key)) : takesNone;
  };
}

const idOf = ({ id }: { id: string | number }) => String(id);
const templateOf = ({ templateInfo }: TripRecord) => SeatTemplateInfoUtil.getId(templateInfo);

const anyOf = <Key>(keys: readonly Key[] | undefined, ruleOf: (key: Key) => Rule): Rule | undefined => {
  if (!keys?.length) return undefined;
  const rules = keys.map(ruleOf);
  return (trip) => rules.some((rule) => rule(trip));
};

const kinds: readonly Rule[] = [({ isCustomerTrip }) => isCustomerTrip, ({ isCommodityTrip }) => isCommodityTrip];

function departsWithin(ranges: readonly number[] | undefined): Rule | undefined {
  const [from, to] = ranges ?? [];
  if (from === undefined || to === undefined) return undefined;
  const range = `${toTime(from)}|${toTime(to)}`;
  return (trip) => isBetween(trip, range);
}

export const routesIn = ({ routes }: RouteGroup): readonly string[] =>
  String(routes ?? '')
    .split(',')
    .map((id) => id.trim());

/** Which routes a filter leaves, by their ids; nothing where it leaves all. A group that is not known narrows nothing. */
export function routeFilter({ routes, group, groups = [] }: TripClassifier, known: readonly RouteGroup[]) {
  const chosen = [...groups, ...known.filter(({ id }) => group && String(id) === String(group))];
  if (chosen.length === 0 && !routes?.length) return undefined;
  const inGroups = chosen.length > 0 ? new Set(chosen.flatMap(routesIn)) : undefined;
  const ids = routes?.length ? new Set(routes.map(idOf)) : undefined;
  return (routeId: string) => (!inGroups || inGroups.has(routeId)) && (!ids || ids.has(routeId));
}

/** Only what narrows something is asked of each trip. */
function all(rules: readonly (Rule | undefined)[]): Rule {
  const due = rules.filter((rule) => rule !== undefined);
  return (trip) => due.every((rule) => rule(trip));
}

/** Whether the boards show a trip. Made once for each filter, asked for each trip of the day. */
export function classifierRule(
  classifier: TripClassifier,
  vehicles: readonly VehicleRecord[],
  groups: readonly RouteGroup[],
): Rule {
  const isOffered = routeFilter(classifier, groups);
  const { drivers, assistants } = classifier;
  return all([
    isOffered && (({ baseId }) => isOffered(baseId)),
    departsWithin(classifier.ranges),
    anyOf(classifier.statuses, statusRule),
    anyOf(classifier.categories, (kind) => kinds[kind] ?? (() => false)),
    chosenIn(classifier.templates, idOf, (trip) => [templateOf(trip)]),
    chosenIn(
      classifier.vehicles,
      ({ license }) => license,
      (trip) => [plateOf(trip, vehicles)],
    ),
    chosenIn(drivers, idOf, ({ teamInfo }) => TeamInfoUtil.getIdDrivers(teamInfo)),
    chosenIn(assistants, idOf, ({ teamInfo }) => TeamInfoUtil.getIdAssistants(teamInfo)),
  ]);
}

/** Whether the booking picker shows a trip. */
export const pickerRule = ({ times, statuses, templates }: TripPickerFilter): Rule =>
  all([
    anyOf(times, (range) => (trip) => isBetween(trip, range)),
    anyOf(statuses, statusRule),
    anyOf(templates, (id) => (trip) => templateOf(trip) === id),
  ]);
