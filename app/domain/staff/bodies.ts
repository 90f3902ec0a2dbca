import type { EmployeeRecord } from '@/domain/records';
import { licenceText } from './licence';
import { AccountState, hasAccount } from './people';
import { valuesOf, type StaffLists, type StaffValues } from './values';

type Field = keyof StaffValues;

/** One field that the service takes: what of the form it follows from, and what the person's record holds of it. */
interface Row {
  key: string;
  from: readonly Field[];
  typed: (values: StaffValues) => unknown;
  stored: (person: EmployeeRecord) => unknown;
}

/** One of a list goes out as its id, several as numbers. */
function outgoing(value: StaffValues[Field]): unknown {
  if (value === undefined) return '';
  if (typeof value !== 'object') return value;
  return 'id' in value ? value.id : value.map(({ id }) => Number(id));
}

/** Fields that go out as they are chosen or typed: their key, that of the form, and that of the record. */
const plain = <Stored extends object>(
  rows: readonly (readonly [key: string, field: Field, stored: keyof Stored])[],
  recordOf: (person: EmployeeRecord) => Stored,
): readonly Row[] =>
  rows.map(([key, field, stored]) => ({
    key,
    from: [field],
    typed: (values) => outgoing(values[field]),
    stored: (person) => recordOf(person)[stored],
  }));

const ofPerson: readonly Row[] = [
  {
    key: 'full_name',
    from: ['fullName'],
    typed: ({ fullName }) => fullName.trim(),
    stored: ({ fullName }) => fullName,
  },
  {
    key: 'license_info',
    from: ['licenceClass', 'issuedAt', 'expiresAt'],
    typed: licenceText,
    stored: ({ licenseInfo }) => licenseInfo,
  },
  ...plain<EmployeeRecord>(
    [
      ['phone_info', 'phone', 'phone'],
      ['type', 'position', 'type'],
      ['agent_id', 'office', 'agentId'],
      ['gender', 'gender', 'gender'],
      ['city_id', 'city', 'cityId'],
      ['district_id', 'district', 'districtId'],
      ['ward_id', 'ward', 'wardId'],
      ['driver_type', 'driverTypes', 'driverType'],
      ['birthday', 'birthday', 'birthday'],
      ['address_info', 'address', 'address'],
      ['is_working', 'isWorking', 'isWorking'],
      ['works_at', 'worksAt', 'works_at'],
      ['quits_at', 'quitsAt', 'quits_at'],
      ['note', 'note', 'note'],
    ],
    (person) => person,
  ),
];

const stateOf = (isActive: boolean) => (isActive ? AccountState.ACTIVE : AccountState.LOCKED);

const ofAccount: readonly Row[] = [
  {
    key: 'is_prg_status',
    from: ['isActive'],
    typed: ({ isActive }) => stateOf(isActive),
    stored: ({ account }) => account.is_prg_status,
  },
  {
    key: 'roles',
    from: ['roles'],
    typed: ({ roles }) => outgoing(roles),
    stored: ({ account }) => account.roles?.map(({ id }) => id),
  },
  ...plain<EmployeeRecord['account']>(
    [
      ['default_route', 'route', 'defaultRoute'],
      ['email', 'email', 'email'],
      ['phone', 'phone', 'phone'],
      ['operable_scope', 'scope', 'operableScope'],
      ['call_center_id', 'provider', 'call_center_id'],
      ['call_center_name', 'providerName', 'call_center_name'],
      ['cct_agent_id', 'callAgentId', 'cct_agent_id'],
      ['cct_extention', 'callExtension', 'cct_extention'],
      ['cct_password', 'callPassword', 'cct_password'],
    ],
    ({ account }) => account,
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
    // Somebody who gets an account works for the company again.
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
