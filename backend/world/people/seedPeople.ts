/*
 * Builds the people with whom a world starts: demo accounts written out by hand, then crews of two
 * companies with drawn names and phones. `seedPeople` joins both and stamps them with one date.
 * `manyPeople` stands apart and makes any number of further people, without those dates and
 * without a check for equal names.
 */
import { chance } from '../chance';
import type { Clock } from '../clock';
import { HOANG_LAN, MIEN_DOI } from '../company/companies';
import { manName, newName, personName, phoneNumber } from './names';
import { ASSISTANT, blankAccount, blankPerson, DRIVER, OFFICE, type Account, type Person } from './people';

const ENDED = 3;
const DEMO_PASSWORD = 'demo1234';

type AccountSeed = Pick<Account, 'username'> & Partial<Account>;
/**
 * A seed needs only a name and a username; `holder` fills in the rest.
 */
type Seed = Pick<Person, 'name'> & Partial<Omit<Person, 'account'>> & { account: AccountSeed };

/** The demo accounts, in the order of their ids. */
const holders: readonly Seed[] = [
  {
    name: 'Nguyễn Thị Minh Khuê',
    gender: '2',
    birthday: '1988-03-12',
    address: '27 Điện Biên Phủ',
    cityId: '79',
    districtId: '7902',
    wardId: '790201',
    worksAt: '2019-02-11',
    account: { username: 'manager.demo', roleIds: [1] },
  },
  {
    name: 'Trần Ngọc Bảo Châu',
    officeId: 1102,
    account: { username: 'seller.demo', roleIds: [2], subAccounts: [1102, 1103] },
  },
  { name: 'Lê Hoàng Phúc', officeId: 1201, account: { username: 'agent.demo', roleIds: [3] } },
  { name: 'Phạm Văn Đức', account: { username: 'dispatcher.demo', roleIds: [4] } },
  { name: 'Võ Thanh Tùng', account: { username: 'refused.demo', roleIds: [6] } },
  {
    name: 'Đặng Quỳnh Anh',
    companyId: MIEN_DOI,
    officeId: 2101,
    account: { username: 'admin.kwb', roleIds: [1], isStaff: true },
  },
  { name: 'Bùi Gia Hân', account: { username: 'locked.demo', roleIds: [2], status: ENDED } },
  { name: 'Đỗ Hữu Nghĩa', status: ENDED, account: { username: 'former.demo', roleIds: [2], status: ENDED } },
  // Taken over from an older system: no client would accept such a name today, and the route is no longer sold.
  {
    name: 'Tôn Nữ Hoàng Thị Kim Loan',
    note: 'Làm việc từ xa thứ sáu',
    account: { username: '3thuky.hoanglan', roleIds: [31], scope: [1102, 1103], defaultRoute: '199' },
  },
];

const holder = ({ account, ...seed }: Seed, index: number): Person => {
  // The first seed gets account 11, person 5011, phone 0905120011 and extension 111. Ids must keep
  // two digits for the phone to keep its ten. Seed values are spread after the defaults and so win
  // over them.
  const id = 11 + index;
  const phone = `09051200${id}`;
  return {
    ...blankPerson,
    id: 5000 + id,
    companyId: HOANG_LAN,
    officeId: 1101,
    phone,
    ...seed,
    account: {
      ...blankAccount,
      id,
      password: DEMO_PASSWORD,
      phone,
      email: `${account.username}@example.com`,
      callCenterId: '1',
      callCenterName: 'Tổng đài chính',
      callAgentId: String(id),
      callExtension: String(100 + id),
      callPassword: 'agent-secret',
      ...account,
    },
  };
};

/** What is known of one driver, beyond a name and a phone. */
const knownDriver: Partial<Person> = {
  gender: '1',
  birthday: '1984-11-02',
  address: '15 Trần Phú',
  cityId: '68',
  districtId: '6803',
  wardId: '680302',
  licence: 'E|15-01-2022|15-01-2027',
  worksAt: '2020-06-01',
};

function seedCrews(): Person[] {
  // Both crews share `by` and `taken`, so a name used in the first company is avoided in the
  // second as well.
  const by = chance(7);
  const taken = new Set<string>();
  const crew = (companyId: number, officeId: number, firstId: number, drivers: number, assistants: number): Person[] =>
    Array.from({ length: drivers + assistants }, (_, index) => {
      // Drivers come first: with 62 drivers and 32 assistants from 6001, drivers end at 6062 and
      // assistants at 6094. The first crew has to stay below 6201, where the second begins. Every
      // ninth person, from index 8 on, no longer works there.
      const isDriver = index < drivers;
      return {
        ...blankPerson,
        id: firstId + index,
        companyId,
        officeId,
        type: isDriver ? DRIVER : ASSISTANT,
        name: newName(manName(by), taken),
        phone: phoneNumber(by),
        driverTypes: isDriver ? [0, 1] : [],
        isWorking: index % 9 !== 8,
      };
    });
  // Driver 6001 alone gets the details of `knownDriver`; the check below is for an empty crew.
  const [first, ...others] = crew(HOANG_LAN, 1101, 6001, 62, 32);
  return [...(first ? [{ ...first, ...knownDriver }] : []), ...others, ...crew(MIEN_DOI, 2101, 6201, 21, 11)];
}

/** Everybody who works for one of the companies or has done so. */
export function seedPeople(clock: Clock): Person[] {
  // Creation and last change get the same moment, 300 days back.
  const createdAt = `${clock.day(-300)}T03:00:00.000Z`;
  return [...holders.map(holder), ...seedCrews()].map((person) => ({ ...person, createdAt, changedAt: createdAt }));
}

/** So many further people of the first company; every other one has an account. */
export function manyPeople(count: number): Person[] {
  const by = chance(19);
  // Repeats weight the draw: office staff and drivers fill two places of five each, assistants
  // one.
  const types = [OFFICE, OFFICE, DRIVER, DRIVER, ASSISTANT] as const;
  return Array.from({ length: count }, (_, index) => {
    const phone = phoneNumber(by);
    // Made for everybody, though only even indexes use it, so the draws per person do not depend
    // on having an account. The 31 is the number of roles. Index 0 is person 20001 with account
    // 50001 and `nv1.demo`, index 1 has no account, index 2 is `nv3.demo`.
    const account = { username: `nv${index + 1}.demo`, roleIds: [1 + by.below(31)], phone };
    return {
      ...blankPerson,
      id: 20_001 + index,
      companyId: HOANG_LAN,
      officeId: by.pick([1101, 1102, 1103]),
      type: by.pick(types),
      name: personName(by),
      phone,
      isWorking: by.happens(0.9),
      ...(index % 2 === 0 && { account: { ...blankAccount, id: 50_001 + index, password: DEMO_PASSWORD, ...account } }),
    };
  });
}
