import { JsonUtil } from '@/core/json';
import { strings } from '@/core/texts';
import type { EmployeeRecord } from '@/domain/records';
import { StaffType } from '@/domain/staff';

/** What somebody does; whoever neither sells nor drives goes along on the bus. */
export function typeLabel({ type }: Pick<EmployeeRecord, 'type'>): string {
  if (type === StaffType.OFFICE) return strings('text_employee');
  return strings(type === StaffType.DRIVER ? 'text_driver_trip' : 'text_assistant_trip');
}

export type OfficeNames = ReadonlyMap<string, string>;

/** The offices that an account may work for: the first one, and how many others. */
export function scopeText({ account: { operableScope } }: EmployeeRecord, offices: OfficeNames): string {
  const scope = JsonUtil.listIn(operableScope);
  if (scope.length === 0) return strings('text_all_agents');
  const first = offices.get(String(scope[0])) ?? '';
  return scope.length > 1 ? `${first}+ ${scope.length - 1} khác` : first;
}

export const rolesText = ({ account: { roles } }: EmployeeRecord) =>
  (roles ?? []).flatMap(({ name }) => name ?? []).join(', ');
