/*
 * Lists, adds, changes and removes the inspection groups of a company, kept in the world's
 * inspection array. Both writing handlers check the body through one function, and changing and
 * removing look the group up through another, so refusals happen before the array is touched.
 */
import { list, number, parseJson } from '../http/fields';
import { notFound, refuse } from '../http/refusal';
import { companyOf } from '../http/scope';
import type { UserCall } from '../http/service';
import type { InspectionGroup } from '../world/company/inspection';

const record = ({ id, checkpoints, routeIds }: InspectionGroup) => ({
  id,
  number_station_inspect: checkpoints,
  route_ids: routeIds,
});

export function inspection({ world, caller, query }: UserCall) {
  const companyId = companyOf(caller, query.comp_id);
  return { data: { inspect_data: world.inspection.filter((group) => group.companyId === companyId).map(record) } };
}

/** What is written on a group. Its routes arrive as a text such as "[12,40]". */
function written({ body }: UserCall) {
  const routeIds = list(parseJson(body.route_ids)).map(number);
  const checkpoints = number(body.number_station_inspect);
  if (routeIds.length === 0 || checkpoints < 1 || checkpoints > 5) refuse('Cấu hình thanh tra không hợp lệ');
  return { routeIds, checkpoints };
}

export function addInspection(call: UserCall) {
  const { world, caller, body } = call;
  const companyId = companyOf(caller, body.comp_id);
  const { routeIds, checkpoints } = written(call);
  // One shared route is enough: asking for [12,40] while another group of the company holds [40,7]
  // is refused because of 40. Groups of other companies don't count.
  const taken = world.inspection.some(
    (group) => group.companyId === companyId && group.routeIds.some((id) => routeIds.includes(id)),
  );
  if (taken) refuse('Tuyến đã thuộc nhóm thanh tra khác');
  const group = { id: world.nextId(), companyId, checkpoints, routeIds };
  world.inspection.push(group);
  return { data: record(group) };
}

const groupOf = ({ world, caller, path }: UserCall): InspectionGroup => {
  const group = world.inspection.find(({ id }) => id === number(path.id));
  return group && companyOf(caller, group.companyId) ? group : notFound('Không tìm thấy cấu hình thanh tra');
};

export function changeInspection(call: UserCall) {
  // The group is looked up and the body checked before anything is assigned, so a refused change
  // leaves the stored group as it was.
  const group = Object.assign(groupOf(call), written(call));
  return { data: record(group) };
}

export function removeInspection(call: UserCall) {
  // The lookup returns the stored object itself, which indexOf finds by identity. A copy would
  // give -1, and splice would then remove the last group.
  call.world.inspection.splice(call.world.inspection.indexOf(groupOf(call)), 1);
  return { data: {} };
}
