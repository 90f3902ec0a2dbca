/*
 * Reads and writes the groups of settings that world.settings keeps for each company. Reads and
 * the write go through groupsOf to the same object, so the next read shows what was written.
 */
import { texts } from '../http/fields';
import { notFound } from '../http/refusal';
import { companyOf } from '../http/scope';
import type { UserCall } from '../http/service';
import { formFields } from '../world/company/settings';

const groupsOf = ({ world, caller }: UserCall, company: unknown) =>
  world.settings.get(companyOf(caller, company)) ?? notFound('Không tìm thấy cấu hình');

export const settingGroup = (call: UserCall) => ({
  data: groupsOf(call, call.path.companyId)[call.path.group ?? ''] ?? {},
});

export function writeSettingGroup(call: UserCall) {
  const groups = groupsOf(call, call.path.companyId);
  const group = call.path.group ?? '';
  // The merge is shallow: keys absent from the body keep their values, while a nested object
  // replaces the old one whole.
  groups[group] = { ...groups[group], ...call.body };
  return { data: groups[group] };
}

export function settings(call: UserCall) {
  const groups = groupsOf(call, call.query.company_id);
  return { data: Object.fromEntries(texts(call.query.groups).map((group) => [group, groups[group] ?? {}])) };
}

export function bookingForm(call: UserCall) {
  // The result is dropped, as formFields do not depend on the company.
  companyOf(call.caller, call.path.companyId);
  return { data: formFields };
}
