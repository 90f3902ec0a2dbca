import { settingsIn, type Settings } from '@/domain/company';

/** Routes whose buses are checked equally often on their way. */
interface Group {
  /** 1 to 5; 0: not chosen yet */
  checkpoints: number | string;
  routeIds: readonly number[];
}

export interface StoredGroup extends Group {
  id: number;
}

/** A group as the form has it. */
export interface InspectionGroup {
  key: string;
  /** New ones have none. */
  id?: number;
  /** As the company has it. */
  stored: Group;
  /** What the user has changed since. */
  changes: Partial<Group>;
  /** It was sent, and the company knows it by an id that is not known here yet. */
  isSent?: boolean;
}

export interface Inspection {
  groups: readonly InspectionGroup[];
  /** To be deleted, in this order. */
  removed: readonly InspectionGroup[];
  /** How many new ones there were. */
  added: number;
}

export const noInspection: Inspection = { groups: [], removed: [], added: 0 };

export const shownGroup = ({ stored, changes }: InspectionGroup): Group => ({ ...stored, ...changes });

export function inspectionGroupsIn(config: unknown): StoredGroup[] {
  const list = settingsIn(config).inspect_data;
  return (Array.isArray(list) ? list.map(settingsIn) : []).map(({ id, number_station_inspect, route_ids }) => ({
    id: Number(id),
    checkpoints: Number(number_station_inspect) || 0,
    routeIds: (Array.isArray(route_ids) ? route_ids : []).map(Number),
  }));
}

const hasSameRoutes = (one: Group, other: Group) =>
  one.routeIds.length === other.routeIds.length && one.routeIds.every((id) => other.routeIds.includes(id));

/** A group that was sent without an answer, or before its id was read, is known by its routes. */
const isSame = (group: InspectionGroup, stored: StoredGroup) =>
  group.id === undefined ? Boolean(group.isSent) && hasSameRoutes(group.stored, stored) : group.id === stored.id;

/** Lays what the user has changed over the groups as the company has them now. */
export function laidOver(stored: readonly StoredGroup[], { groups, removed, added }: Inspection): Inspection {
  const known = ({ key, changes }: Pick<InspectionGroup, 'key' | 'changes'>, now: StoredGroup): InspectionGroup => ({
    key,
    id: now.id,
    stored: now,
    changes,
  });
  const stays = stored.filter((now) => !removed.some((group) => isSame(group, now)));
  const unknown = groups.filter((group) => !stored.some((now) => isSame(group, now)));
  // Somebody else has deleted it: what the user changed in it is the later word.
  const isWanted = ({ id, changes }: InspectionGroup) => id === undefined || Object.keys(changes).length > 0;
  return {
    groups: [
      ...stays.map((now) =>
        known(groups.find((group) => isSame(group, now)) ?? { key: String(now.id), changes: {} }, now),
      ),
      ...unknown.filter(isWanted).map((group) => ({ key: group.key, stored: shownGroup(group), changes: {} })),
    ],
    removed: removed.flatMap((group) => {
      const now = stored.find((one) => isSame(group, one));
      return now ? known(group, now) : [];
    }),
    added,
  };
}

export const addGroup = ({ groups, removed, added }: Inspection): Inspection => ({
  groups: [...groups, { key: `new ${added + 1}`, stored: { checkpoints: 0, routeIds: [] }, changes: {} }],
  removed,
  added: added + 1,
});

export const changeGroup = (inspection: Inspection, key: string, change: Partial<Group>): Inspection => ({
  ...inspection,
  groups: inspection.groups.map((group) =>
    group.key === key ? { ...group, changes: { ...group.changes, ...change } } : group,
  ),
});

export interface InspectionRoute {
  id: string;
  name: string;
}

/** The routes of a group in its order. One that the company no longer lists shows its number. */
export const routesOf = (group: InspectionGroup, listed: readonly InspectionRoute[]): InspectionRoute[] =>
  shownGroup(group).routeIds.map(
    (id) => listed.find((route) => route.id === String(id)) ?? { id: String(id), name: String(id) },
  );

