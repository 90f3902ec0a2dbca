export const OFFICE = 1;
export const DRIVER = 2;
export const ASSISTANT = 4;

const ACTIVE = 1;
const ENDED = 3;

/** What lets somebody sign in. */
export interface Account {
  id: number;
  username: string;
  password: string;
  /** 1, or 3 when it is locked. */
  status: number;
  roleIds: readonly number[];
  /** Permission codes beside those of the roles. */
  given: ReadonlySet<string>;
  taken: ReadonlySet<string>;
  /** Offices among which the user chooses after signing in. */
  subAccounts: readonly number[];
  /** Offices for which the user may work; none stands for all. */
  scope: readonly number[];
  defaultRoute: string;
  email: string;
  phone: string;
  callCenterId: string;
  callCenterName: string;
  callAgentId: string;
  callExtension: string;
  callPassword: string;
  /** Staff of the maker: sees every company. */
  isStaff: boolean;
}

/** Somebody who works for a company or has done so, with or without an account. */
export interface Person {
  id: number;
  companyId: number;
  type: number;
  name: string;
  phone: string;
  officeId: number;
  isWorking: boolean;
  /** 1, or 3 when the company has taken the person off its lists. */
  status: number;
  gender: string;
  birthday: string;
  address: string;
  cityId: string;
  districtId: string;
  wardId: string;
  driverTypes: readonly number[];
  /** Class, day of issue and last day, as "D|15-01-2020|15-01-2030". */
  licence: string;
  worksAt: string;
  quitsAt: string;
  note: string;
  createdAt: string;
  changedAt: string;
  account?: Account;
}

export type Holder = Person & { account: Account };

export const hasAccount = (person: Person): person is Holder => person.account !== undefined;

export const isListed = ({ status }: Person) => status !== ENDED;
export const isLocked = ({ status }: Account) => status === ENDED;
export const isCrew = ({ type }: Person) => type === DRIVER || type === ASSISTANT;

export const blankAccount: Omit<Account, 'id' | 'username' | 'password'> = {
  status: ACTIVE,
  roleIds: [],
  given: new Set(),
  taken: new Set(),
  subAccounts: [],
  scope: [],
  defaultRoute: '',
  email: '',
  phone: '',
  callCenterId: '',
  callCenterName: '',
  callAgentId: '',
  callExtension: '',
  callPassword: '',
  isStaff: false,
};

export const blankPerson: Omit<Person, 'id' | 'companyId'> = {
  type: OFFICE,
  name: '',
  phone: '',
  officeId: 0,
  isWorking: true,
  status: ACTIVE,
  gender: '',
  birthday: '',
  address: '',
  cityId: '',
  districtId: '',
  wardId: '',
  driverTypes: [],
  licence: '||',
  worksAt: '',
  quitsAt: '',
  note: '',
  createdAt: '',
  changedAt: '',
};
