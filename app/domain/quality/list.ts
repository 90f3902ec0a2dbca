import { isChosen } from './choice';
import type { Incident } from './incidents';

export const ALL_TYPES = 'all';

/** The most severe first, as they are offered. */
export const severities = [5, 4, 3, 2, 1] as const;

/** By severity; as they come when empty. */
export type SeverityOrder = '' | 'asc' | 'desc';

export interface IncidentFilter {
  type: string;
  /** Of these routes; of all when there is none. */
  routes: readonly { id: string | number; name?: string }[];
  levels: readonly number[];
  order: SeverityOrder;
}

const next: Readonly<Record<SeverityOrder, SeverityOrder>> = { '': 'asc', asc: 'desc', desc: '' };

export const nextOrder = (order: SeverityOrder) => next[order];

const ofType = (incidents: readonly Incident[], wanted: string) =>
  wanted === ALL_TYPES ? incidents : incidents.filter(({ type }) => type === wanted);

export const countOf = (incidents: readonly Incident[], type: string) => ofType(incidents, type).length;

/** How severe the incidents of a type are. */
export function severitiesOf(incidents: readonly Incident[], type: string): readonly number[] {
  const found = new Set(ofType(incidents, type).map(({ level }) => level));
  return severities.filter((level) => found.has(level));
}

/** What nobody has judged may be worse than all others. */
const rankOf = ({ level }: Incident) => level || severities[0] + 1;

/** What the list shows, in its order. */
export function shownIncidents(incidents: readonly Incident[], filter: IncidentFilter): readonly Incident[] {
  const { type, levels, order } = filter;
  const routes = new Set(filter.routes.map(({ id }) => String(id)));
  const shown = ofType(incidents, type).filter(
    ({ routeId, level }) => (routes.size === 0 || routes.has(routeId)) && isChosen(levels, level),
  );
  if (order === '') return shown;
  const sign = order === 'asc' ? 1 : -1;
  return shown.sort((a, b) => sign * (rankOf(a) - rankOf(b)));
}

/** The codes of the tickets that an incident is about. */
export const ticketCodes = ({ ticketCode }: Pick<Incident, 'ticketCode'>) =>
  ticketCode
    .split(',')
    .filter(Boolean)
    .map((code) => code.trim());
