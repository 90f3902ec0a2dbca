import { incidentTypes, totalLevelIterateeFunc, type Incident, type IncidentType } from './incidents';

type Groups = Readonly<Record<string, readonly Incident[]>>;

/** How a company stands in half a month. Scores are penalty points for each booking: 0.045 for 4.5 %. */
export type PeriodScore = Readonly<Record<IncidentType, number>> & {
  readonly total_penalty_score: number;
  readonly totalBooking: number;
  readonly totalIssue: number;
  /** The penalty points of all incidents */
  readonly totalLevel: number;
  /** The incidents by the text of their type */
  readonly details: Groups;
};

const typeIds = incidentTypes.map(({ id }) => id);

/** The penalty points of some incidents. */
export const levelOf = (incidents: readonly Incident[], weight = totalLevelIterateeFunc) =>
  incidents.reduce((sum, incident) => sum + weight(incident), 0);

/** Without bookings every penalty point counts whole. */
const share = (level: number, bookings: number) => (bookings > 0 ? level / bookings : level);

/** The penalty points of each type. */
export const createTotalLevels = <Type extends string>(
  types: readonly Type[],
  groups: Groups,
  weight?: typeof totalLevelIterateeFunc,
) => Object.fromEntries(types.map((type) => [type, levelOf(groups[type] ?? [], weight)])) as Record<Type, number>;

/** The score of each type. */
export const computeMetrics = <Type extends string>(
  types: readonly Type[],
  bookings: number,
  levels: Readonly<Record<Type, number>>,
) => Object.fromEntries(types.map((type) => [type, share(levels[type], bookings)])) as Record<Type, number>;

function groupByType(incidents: readonly Incident[]): Groups {
  const groups: Record<string, Incident[]> = {};
  for (const incident of incidents) (groups[incident.type] ??= []).push(incident);
  return groups;
}

/** Works out the score from the incidents that count and the number of bookings. */
export function scoreOf(incidents: readonly Incident[], totalBooking: number): PeriodScore {
  const details = groupByType(incidents);
  const totalLevel = levelOf(incidents);
  return {
    total_penalty_score: share(totalLevel, totalBooking),
    totalBooking,
    totalIssue: incidents.length,
    totalLevel,
    details,
    ...computeMetrics(typeIds, totalBooking, createTotalLevels(typeIds, details)),
  };
}
