/*
 * Lists what a company works with: seat plans, seats, crew, vehicles, payment methods and reasons
 * for cancelling. Except for the reasons, each handler first settles the company for the caller,
 * then filters a list by it and renames the fields for the client. Plans and vehicles come in
 * pages; the others are sent whole. All of them only read.
 */
import { fields } from '../http/fields';
import { pageOf } from '../http/paging';
import { companyOf } from '../http/scope';
import type { UserCall } from '../http/service';
import { addDays } from '../world/clock';
import { paymentMethods, reasons } from '../world/company/methods';
import { isCrew } from '../world/people/people';
import { isOf } from '../world/people/users';

export function plans({ world, query, caller }: UserCall) {
  const companyId = companyOf(caller, fields(query.filter).comp_id);
  const found = world.plans.filter((plan) => plan.companyId === companyId);
  // The page is cut after filtering by company, and the total counts all plans found, so a client
  // can work out how many pages there are.
  const result = pageOf(found, query).map(({ id, name, label, note, info, lockPositions, unlockPositions }) => ({
    id,
    name,
    note,
    info,
    type: 1,
    label_info: label || null,
    lock_positions: lockPositions,
    unlock_positions: unlockPositions,
  }));
  return { data: { result, total: found.length } };
}

export function seats({ world, path, caller }: UserCall) {
  const companyId = companyOf(caller, path.companyId);
  const found = world.plans.filter((plan) => plan.companyId === companyId);
  // Seats have no id of their own, so one is made from the plan and the position: plan 4 gives
  // 4000, 4001 and so on. Reordering a plan's seats therefore changes their ids, and a plan with
  // more than 1000 seats would run into the ids of the next.
  return {
    data: found.flatMap((plan) =>
      plan.seats.map(({ code, floor, row, column }, index) => ({
        id: plan.id * 1000 + index,
        name: code,
        type: 1,
        status: 1,
        detail: [floor, row, column].join('|'),
        resource_id: plan.id,
      })),
    ),
  };
}

export function members({ world, query, caller }: UserCall) {
  const companyId = companyOf(caller, query.company_id);
  return {
    data: world.people
      .filter(isOf(companyId))
      .filter(isCrew)
      .map(({ id, type, name, phone, driverTypes, isWorking }) => ({
        id,
        type: String(type),
        full_name: name,
        phone_info: phone,
        email: null,
        driver_type: driverTypes,
        is_working: isWorking,
      })),
  };
}

export function vehicles({ world, query, caller }: UserCall) {
  const filter = fields(query.filter);
  // The company sits one level deeper here than for plans, under filter.where, and paging is read
  // from the filter instead of the query itself.
  const companyId = companyOf(caller, fields(filter.where).comp_id);
  const found = world.vehicles.filter((vehicle) => vehicle.companyId === companyId);
  const items = pageOf(found, filter).map(({ id, license, phone, plan, unlockPositions, driverIds, assistantIds }) => ({
    id,
    license_plate: license,
    phone,
    seat_template_info: plan,
    un_lock_positions: unlockPositions,
    driver_ids: driverIds,
    assistant_ids: assistantIds,
  }));
  return { data: { items, total: found.length } };
}

export function payments({ world, query, caller }: UserCall) {
  const companyId = companyOf(caller, query.company_id);
  const today = world.clock.day();
  // The dates are counted from the world's own clock, a year back and a year ahead, so each method
  // is valid on the current day, even when the clock has been set. A weekdays value of 0 means no
  // limit by day of the week is reported.
  const result = paymentMethods
    .filter((method) => method.companyId === companyId)
    .map(({ id, type, name, detail, weekdays }) => ({
      id,
      name,
      detail,
      payment_type: type,
      status: 1,
      start_date: `${addDays(today, -365)}T00:00:00+07:00`,
      end_date: `${addDays(today, 365)}T00:00:00+07:00`,
      is_date_of_week: weekdays > 0,
      date_of_week_value: weekdays,
      banks: [],
      trips: [{ trip_id: '0', times: [{ time: '0' }] }],
    }));
  return { data: { result, total: result.length } };
}

/**
 * No company is involved: the source in the query alone selects the reasons, and one that matches
 * nothing gives an empty list.
 */
export const cancellationReasons = ({ query }: UserCall) => ({
  data: reasons.filter(({ source }) => source === query.source),
});
