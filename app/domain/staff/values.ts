import type { EmployeeRecord } from '@/domain/records';
import { readLicence, type Licence } from './licence';
import { AccountState, hasAccount } from './people';

/** One of a list. Ids come as numbers and as texts; here they are texts. */
export interface Option {
  id: string;
  name: string;
}

/** What the form about a person holds. */
export interface StaffValues extends Licence {
  isWorking: boolean;
  fullName: string;
  phone: string;
  position: Option | undefined;
  office: Option | undefined;
  gender: Option | undefined;
  birthday: string;
  email: string;
  address: string;
  city: Option | undefined;
  district: Option | undefined;
  ward: Option | undefined;
  driverTypes: readonly Option[];
  worksAt: string;
  quitsAt: string;
  note: string;

  /** The account may be used; for somebody without one: it is made. */
  isActive: boolean;
  /** Without the end that all accounts of the company have. */
  username: string;
  newPassword: string;
  confirmPassword: string;
  roles: readonly Option[];
  /** Offices for which the account may work; none stands for all. */
  scope: readonly Option[];
  route: Option | undefined;

  provider: Option | undefined;
  providerName: string;
  callAgentId: string;
  callPassword: string;
  callExtension: string;
}

export const positions: readonly Option[] = [
  { id: '1', name: 'Nhân viên' },
  { id: '2', name: 'Tài xế' },
  { id: '4', name: 'Phụ xe' },
];

export const genders: readonly Option[] = [
  { id: '1', name: 'Nam' },
  { id: '2', name: 'Nữ' },
  { id: '3', name: 'Khác' },
];

export const driverTypes: readonly Option[] = [
  { id: '0', name: 'Đường dài' },
  { id: '1', name: 'Trung chuyển' },
];

export const callProviders: readonly Option[] = [
  'NTT',
  'Cloud PBX',
  'NTT CPBX',
  'South Telecom',
  'VNPT',
  'Caresoft',
  'Northern Caresoft',
  'Voice Cloud',
  'FPT',
].map((name, index) => ({ id: String(index + 1), name }));

interface Row {
  id: string | number;
  name?: string;
}

export const optionsOf = (rows: readonly Row[]): Option[] =>
  rows.map(({ id, name }) => ({ id: String(id), name: name ?? String(id) }));

/** Lists of the company that a form chooses from. */
export interface StaffLists {
  offices: readonly Option[];
  roles: readonly Option[];
  routes: readonly Option[];
  cities: readonly Option[];
}

/** The entry with this id. One that the list does not hold, such as a route no longer sold, goes by its id. */
const entry = (list: readonly Option[], id: string, name = id): Option | undefined =>
  id === '' ? undefined : (list.find((option) => option.id === id) ?? { id, name });

const ids = (list: unknown): string[] => (Array.isArray(list) ? list.map(String) : []);

export const noStaffValues: StaffValues = {
  isWorking: false,
  fullName: '',
  phone: '',
  position: undefined,
  office: undefined,
  gender: undefined,
  birthday: '',
  email: '',
  address: '',
  city: undefined,
  district: undefined,
  ward: undefined,
  licenceClass: '',
  issuedAt: '',
  expiresAt: '',
  driverTypes: [],
  worksAt: '',
  quitsAt: '',
  note: '',
  isActive: false,
  username: '',
  newPassword: '',
  confirmPassword: '',
  roles: [],
  scope: [],
  route: undefined,
  provider: undefined,
  providerName: '',
  callAgentId: '',
  callPassword: '',
  callExtension: '',
};

/** What is known of somebody, as the form shows it. */
export function valuesOf(person: EmployeeRecord, lists: StaffLists): StaffValues {
  const { account } = person;
  const some = (list: readonly Option[], wanted: unknown) => ids(wanted).flatMap((id) => entry(list, id) ?? []);
  return {
    ...readLicence(person.licenseInfo),
    isWorking: person.isWorking,
    fullName: person.fullName,
    phone: hasAccount(person) ? account.phone : person.phone,
    position: positions.find(({ id }) => id === person.type),
    office: entry(lists.offices, person.agentId),
    gender: genders.find(({ id }) => id === person.gender),
    birthday: person.birthday,
    email: account.email,
    address: person.address,
    city: entry(lists.cities, person.cityId),
    // Their names come with the lists of the city and the district.
    district: entry([], person.districtId, ''),
    ward: entry([], person.wardId, ''),
    driverTypes: some(driverTypes, person.driverType),
    worksAt: person.works_at,
    quitsAt: person.quits_at,
    note: person.note,
    isActive: account.is_prg_status === AccountState.ACTIVE,
    username: account.username.split('.')[0] ?? '',
    newPassword: '',
    confirmPassword: '',
    roles: (account.roles ?? []).flatMap(({ id, name }) => entry(lists.roles, String(id), name) ?? []),
    scope: some(lists.offices, account.operableScope),
    route: entry(lists.routes, account.defaultRoute),
    provider: entry(callProviders, account.call_center_id),
    providerName: account.call_center_name,
    callAgentId: account.cct_agent_id,
    callPassword: account.cct_password,
    callExtension: account.cct_extention,
  };
}
