import { Right } from '@/core/rights';
import type { EmployeeAccount, EmployeeRecord } from '@/domain/records';
import {
  allowedStaffActions,
  deleteBody,
  editBody,
  inOrder,
  isNewcomer,
  isWrittenOn,
  lockBody,
  newPersonBody,
  noStaffValues,
  positions,
  staffSearch,
  valuesOf,
  type StaffLists,
  type StaffValues,
} from '.';

const noAccount = { username: '', phone: '', accountId: 'undefined', is_prg_status: NaN } as EmployeeAccount;
const account = {
  username: 'lan.hoanglan',
  accountId: '19',
  is_prg_status: 1,
  roles: [{ id: 2 }, { id: 31, name: 'Thư ký' }],
  operableScope: [1102, 9999],
  defaultRoute: '199',
  email: 'lan@example.com',
  phone: '0905',
  call_center_id: '12',
} as EmployeeAccount;

const person = (fields: Partial<EmployeeRecord>) =>
  ({
    id: '7',
    fullName: 'Nguyễn Văn A',
    phone: '0903',
    type: '2',
    agentId: '1101',
    licenseInfo: 'D|15-01-2020|15-01-2030',
    driverType: [0],
    isWorking: true,
    account: noAccount,
    ...fields,
  }) as EmployeeRecord;
const driver = person({});
const clerk = person({ type: '1', account });

const lists: StaffLists = {
  offices: [
    { id: '1101', name: 'Văn phòng A' },
    { id: '1102', name: 'Văn phòng B' },
  ],
  roles: [{ id: '2', name: 'Nhân viên phòng vé' }],
  routes: [],
  cities: [],
};
const writer = { companyId: '101', suffix: 'demo' };

const all = () => true;
const only =
  (...rights: Right[]) =>
  (right: Right) =>
    rights.includes(right);
const locked = person({ account: { ...account, is_prg_status: 3 } });

test.each<[string, EmployeeRecord, (right: Right) => boolean, string[]]>([
  ['an account', clerk, all, ['edit', 'lock', 'password', 'delete']],
  ['a locked account', locked, all, ['edit', 'unlock', 'delete']],
  ['no account', driver, all, ['edit', 'delete']],
  ['an account without an id', person({ account: { ...account, accountId: 'null' } }), all, ['edit', 'delete']],
  ['the right to lock alone', clerk, only(Right.LOCK_STAFF), ['lock']],
  ['no right', clerk, only(), []],
])('actions with %s', (_name, who, isGranted, expected) => {
  expect(allowedStaffActions(who, isGranted)).toEqual(expected);
});

test.each([
  ['nguyenvana', true],
  ['nguyen van', true],
  ['NGUYỄN', true],
  ['v', true],
  ['lan.ho', true],
  ['905', true],
  ['0903', false],
  ['👋', true],
])('the search for "%s" finds the clerk: %s', (keyword, isFound) => {
  expect(staffSearch([clerk])(keyword)).toHaveLength(isFound ? 1 : 0);
});

test('whoever has left comes last, whatever the name', () => {
  const named = (fullName: string, isWorking: boolean) => person({ fullName, isWorking });
  const people = [named('Đặng An', true), named('Ân', false), named('Bùi Bình', true)];
  expect(inOrder(people).map(({ fullName }) => fullName)).toEqual(['Bùi Bình', 'Đặng An', 'Ân']);
});

/** What the form sends after these changes. */
function edited(who: EmployeeRecord, changes: Partial<StaffValues>, isNewAccount = false) {
  const changed = new Set(Object.keys(changes) as (keyof StaffValues)[]);
  const values = { ...valuesOf(who, lists), ...changes };
  return editBody({ person: who, values, changed, lists, isNewAccount }, writer);
}

const sentClerk = {
  id: '7',
  comp_id: '101',
  full_name: 'Nguyễn Văn A',
  phone_info: '0903',
  type: '1',
  agent_id: '1101',
  driver_type: [0],
  license_info: 'D|15-01-2020|15-01-2030',
  is_working: true,
  account: {
    id: '19',
    company_id: '101',
    username: 'lan.hoanglan',
    is_prg_status: 1,
    default_route: '199',
    email: 'lan@example.com',
    phone: '0905',
    roles: [2, 31],
    operable_scope: [1102, 9999],
    call_center_id: '12',
  },
};

