import { number, text, texts, type Fields } from '../http/fields';
import { companyOf, permit } from '../http/scope';
import { refuse } from '../http/refusal';
import type { UserCall } from '../http/service';
import type { Route, World } from '../world';
import { fareConfigs, isUnpriced } from '../world/company/fares';
import { worksFor } from '../world/people/sellers';
import { departureTrip, routeOf } from '../world/trips/trips';

export function fares({ world, path, query, caller }: UserCall) {
  const companyId = companyOf(caller, path.companyId);
  const route = world.routes.find(({ id }) => id === number(query.trip_id));
  if (!route || route.companyId !== companyId || isUnpriced(route, text(query.time))) return { data: [] };
  const plan = world.plans.find(({ id }) => id === number(query.seat_template));
  const types = texts(query.type).map(Number);
  const discounts = world.tripDiscounts.filter(({ trip_id }) => trip_id === route.id);
  return {
    data: [...fareConfigs(route, plan, world.clock.day()), ...discounts].filter(
      ({ type }) => types.length === 0 || types.includes(type),
    ),
  };
}

/** Seat groups belong to a seat template, so such a discount serves the one that its departure has now. */
const planOf = (world: World, route: Route, { start_date, times }: Fields) =>
  number(
    departureTrip(world, route, { routeId: route.id, date: text(start_date), time: text(times) }).plan.split('~')[0],
  );

export function addDiscount({ world, body, caller }: UserCall) {
  permit(caller, '11200');
  const route = routeOf(world, number(body.trip_id));
  if (!route || !worksFor(caller, route.companyId)) return refuse('Không tìm thấy tuyến');
  if (!text(body.fare_info)) return refuse('Thiếu mức giảm giá');
  const id = world.nextId();
  world.tripDiscounts.push({
    ...body,
    id,
    type: number(body.type),
    trip_id: route.id,
    resource_id: body.seat_template ? planOf(world, route, body) : 0,
    created_date: `${world.clock.wall().replace(' ', 'T')}+07:00`,
  });
  return { data: { id } };
}
