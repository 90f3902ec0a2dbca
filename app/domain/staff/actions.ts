import { Right } from '@/core/rights';
import type { EmployeeRecord } from '@/domain/records';
import { hasAccount, isLocked } from './people';

export type StaffAction = 'edit' | 'lock' | 'unlock' | 'password' | 'delete';

type Judged = Pick<EmployeeRecord, 'account'>;

const isOpen = (person: Judged) => hasAccount(person) && !isLocked(person);
const isShut = (person: Judged) => hasAccount(person) && isLocked(person);
const always = () => true;

/** In the order in which they are offered. */
const rules: readonly [action: StaffAction, right: Right, fits: (person: Judged) => boolean][] = [
  ['edit', Right.UPDATE_STAFF, always],
  ['lock', Right.LOCK_STAFF, isOpen],
  ['unlock', Right.LOCK_STAFF, isShut],
  ['password', Right.RESET_STAFF_PASSWORD, isOpen],
  ['delete', Right.DELETE_STAFF, always],
];

/** What the user may do with somebody, as far as that person has an account. */
export const allowedStaffActions = (person: Judged, isGranted: (right: Right) => boolean): StaffAction[] =>
  rules.filter(([, right, fits]) => fits(person) && isGranted(right)).map(([action]) => action);
