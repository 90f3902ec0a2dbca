import { number, text, texts } from '../http/fields';
import { companyOf } from '../http/scope';
import type { UserCall } from '../http/service';
import { fareConfigs, isUnpriced } from '../world/company/fares';

export function fares({ world, path, query, caller }: UserCall) {
  const companyId = companyOf(caller, path.companyId);
  const route = world.routes.find(({ id }) => id === number(query.trip_id));
  if (!route || route.companyId !== companyId || isUnpriced(route, text(query.time))) return { data: [] };
  const plan = world.plans.find(({ id }) => id === number(query.seat_template));
  const types = texts(query.type).map(Number);
  return {
    data: fareConfigs(route, plan, world.clock.day()).filter(({ type }) => types.length === 0 || types.includes(type)),
  };
}
