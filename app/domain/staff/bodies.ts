import type { EmployeeRecord } from '@/domain/records';
import { licenceText } from './licence';
import { AccountState, hasAccount } from './people';
import { valuesOf, type Option, type StaffLists, type StaffValues } from './values';

/** One field that the service takes: what of the form it follows from, and what the person's record holds of it. */
interface Row {
  key: string;
  from: readonly (keyof StaffValues)[];
  typed: (values: StaffValues) => unknown;
  stored: (person: EmployeeRecord) => unknown;
}

const row = (
  key: string,
  from: keyof StaffValues | readonly (keyof StaffValues)[],
  typed: Row['typed'],
  stored: Row['stored'],
): Row => ({ key, from: typeof from === 'string' ? [from] : from, typed, stored });

const idOf = (option: Option | undefined) => option?.id ?? '';
const numbers = (list: readonly Option[]) => list.map(({ id }) => Number(id));

const ofPerson: readonly Row[] = [
  row(
    'full_name',
    'fullName',
    ({ fullName }) => fullName.trim(),
    ({ fullName }) => fullName,
  ),
  row(
    'phone_info',
    'phone',
    ({ phone }) => phone,
    ({ phone }) => phone,
  ),
  row(
    'type',
    'position',
    ({ position }) => idOf(position),
    ({ type }) => type,
  ),
  row(
    'agent_id',
    'office',
    ({ office }) => idOf(office),
    ({ agentId }) => agentId,
  ),
  row(
    'gender',
    'gender',
    ({ gender }) => idOf(gender),
    ({ gender }) => gender,
  ),
  row(
    'city_id',
    'city',
    ({ city }) => idOf(city),
    ({ cityId }) => cityId,
  ),
  row(
    'district_id',
    'district',
    ({ district }) => idOf(district),
    ({ districtId }) => districtId,
  ),
  row(
    'ward_id',
    'ward',
    ({ ward }) => idOf(ward),
    ({ wardId }) => wardId,
  ),
  row(
    'driver_type',
    'driverTypes',
    ({ driverTypes }) => numbers(driverTypes),
    ({ driverType }) => driverType,
  ),
  row('license_info', ['licenceClass', 'issuedAt', 'expiresAt'], licenceText, ({ licenseInfo }) => licenseInfo),
  row(
    'birthday',
    'birthday',
    ({ birthday }) => birthday,
    ({ birthday }) => birthday,
  ),
  row(
    'address_info',
    'address',
    ({ address }) => address,
    ({ address }) => address,
  ),
  row(
    'is_working',
    'isWorking',
    ({ isWorking }) => isWorking,
    ({ isWorking }) => isWorking,
  ),
  row(
    'works_at',
    'worksAt',
    ({ worksAt }) => worksAt,
    ({ works_at }) => works_at,
  ),
  row(
    'quits_at',
    'quitsAt',
    ({ quitsAt }) => quitsAt,
    ({ quits_at }) => quits_at,
  ),
  row(
    'note',
    'note',
    ({ note }) => note,
    ({ note }) => note,
  ),
];

const stateOf = (isActive: boolean) => (isActive ? AccountState.ACTIVE : AccountState.LOCKED);

const ofAccount: readonly Row[] = [
  row(
    'is_prg_status',
    'isActive',
    ({ isActive }) => stateOf(isActive),
    ({ account }) => account.is_prg_status,
  ),
  row(
    'default_route',
    'route',
    ({ route }) => idOf(route),
    ({ account }) => account.defaultRoute,
  ),
  row(
    'email',
    'email',
    ({ email }) => email,
    ({ account }) => account.email,
  ),
  row(
    'phone',
    'phone',
    ({ phone }) => phone,
    ({ account }) => account.phone,
  ),
  row(
    'roles',
    'roles',
    ({ roles }) => numbers(roles),
    ({ account }) => account.roles?.map(({ id }) => id),
  ),
  row(
    'operable_scope',
    'scope',
    ({ scope }) => numbers(scope),
    ({ account }) => account.operableScope,
  ),
  row(
    'call_center_id',
    'provider',
    ({ provider }) => idOf(provider),
    ({ account }) => account.call_center_id,
  ),
  row(
    'call_center_name',
    'providerName',
    ({ providerName }) => providerName,
    ({ account }) => account.call_center_name,
  ),
  row(
    'cct_agent_id',
    'callAgentId',
    ({ callAgentId }) => callAgentId,
    ({ account }) => account.cct_agent_id,
  ),
  row(
    'cct_extention',
    'callExtension',
    ({ callExtension }) => callExtension,
    ({ account }) => account.cct_extention,
  ),
  row(
    'cct_password',
    'callPassword',
    ({ callPassword }) => callPassword,
    ({ account }) => account.cct_password,
  ),
];

