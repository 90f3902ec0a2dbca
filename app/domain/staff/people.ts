import { sortByName, listSearch } from '@/core/text';
import type { EmployeeRecord } from '@/domain/records';

/** What somebody does for the company; there is no 3. */
export const StaffType = { OFFICE: '1', DRIVER: '2', ASSISTANT: '4' } as const;

export const AccountState = { ACTIVE: 1, LOCKED: 3 } as const;

/** An account without an id is none; records say so as texts. */
const noAccount: ReadonlySet<string> = new Set(['', 'undefined', 'null']);

/** An account id makes an account, whatever the account is called. */
export const hasAccount = ({ account }: Pick<EmployeeRecord, 'account'>) => !noAccount.has(account.accountId);

export const isLocked = ({ account }: Pick<EmployeeRecord, 'account'>) => account.is_prg_status === AccountState.LOCKED;

/** People who work for the company stand before those who have left; both by name. */
export function inOrder(people: readonly EmployeeRecord[]): EmployeeRecord[] {
  const sorted = (isWorking: boolean) =>
    sortByName(
      people.filter((person) => person.isWorking === isWorking),
      ({ fullName }) => fullName,
    );
  return [...sorted(true), ...sorted(false)];
}

/** Finds people by name, also written as one word, by user name and by phone. A search holds no line feed. */
export const staffSearch = (people: readonly EmployeeRecord[]) =>
  listSearch(
    people,
    ({ fullName }) => fullName,
    ({ account }) => `${account.username}\n${account.phone}`,
    { isAnywhere: true },
  );