/** What a group may hold: its own routes, and those of no group. */
export function routeChoices(
  { groups }: Inspection,
  group: InspectionGroup,
  listed: readonly InspectionRoute[],
): InspectionRoute[] {
  const taken = new Set(groups.flatMap((one) => shownGroup(one).routeIds).map(String));
  const choices = [...listed.filter(({ id }) => !taken.has(id)), ...routesOf(group, listed)];
  return choices.sort((one, other) => (one.id < other.id ? -1 : 1));
}

const isKnown = ({ id, isSent }: InspectionGroup) => id !== undefined || isSent === true;

const removeGroups = (inspection: Inspection, gone: readonly InspectionGroup[]): Inspection => ({
  ...inspection,
  groups: inspection.groups.filter((group) => !gone.includes(group)),
  removed: [...inspection.removed, ...gone.filter(isKnown)],
});

export const removeGroup = (inspection: Inspection, key: string): Inspection =>
  removeGroups(
    inspection,
    inspection.groups.filter((group) => group.key === key),
  );

/** Inspection is on while there are groups. */
export const turnInspection = (inspection: Inspection): Inspection =>
  inspection.groups.length === 0 ? addGroup(inspection) : removeGroups(inspection, inspection.groups);

interface Missing {
  key: string;
  routes: boolean;
  checkpoints: boolean;
}

/** What is missing in the first group that lacks something. */
export function missingIn({ groups }: Inspection): Missing | undefined {
  const lacks = groups.map((group): Missing => {
    const { routeIds, checkpoints } = shownGroup(group);
    return { key: group.key, routes: routeIds.length === 0, checkpoints: Number(checkpoints) === 0 };
  });
  return lacks.find(({ routes, checkpoints }) => routes || checkpoints);
}

export type InspectionStep = { kind: 'remove' | 'change' | 'add'; group: InspectionGroup };

/** What is sent, one after the other: a route is free again before another group takes it. */
export function inspectionSteps({ groups, removed }: Inspection): InspectionStep[] {
  const givesUp = (group: InspectionGroup) =>
    group.id !== undefined && group.stored.routeIds.some((id) => !shownGroup(group).routeIds.includes(id));
  const written = [...groups.filter(givesUp), ...groups.filter((group) => !givesUp(group))];
  return [
    ...removed.map((group) => ({ kind: 'remove', group }) as const),
    ...written.map((group) => ({ kind: group.id === undefined ? 'add' : 'change', group }) as const),
  ];
}

/** The same once a step was sent. */
export function afterStep(inspection: Inspection, { kind, group: { key } }: InspectionStep): Inspection {
  if (kind === 'remove') {
    return { ...inspection, removed: inspection.removed.filter((group) => group.key !== key) };
  }
  const sent = (group: InspectionGroup): InspectionGroup => ({
    ...group,
    stored: shownGroup(group),
    changes: {},
    isSent: kind === 'add',
  });
  return { ...inspection, groups: inspection.groups.map((group) => (group.key === key ? sent(group) : group)) };
}

/** Whether the company's groups show that a step was carried out. */
export function isStepDone({ kind, group }: InspectionStep, stored: readonly StoredGroup[]): boolean {
  const wanted = shownGroup(group);
  if (kind === 'remove') return !stored.some(({ id }) => id === group.id);
  return stored.some(
    (now) =>
      (kind === 'add' || now.id === group.id) &&
      hasSameRoutes(wanted, now) &&
      Number(now.checkpoints) === Number(wanted.checkpoints),
  );
}

export function inspectionBody(group: InspectionGroup, companyId: string): Settings {
  const { checkpoints, routeIds } = shownGroup(group);
  return {
    comp_id: companyId,
    ...(group.id !== undefined && { id: group.id }),
    number_station_inspect: checkpoints,
    route_ids: `[${routeIds.join(',')}]`,
  };
}
