import type { World } from '../world';
import { hasAccount, isListed, isLocked, type Account, type Holder, type Person } from './people';
import { rolesOf } from './roles';

/** Someone with an account, as all that happens in their name sees them. */
export interface User {
  id: number;
  username: string;
  companyId: number;
  /** The office or agent that the user sells for unless a sub-account was chosen. */
  officeId: number;
  subAccounts: readonly number[];
  personId: number;
  fullName: string;
  phone: string;
  roleGroup: number;
  isStaff: boolean;
  defaultRoute: string;
  rights: ReadonlySet<string>;
}

export function rightsOf({ roleIds, given, taken }: Account): ReadonlySet<string> {
  const rights = new Set([...rolesOf(roleIds).flatMap((role) => role.rights), ...given]);
  for (const code of taken) rights.delete(code);
  return rights;
}

/** Whatever the roles give may change later; what is given or taken here holds all the same. */
export function setRights(account: Account, rights: ReadonlySet<string>) {
  const ofRoles = rightsOf({ ...account, given: new Set(), taken: new Set() });
  account.given = new Set(Array.from(rights).filter((code) => !ofRoles.has(code)));
  account.taken = new Set(Array.from(ofRoles).filter((code) => !rights.has(code)));
}

export function userOf({ account, ...person }: Holder): User {
  return {
    id: account.id,
    username: account.username,
    companyId: person.companyId,
    officeId: person.officeId,
    subAccounts: account.subAccounts,
    personId: person.id,
    fullName: person.name,
    phone: person.phone,
    roleGroup: rolesOf(account.roleIds)[0]?.group ?? 0,
    isStaff: account.isStaff,
    defaultRoute: account.defaultRoute,
    // Few ask for them, and the tickets of the first days are sold by thousands.
    get rights() {
      return rightsOf(account);
    },
  };
}

export const holderNamed = ({ people }: World, username: string): Holder | undefined =>
  people.find((person): person is Holder => person.account?.username === username);

/** Whose access token it is. */
export function holderOf({ people, sessions }: World, accessToken: string): Holder | undefined {
  const session = sessions.find(accessToken);
  return session && people.filter(hasAccount).find(({ account }) => account.id === session.userId);
}

/** The people of a company who may sign in now. */
export const usersOf = ({ people }: World, companyId: number): User[] =>
  people
    .filter(hasAccount)
    .filter((person) => person.companyId === companyId && isListed(person) && !isLocked(person.account))
    .map(userOf);

export const isOf = (companyId: number) => (person: Person) => person.companyId === companyId && isListed(person);
