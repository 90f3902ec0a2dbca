/*
 * Turns the fields that a client sends into new or changed people in `world.people`. `addPerson`
 * and `changePerson` both go through `write`, which translates the keys by two tables, settles the
 * account and only then touches the person. Accounts live inside their person and have ids of
 * their own.
 */
import { fields, isFields, list, number, text, type Fields } from '../../http/fields';
import { notFound, refuse } from '../../http/refusal';
import type { World } from '../world';
import { blankAccount, blankPerson, isListed, type Account, type Person } from './people';
import { holderNamed } from './users';

const flag = (value: unknown) => value === true || number(value) > 0;
/** Ids, or records that have one. */
const ids = (value: unknown) => list(value).map((one) => number(isFields(one) ? one.id : one));

type Reader = (value: unknown) => unknown;
/**
 * From the client's key to our property and the reader for its value. The compiler does not check
 * that the reader fits the property, because `changesOf` casts its result.
 */
type Written<Of> = Readonly<Record<string, [name: keyof Of, read: Reader]>>;

const ofPerson: Written<Person> = {
  full_name: ['name', text],
  phone_info: ['phone', text],
  type: ['type', number],
  agent_id: ['officeId', number],
  is_working: ['isWorking', flag],
  is_prg_status: ['status', number],
  gender: ['gender', text],
  birthday: ['birthday', text],
  address_info: ['address', text],
  city_id: ['cityId', text],
  district_id: ['districtId', text],
  ward_id: ['wardId', text],
  driver_type: ['driverTypes', ids],
  license_info: ['licence', text],
  works_at: ['worksAt', text],
  quits_at: ['quitsAt', text],
  note: ['note', text],
};

/**
 * Id, username and password are left out, so that the changes spread last in `newAccount` cannot
 * replace what it has checked.
 */
const ofAccount: Written<Account> = {
  is_prg_status: ['status', number],
  roles: ['roleIds', ids],
  operable_scope: ['scope', ids],
  default_route: ['defaultRoute', text],
  email: ['email', text],
  phone: ['phone', text],
  call_center_id: ['callCenterId', text],
  call_center_name: ['callCenterName', text],
  cct_agent_id: ['callAgentId', text],
  cct_extention: ['callExtension', text],
  cct_password: ['callPassword', text],
};

/** What says whose record it is, or is read by itself. */
const known = new Set(['id', 'comp_id', 'company_id', 'account', 'username', 'password']);

/** Only what was sent: the rest of the record stays as it is. */
function changesOf<Of>(world: World, written: Written<Of>, asked: Fields): Partial<Of> {
  const changes = Object.entries(asked).flatMap(([key, value]) => {
    // A key outside the table gives no pair and is dropped; it is logged unless it is in `known`.
    // So `{ id: 7, note: 'x' }` for a person becomes `{ note: 'x' }` without a log line.
    const [name, read] = written[key] ?? [];
    if (name && read) return [[name, read(value)]];
    if (!known.has(key)) world.log(`No field "${key}" on people`);
    return [];
  });
  return Object.fromEntries(changes) as Partial<Of>;
}

/** Clients take whoever has a name with this end for staff of the maker. */
const MAKER = '.kwb';

function newAccount(world: World, asked: Fields): Account {
  // Trimming comes before the checks: seven characters between spaces are too short a password.
  // The username must be free among the people of all companies, unlisted ones included, since
  // `holderNamed` looks at nothing but the name.
  const [username, password] = [text(asked.username).trim(), text(asked.password).trim()];
  if (!username || username.endsWith(MAKER)) return refuse('Tên đăng nhập không hợp lệ');
  if (holderNamed(world, username)) return refuse(`Tên đăng nhập ${username} đã tồn tại`);
  if (password.length < 8) return refuse('Mật khẩu không hợp lệ');
  return { ...blankAccount, id: world.nextId(), username, password, ...changesOf(world, ofAccount, asked) };
}

/** The account after a change; one that is sent without an id is a new one. */
function accountAfter(world: World, person: Person, asked: Fields): Account {
  const { account } = person;
  // Without an id the person must have no account yet; with one, it must be the id of this
  // person's own account.
  if (!number(asked.id)) return account ? refuse('Nhân viên đã có tài khoản') : newAccount(world, asked);
  if (account?.id !== number(asked.id)) return notFound('Không tìm thấy tài khoản');
  const username = text(asked.username) || account.username;
  if (username !== account.username) return refuse('Không thể đổi tên đăng nhập');
  return { ...account, ...changesOf(world, ofAccount, asked) };
}

function write(world: World, person: Person, asked: Fields): Person {
  const changes = changesOf(world, ofPerson, asked);
  const account = isFields(asked.account) ? accountAfter(world, person, fields(asked.account)) : person.account;
  // Changes the record in place and returns the same object. A person without an account gets no
  // `account` key at all.
  return Object.assign(person, changes, account && { account }, { changedAt: world.clock.iso() });
}

export function addPerson(world: World, companyId: number, asked: Fields): Person {
  if (!text(asked.full_name).trim()) return refuse('Thiếu họ tên nhân viên');
  const person = { ...blankPerson, id: 0, companyId, createdAt: world.clock.iso() };
  write(world, person, asked);
  // The id is drawn and the person listed only after `write` has come through, so an account made
  // there has the earlier id.
  person.id = world.nextId();
  world.people.push(person);
  return person;
}

export function changePerson(world: World, companyId: number, id: number, asked: Fields): Person {
  // Unlisted people are not found, so a status of 3 written here cannot be undone by a later call.
  const person = world.people.find((one) => one.id === id && one.companyId === companyId && isListed(one));
  return person ? write(world, person, asked) : notFound('Không tìm thấy nhân viên');
}
