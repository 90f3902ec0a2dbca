import type { TripRecord } from '@/domain/records';
import { routeFilter, routesIn, type RouteGroup, type TripClassifier } from './filter';
import { tripKey } from './identity';

export interface RouteTrips {
  route: TripRecord;
  trips: readonly TripRecord[];
}

/** A route, a group of routes or the whole day, with its trips. */
export interface TripCard {
  /** It stays the same when cards before it come or go. */
  key: string;
  name: string;
  isGroup: boolean;
  trips: readonly TripRecord[];
  /** On the card of a single route */
  route?: TripRecord;
  /** On the card of a group that shows its routes apart */
  routes?: readonly RouteTrips[];
}

const departure = ({ date, time }: TripRecord) => `${date} ${time}`;
const order = (a: string, b: string) => (a < b ? -1 : Number(a > b));

const inOrder = (trips: readonly TripRecord[]) =>
  [...trips].sort((a, b) => order(departure(a), departure(b)) || order(a.code, b.code));

/** The trips of each route, in their order. */
function byRoute(trips: readonly TripRecord[]): ReadonlyMap<string, readonly TripRecord[]> {
  const found = new Map<string, TripRecord[]>();
  for (const trip of trips) {
    const known = found.get(trip.baseId);
    if (known) known.push(trip);
    else found.set(trip.baseId, [trip]);
  }
  return found;
}

const withTrips = (routes: readonly TripRecord[], trips: ReadonlyMap<string, readonly TripRecord[]>) =>
  routes.flatMap((route): RouteTrips[] => {
    const own = trips.get(route.id);
    return own ? [{ route, trips: own }] : [];
  });

export const routeCard = ({ route, trips }: RouteTrips): TripCard => ({
  key: `route ${route.id}`,
  name: route.name,
  isGroup: false,
  trips,
  route,
});

interface Company {
  routes: readonly TripRecord[];
  groups: readonly RouteGroup[];
}

function groupCards(shown: readonly TripRecord[], { routes, groups }: Company, showsRoutes: boolean): TripCard[] {
  const trips = inOrder(shown);
  const apart = showsRoutes ? withTrips(routes, byRoute(trips)).sort((a, b) => order(a.route.name, b.route.name)) : [];
  return groups.flatMap((group): TripCard[] => {
    const members = new Set(routesIn(group));
    const own = trips.filter(({ baseId }) => members.has(baseId));
    if (own.length === 0) return [];
    const card = { key: `group ${group.id}`, name: group.name ?? '', isGroup: true, trips: own };
    return [showsRoutes ? { ...card, routes: apart.filter(({ route }) => members.has(route.id)) } : card];
  });
}

/** Puts the trips that a filter leaves on the cards that it asks for. A card without trips is none. */
export function cardsOf(
  shown: readonly TripRecord[],
  classifier: TripClassifier,
  company: Company,
  nameOfAll: string,
): readonly TripCard[] {
  const { groupBy = ['route'] } = classifier;
  const showsRoutes = groupBy.includes('route');
  if (groupBy.includes('routeGroup')) return groupCards(shown, company, showsRoutes);
  if (!showsRoutes) return [{ key: 'all', name: nameOfAll, isGroup: false, trips: inOrder(shown) }];
  const isOffered = routeFilter(classifier, company.groups);
  return withTrips(
    company.routes.filter(({ id }) => !isOffered || isOffered(id)),
    byRoute(shown),
  ).map(routeCard);
}

const isSameList = <Item>(a: readonly Item[], b: readonly Item[], isSame: (a: Item, b: Item) => boolean) =>
  a.length === b.length && a.every((item, index) => isSame(item, b[index] as Item));

const isSameRoute = (a: RouteTrips, b: RouteTrips) => a.route === b.route && isSameList(a.trips, b.trips, Object.is);

const isSameCard = (a: TripCard, b: TripCard) =>
  a.name === b.name &&
  a.route === b.route &&
  isSameList(a.trips, b.trips, Object.is) &&
  isSameList(a.routes ?? [], b.routes ?? [], isSameRoute);

/** Cards that show what they showed before are the objects of before, so that only the others redraw. */
export function keepCards(fresh: readonly TripCard[], before: readonly TripCard[]): readonly TripCard[] {
  const known = new Map(before.map((card) => [card.key, card]));
  return fresh.map((card) => {
    const old = known.get(card.key);
    return old && isSameCard(old, card) ? old : card;
  });
}

/** One line of the board, as the list draws it. */
export type BoardRow = { key: string; card: TripCard; isLast: boolean } & (
  | { kind: 'head' }
  | { kind: 'counts' }
  | { kind: 'heading'; name: string }
  | { kind: 'large' | 'small'; trips: readonly TripRecord[] }
);

/** Trips side by side */
const IN_ROW = { large: 3, small: 5 } as const;

function inRows<Item>(items: readonly Item[], columns: number): Item[][] {
  const rows: Item[][] = [];
  for (let start = 0; start < items.length; start += columns) rows.push(items.slice(start, start + columns));
  return rows;
}

/** A card line by line: one with hundreds of trips is drawn as far as it is in sight. */
export function rowsOf(card: TripCard, isOpen: boolean): readonly BoardRow[] {
  const row = (key: string) => ({ key: `${card.key} ${key}`, card, isLast: false });
  const cells = (trips: readonly TripRecord[], kind: keyof typeof IN_ROW) =>
    inRows(trips, IN_ROW[kind]).map((side): BoardRow => ({
      ...row(`${kind} ${side.map(tripKey).join()}`),
      kind,
      trips: side,
    }));

  const rows: BoardRow[] = [{ ...row('head'), kind: 'head' }];
  if (!card.routes || isOpen) rows.push({ ...row('counts'), kind: 'counts' });
  if (!card.routes) rows.push(...cells(card.trips, isOpen ? 'large' : 'small'));
  else if (isOpen) {
    for (const { route, trips } of card.routes) {
      rows.push({ ...row(`heading ${route.id}`), kind: 'heading', name: route.name }, ...cells(trips, 'large'));
    }
  }
  const last = rows.at(-1);
  if (last) last.isLast = true;
  return rows;
}

/** The line of the booking picker between what is to come and what has left. */
export type PickerRow = { key: string } & (
  { kind: 'line' } | { kind: 'trips'; trips: readonly (TripRecord | 'add')[] }
);

/** `addsFirst`: a new trip is offered in front, else behind all others; nothing: it is not offered. */
export function pickerRows(
  trips: readonly TripRecord[],
  hasPassed: (trip: TripRecord) => boolean,
  columns: number,
  adds?: 'first' | 'last',
): readonly PickerRow[] {
  const rows = (items: readonly (TripRecord | 'add')[]) =>
    inRows(items, columns).map((side): PickerRow => {
      const key = side.map((trip) => (trip === 'add' ? trip : tripKey(trip))).join();
      return { key, kind: 'trips', trips: side };
    });
  const left = trips.findIndex(hasPassed);
  const first = adds === 'first' ? (['add'] as const) : [];
  const last = adds === 'last' ? (['add'] as const) : [];
  if (left <= 0) return rows([...first, ...trips, ...last]);
  return [
    ...rows([...first, ...trips.slice(0, left)]),
    { key: 'line', kind: 'line' },
    ...rows([...trips.slice(left), ...last]),
  ];
}
