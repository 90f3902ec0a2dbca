import { fields, number, type Fields } from '../http/fields';
import { pageOf } from '../http/paging';
import { companyOf, permit } from '../http/scope';
import type { UserCall } from '../http/service';
import type { Person } from '../world';
import { hasAccount, isLocked, type Account } from '../world/people/people';
import { addPerson, changePerson } from '../world/people/personChanges';
import { roles, rolesOf } from '../world/people/roles';
import { isOf } from '../world/people/users';

/** Login accounts of the company's staff. */
export function accounts({ world, path, query, caller }: UserCall) {
  const found = world.people
    .filter(isOf(companyOf(caller, path.companyId)))
    .filter(hasAccount)
    .filter(({ account }) => !account.isStaff);
  const items = pageOf(found, query).map(({ name, phone, account }) => ({
    id: account.id,
    type: 1,
    username: account.username,
    person_full_name: name,
    phone,
    email: account.email,
  }));
  return { data: { items, total: found.length } };
}

const accountRecord = (officeId: number, account: Account) => ({
  id: account.id,
  username: account.username,
  agent_id: officeId,
  roles: rolesOf(account.roleIds).map(({ id, name }) => ({ id, name })),
  operable_scope: account.scope,
  default_route: account.defaultRoute,
  is_lock: isLocked(account),
  is_prg_status: account.status,
  email: account.email,
  phone: account.phone,
  call_center_id: account.callCenterId,
  call_center_name: account.callCenterName,
  cct_agent_id: account.callAgentId,
  cct_extention: account.callExtension,
  cct_password: account.callPassword,
});

const record = (person: Person) => ({
  id: person.id,
  comp_id: person.companyId,
  agent_id: person.officeId || null,
  full_name: person.name,
  phone_info: person.phone,
  type: person.type,
  driver_type: person.driverTypes,
  license_info: person.licence,
  gender: person.gender,
  birthday: person.birthday,
  address_info: person.address,
  city_id: person.cityId,
  district_id: person.districtId,
  ward_id: person.wardId,
  is_working: person.isWorking,
  works_at: person.worksAt,
  quits_at: person.quitsAt,
  note: person.note,
  is_prg_status: person.status,
  created_date: person.createdAt,
  last_updated_date: person.changedAt,
  ...(person.account && { account: accountRecord(person.officeId, person.account) }),
});

/** Everyone who works for the company, the last change first. */
export function people({ world, query, caller }: UserCall) {
  const found = world.people
    .filter(isOf(companyOf(caller, fields(query.filter).comp_id)))
    .filter(({ account }) => !account?.isStaff)
    .sort((a, b) => b.changedAt.localeCompare(a.changedAt));
  return { data: { data: pageOf(found, query).map(record), total: found.length } };
}

export function createPerson({ world, body, caller }: UserCall) {
  permit(caller, '120002');
  return { data: record(addPerson(world, companyOf(caller, body.comp_id), body)) };
}

const naming = new Set(['id', 'comp_id', 'company_id']);
const contentOf = (asked: Fields) => Object.keys(asked).filter((key) => !naming.has(key));

/** Locking an account and deleting a person have rights of their own. */
function rightFor(asked: Fields): string {
  if (asked.is_prg_status !== undefined) return '120006';
  const isLock = String(contentOf(asked)) === 'account' && String(contentOf(fields(asked.account))) === 'is_prg_status';
  return isLock ? '120005' : '120003';
}

export function writePerson({ world, path, body, caller }: UserCall) {
  permit(caller, rightFor(body));
  return { data: record(changePerson(world, companyOf(caller, body.comp_id), number(path.id), body)) };
}

export function readRoles({ query, caller }: UserCall) {
  const companyId = companyOf(caller, number(query.comp_id));
  const data = pageOf(roles, query).map(({ id, name }) => ({ id, name, comp_id: companyId }));
  return { data: { data, total: roles.length } };
}
