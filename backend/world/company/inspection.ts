import type { Route } from './routes';

/** Routes that inspectors check equally often on the way. Each route is in one group at most. */
export interface InspectionGroup {
  id: number;
  companyId: number;
  checkpoints: number;
  routeIds: number[];
}

/** Every company has its first two routes checked once. */
export function seedInspection(routes: readonly Route[]): InspectionGroup[] {
  const companies = [...new Set(routes.map(({ companyId }) => companyId))];
  return companies.map((companyId) => {
    const own = routes.filter((route) => route.companyId === companyId);
    return { id: companyId * 10, companyId, checkpoints: 1, routeIds: own.slice(0, 2).map(({ id }) => id) };
  });
}
