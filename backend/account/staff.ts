import { fields, number } from '../http/fields';
import { pageOf } from '../http/paging';
import { companyOf } from '../http/scope';
import type { UserCall } from '../http/service';
import type { User } from '../world';

const LOCKED = 3;

/** Login accounts of the company's staff. */
export function accounts({ world, path, query, caller }: UserCall) {
  const companyId = companyOf(caller, path.companyId);
  const found = world.users.filter((user) => user.companyId === companyId && !user.isStaff && user.state !== 'deleted');
  const items = pageOf(found, query).map(({ id, username, fullName, phone }) => ({
    id,
    type: 1,
    username,
    person_full_name: fullName,
    phone,
    email: `${username}@example.com`,
  }));
  return { data: { items, total: found.length } };
}

const account = (user: User) => ({
  id: user.id,
  username: user.username,
  agent_id: user.officeId,
  roles: [{ id: user.roleGroup }],
  operable_scope: [],
  default_route: user.defaultRoute,
  is_lock: user.state === 'locked',
  is_prg_status: user.state === 'locked' ? LOCKED : 1,
  email: `${user.username}@example.com`,
  phone: user.phone,
});

/** Everyone who works for the company: people with an account, drivers and assistants. */
export function people({ world, query, caller }: UserCall) {
  const companyId = companyOf(caller, fields(query.filter).comp_id);
  const users = world.users.filter((user) => user.companyId === companyId && user.state !== 'deleted');
  const created = `${world.clock.day(-300)}T03:00:00.000Z`;
  const data = [
    ...users.map((user) => ({
      id: user.personId,
      comp_id: companyId,
      agent_id: user.officeId,
      full_name: user.fullName,
      phone_info: user.phone,
      type: 1,
      is_working: true,
      is_prg_status: 1,
      created_date: created,
      account: account(user),
    })),
    ...world.members
      .filter((member) => member.companyId === companyId)
      .map(({ id, type, name, phone, isWorking }) => ({
        id,
        comp_id: companyId,
        full_name: name,
        phone_info: phone,
        type,
        driver_type: type === 2 ? [1] : null,
        is_working: isWorking,
        is_prg_status: 1,
        created_date: created,
      })),
  ];
  return { data: { data: pageOf(data, query), total: data.length } };
}

const roles = ['Quản lý', 'Nhân viên phòng vé', 'Đại lý', 'Điều hành', 'Kế toán'];

export const rolesOf = ({ query, caller }: UserCall) => {
  const companyId = companyOf(caller, number(query.comp_id));
  return { data: { data: roles.map((name, index) => ({ id: index + 1, name, comp_id: companyId })) } };
};