test('a corrected note leaves all else, also what no list of the form holds', () => {
  expect(edited(clerk, { note: 'Ca tối' })).toEqual({ ...sentClerk, note: 'Ca tối' });
  expect(edited(driver, { note: 'Ca tối' })).toMatchObject({ phone_info: '0903', note: 'Ca tối' });
  expect(edited(driver, { note: 'Ca tối' })).not.toHaveProperty('account');
});

test('what was emptied goes out as an empty text, what a colleague changed as it is now', () => {
  const [before, now] = [person({ cityId: '79', wardId: '790101', account }), locked];
  const changes = { address: '', ward: undefined, licenceClass: 'E' };
  const body = editBody(
    {
      person: now,
      values: { ...valuesOf(before, lists), ...changes },
      changed: keys(changes),
      lists,
      isNewAccount: false,
    },
    writer,
  );
  expect(body).toMatchObject({ address_info: '', ward_id: '', license_info: 'E|15-01-2020|15-01-2030' });
  expect(body).toMatchObject({ account: { is_prg_status: 3 } });
  expect(body).not.toHaveProperty('city_id');
});

const keys = (changes: object) => new Set(Object.keys(changes) as (keyof StaffValues)[]);

const typed: StaffValues = {
  ...noStaffValues,
  fullName: 'Lê Mới ',
  phone: '0909123123',
  position: positions[0],
  office: lists.offices[0],
  email: 'moi@example.com',
  username: 'moi',
  newPassword: ' Matkhau1 ',
  roles: lists.roles,
};

test('a new person has no empty fields, and an account only when it is wanted', () => {
  const alone = newPersonBody(typed, writer);
  expect(alone).toEqual({
    comp_id: '101',
    full_name: 'Lê Mới',
    phone_info: '0909123123',
    type: '1',
    agent_id: '1101',
    driver_type: [],
    license_info: '||',
    is_working: true,
  });
  const newAccount = {
    company_id: '101',
    is_prg_status: 1,
    username: 'moi.demo',
    password: 'Matkhau1',
    email: 'moi@example.com',
    phone: '0909123123',
    roles: [2],
    operable_scope: [],
  };
  expect(newPersonBody({ ...typed, isActive: true }, writer)).toEqual({ ...alone, account: newAccount });
  const left = person({ isWorking: false });
  const given = { isActive: true, username: 'moi', newPassword: 'Matkhau1', roles: lists.roles };
  const { email: _email, ...rest } = newAccount;
  expect(edited(left, given, true)).toMatchObject({ is_working: true, account: { ...rest, phone: '0903' } });
});

test.each([
  ['locked', lockBody(clerk, '101', false), { id: '7', comp_id: '101', account: state(3) }],
  ['unlocked', lockBody(clerk, '101', true), { id: '7', comp_id: '101', account: state(1) }],
  ['deleted', deleteBody(clerk, '101'), { id: '7', comp_id: '101', account: state(3), is_prg_status: 3 }],
  ['deleted without an account', deleteBody(driver, '101'), { id: '7', comp_id: '101', is_prg_status: 3 }],
])('somebody is %s', (_name, body, expected) => expect(body).toEqual(expected));

function state(is_prg_status: number) {
  return { company_id: '101', is_prg_status, id: '19' };
}

test('a lost answer is known by what the person has now', () => {
  const sent = edited(clerk, { note: 'Ca tối' });
  expect([isWrittenOn(clerk, sent), isWrittenOn({ ...clerk, note: 'Ca tối' }, sent)]).toEqual([false, true]);
  expect([
    isWrittenOn(clerk, lockBody(clerk, '101', false)),
    isWrittenOn(locked, lockBody(clerk, '101', false)),
  ]).toEqual([false, true]);
  const [alone, withAccount] = [newPersonBody(typed, writer), newPersonBody({ ...typed, isActive: true }, writer)];
  const newcomer = person({ fullName: 'Lê Mới', phone: '0909123123' });
  const holder = person({ account: { ...account, username: 'moi.demo' } });
  expect([newcomer, holder, driver].map((one) => [isNewcomer(one, alone), isNewcomer(one, withAccount)])).toEqual([
    [true, false],
    [false, true],
    [false, false],
  ]);
});