export type Body = Record<string, unknown>;

const isMissing = (value: unknown) => value === '' || value === undefined || value === null;

/** A new record has no empty fields. */
const typedFields = (rows: readonly Row[], values: StaffValues): Body =>
  Object.fromEntries(rows.map(({ key, typed }) => [key, typed(values)]).filter(([, value]) => !isMissing(value)));

/**
 * What the user touched as the form has it, the rest as it is stored now. The service keeps whatever is left out, so
 * what was emptied goes out as an empty text.
 */
function changedFields(rows: readonly Row[], { person, values, changed }: Edit): Body {
  const entries = rows.flatMap(({ key, from, typed, stored }) => {
    if (from.some((name) => changed.has(name))) return [[key, typed(values)]];
    const value = stored(person);
    return isMissing(value) ? [] : [[key, value]];
  });
  return Object.fromEntries(entries) as Body;
}

/** Who writes: the company, and the end of its user names. */
export interface Writer {
  companyId: string;
  suffix: string;
}

/** All user names of a company end like that of the signed-in user. */
export const suffixOf = (username: string) => username.split('.')[1] ?? '';

const newAccount = (values: StaffValues, { companyId, suffix }: Writer): Body => ({
  company_id: companyId,
  ...typedFields(ofAccount, values),
  username: `${values.username}.${suffix}`,
  // Sign-in cuts off the blanks at the ends of what is typed.
  password: values.newPassword.trim(),
});

export const newPersonBody = (values: StaffValues, writer: Writer): Body => ({
  comp_id: writer.companyId,
  ...typedFields(ofPerson, { ...values, isWorking: true }),
  ...(values.isActive && { account: newAccount(values, writer) }),
});

interface Edit {
  /** As the service has it now. */
  person: EmployeeRecord;
  values: StaffValues;
  changed: ReadonlySet<keyof StaffValues>;
}

interface Editing extends Edit {
  lists: StaffLists;
  /** The form has filled in an account for somebody who had none. */
  isNewAccount: boolean;
}

/** Changes somebody as the form says, and leaves what a colleague has changed meanwhile. */
export function editBody({ person, values, changed, lists, isNewAccount }: Editing, writer: Writer): Body {
  const touched = Object.fromEntries(Array.from(changed, (name) => [name, values[name]]));
  const edit: Edit = { person, values: { ...valuesOf(person, lists), ...touched }, changed };
  const { account } = person;
  const isOld = !isNewAccount && hasAccount(person);
  return {
    id: person.id,
    comp_id: writer.companyId,
    ...changedFields(ofPerson, edit),
    ...(isOld && {
      account: {
        id: account.accountId,
        company_id: writer.companyId,
        username: account.username,
        ...changedFields(ofAccount, edit),
      },
    }),
    // Whoever gets an account works for the company again.
    ...(isNewAccount && { is_working: true, account: newAccount(edit.values, writer) }),
  };
}

/** Locks and unlocks an account, and nothing else. */
export const lockBody = ({ id, account }: EmployeeRecord, companyId: string, isActive: boolean): Body => ({
  id,
  account: { company_id: companyId, is_prg_status: stateOf(isActive), id: account.accountId },
  comp_id: companyId,
});

/** Takes somebody off the company's lists, and locks the account if there is one. */
export const deleteBody = (person: EmployeeRecord, companyId: string): Body => ({
  ...(hasAccount(person) ? lockBody(person, companyId, false) : { id: person.id, comp_id: companyId }),
  is_prg_status: AccountState.LOCKED,
});

const sameText = (one: unknown, other: unknown) => String(one ?? '') === String(other ?? '');

/** Whether somebody's record already says what was sent. */
export function isWrittenOn(person: EmployeeRecord, sent: Body): boolean {
  const account = (sent.account ?? {}) as Body;
  const holds = (rows: readonly Row[], body: Body) =>
    rows.every(({ key, stored }) => !(key in body) || sameText(stored(person), body[key]));
  const isSameUser = account.username === undefined || account.username === person.account.username;
  return isSameUser && holds(ofPerson, sent) && holds(ofAccount, account);
}

/** Whether this is who was sent as a new person: known by the user name, or else by name and phone. */
export function isNewcomer(person: EmployeeRecord, sent: Body): boolean {
  const account = sent.account as Body | undefined;
  if (account) return person.account.username === account.username;
  return !hasAccount(person) && person.fullName === sent.full_name && sameText(person.phone, sent.phone_info);
}
