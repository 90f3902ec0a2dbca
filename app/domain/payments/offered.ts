import { Right } from '@/core/rights';
import type { PaymentRecord } from '@/domain/records';
import { PaymentType } from './paymentInfo';
import { isAgentUser, type PayingUser } from './ticketPayment';

interface Cashier {
  user: Pick<PayingUser, 'agentType'>;
  isGranted: (right: Right) => boolean;
}

/** Some methods need a right of their own, and agents pay from their deposit. */
function isOffered({ type }: PaymentRecord, { user, isGranted }: Cashier): boolean {
  if (type === PaymentType.TRANSFER) return isGranted(Right.PAY_BY_TRANSFER);
  if (type === PaymentType.NO_CHARGE) return isGranted(Right.PAY_AS_VIP);
  return !isAgentUser(user) || type === PaymentType.AGENT;
}

/** The methods by which somebody may take money, one of each type. */
export function offeredPayments(payments: readonly PaymentRecord[], cashier: Cashier): PaymentRecord[] {
  const offered = payments.filter((payment) => isOffered(payment, cashier));
  return offered.filter(({ type }, index) => offered.findIndex((other) => other.type === type) === index);
}
