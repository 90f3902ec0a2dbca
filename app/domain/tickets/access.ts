import { Right } from '@/core/rights';
import type { DateWindow } from '@/domain/dates';
import { PaymentPayerUtil, type PayingUser } from '@/domain/payments';
import type { TicketRecord } from '@/domain/records';

/** What a user may do with tickets at all; single rights decide the rest. */
export type TicketAbility = 'add' | 'cancel' | 'confirm' | 'exchange' | 'move' | 'open' | 'pay' | 'print' | 'update';

export interface TicketUser {
  userName: string;
  info: PayingUser;
  /** On which the user may work; all dates where there are no limits. */
  dates: DateWindow;
  isGranted: (right: Right) => boolean;
  can: (ability: TicketAbility) => boolean;
}

type Owned = Pick<TicketRecord, 'pickUpUser' | 'agentId' | 'paymentInfo'>;

/** Tells which tickets are out of a user's reach: those of other sellers or other agents. */
export function foreignTo({ userName, info, isGranted }: TicketUser): (ticket: Owned) => boolean {
  const seesOwnOnly = isGranted(Right.SEES_OWN_TICKETS_ONLY);
  const seesOtherAgents = isGranted(Right.VIEW_OTHER_AGENTS);
  const { agentId = '' } = info;
  return ({ pickUpUser, agentId: seller, paymentInfo }) => {
    if (seesOwnOnly && pickUpUser !== userName) return true;
    if (seesOtherAgents || seller === agentId) return false;
    const payer = PaymentPayerUtil.getId(paymentInfo);
    return !payer || payer !== agentId;
  };
}

/** Whether a user sees no customer of a trip, `areHidden` being what the company hides of it by now. */
export const seesNoCustomers = ({ isGranted }: TicketUser, areHidden: boolean) =>
  areHidden && isGranted(Right.SEES_NO_HIDDEN_CUSTOMERS);

/** Tells whose customer a user must not see. */
export function maskedFor(user: TicketUser, areHidden: boolean): (ticket: Owned) => boolean {
  return seesNoCustomers(user, areHidden) ? () => true : foreignTo(user);
}
