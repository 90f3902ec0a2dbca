import { agentRights, allRights, dispatcherRights, sellerRights } from './rights';

export type AccountState = 'active' | 'locked' | 'deleted';

export interface User {
  id: number;
  username: string;
  password: string;
  companyId: number;
  /** The office or agent that the user sells for unless a sub-account was chosen. */
  officeId: number;
  /** Offices among which the user chooses after signing in. */
  subAccounts: number[];
  personId: number;
  fullName: string;
  phone: string;
  roleGroup: number;
  /** Staff of the maker: sees every company. */
  isStaff: boolean;
  defaultRoute: string;
  rights: Set<string>;
  state: AccountState;
}

const DEMO_PASSWORD = 'demo1234';

type Seed = Pick<User, 'username' | 'fullName' | 'roleGroup'> & Partial<User>;

const user = (id: number, { rights, ...seed }: Seed): User => ({
  id,
  password: DEMO_PASSWORD,
  companyId: 101,
  officeId: 1101,
  subAccounts: [],
  personId: 5000 + id,
  phone: `09051200${id}`,
  isStaff: false,
  defaultRoute: '',
  state: 'active',
  rights: new Set(rights),
  ...seed,
});

const rights = (codes: readonly string[]) => new Set(codes);

export const seedUsers = (): User[] =>
  (
    [
      { username: 'manager.demo', fullName: 'Nguyễn Thị Minh Khuê', roleGroup: 1, rights: rights(allRights) },
      {
        username: 'seller.demo',
        fullName: 'Trần Ngọc Bảo Châu',
        roleGroup: 2,
        rights: rights(sellerRights),
        subAccounts: [1102, 1103],
        officeId: 1102,
      },
      { username: 'agent.demo', fullName: 'Lê Hoàng Phúc', roleGroup: 3, rights: rights(agentRights), officeId: 1201 },
      { username: 'dispatcher.demo', fullName: 'Phạm Văn Đức', roleGroup: 0, rights: rights(dispatcherRights) },
      { username: 'refused.demo', fullName: 'Võ Thanh Tùng', roleGroup: 6, rights: rights(['5003', '5004']) },
      {
        username: 'admin.kwb',
        fullName: 'Đặng Quỳnh Anh',
        roleGroup: 1,
        rights: rights(allRights),
        isStaff: true,
        companyId: 202,
        officeId: 2101,
      },
      { username: 'locked.demo', fullName: 'Bùi Gia Hân', roleGroup: 2, rights: rights(sellerRights), state: 'locked' },
      {
        username: 'former.demo',
        fullName: 'Đỗ Hữu Nghĩa',
        roleGroup: 2,
        rights: rights(sellerRights),
        state: 'deleted',
      },
    ] satisfies Seed[]
  ).map((seed, index) => user(11 + index, seed));
