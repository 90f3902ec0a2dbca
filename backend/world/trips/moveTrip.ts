import { number, text, type Fields } from '../../http/fields';
import { refuse } from '../../http/refusal';
import { readDate } from '../moments';
import { worksFor, type Seller } from '../people/sellers';
import { takeAlong } from '../tickets/ticketChanges';
import type { World } from '../world';
import { recordTrip } from './history';
import type { Trip } from './record';
import { tellTrip } from './tripChanges';
import { departuresOn, isSame, routeOf, runs, writeTrip } from './trips';

/**
 * Moves a trip to another time with all of its tickets, also those without a seat; bus and crew come along when asked
 * for. Its planned departure goes too, or an empty bus would stay behind.
 */
export function moveTrip(world: World, seller: Seller, asked: Fields): Trip {
  const route = routeOf(world, number(asked.trip_id));
  if (!route || !worksFor(seller, route.companyId)) return refuse('Không tìm thấy tuyến');
  const departure = (date: unknown, time: unknown) => ({
    routeId: route.id,
    date: readDate(text(date)),
    time: text(time).slice(0, 5),
  });
  const from = departure(asked.old_date, asked.old_time);
  const to = departure(asked.new_date, asked.new_time);
  if (!to.date || !to.time) return refuse('Thiếu ngày hoặc giờ khởi hành');
  if (departuresOn(world, route, to.date).some((one) => isSame(one, to))) {
    return refuse(`Chuyến ${to.time} đã tồn tại, vui lòng chọn giờ khác!`);
  }
  const trip = runs(world, from) ? writeTrip(world, from) : undefined;
  if (!trip) return refuse('Không tìm thấy chuyến');

  const before = { ...trip };
  Object.assign(trip, to, !number(asked.include_trip_info) && { vehicle: '', team: '' });
  recordTrip(world, seller, before, trip);
  world.withdrawn.push(from);
  takeAlong(world, seller, from, to);
  for (const bucket of world.buckets) if (isSame(bucket.departure, from)) bucket.departure = to;
  tellTrip(world, trip);
  return trip;
}
