import { TicketStatus, type OfficeRecord, type PaymentRecord, type UserInfo } from '@/domain/records';
import { payerInfo, paymentInfo, PaymentType } from './paymentInfo';

type Method = Pick<PaymentRecord, 'type' | 'name'>;

export interface TakenPayment {
  payment: Method;
  office?: OfficeRecord | null;
  /** Agents are offices of another company. */
  agent?: OfficeRecord | null;
}

/** Payments that complete through the maker's channel, with the text that tickets carry until then. */
const pending: ReadonlyMap<number, string> = new Map([
  [PaymentType.VIRTUAL_ACCOUNT, '7:ToLvAn:2:VA:VIETINBANK||'],
  [PaymentType.ONLINE_QR, '7:ToLvAn:5:Online:1|virtual_account_qr|VIETINBANK||'],
]);

const payers: ReadonlyMap<number, 'office' | 'agent'> = new Map([
  [PaymentType.OFFICE, 'office'],
  [PaymentType.AGENT, 'agent'],
]);

const write = ({ type, name }: Method, detail: string) => paymentInfo.write({ type: String(type), name, detail });

export function buildPaymentInfo(taken: TakenPayment): string {
  const { payment } = taken;
  const ready = pending.get(payment.type);
  if (ready) return ready;
  const role = payers.get(payment.type);
  if (!role) return write(payment, '');
  const payer = taken[role];
  return payer ? write(payment, payerInfo.write(payer)) : '';
}

export const buildPaymentType = ({ type }: Method): number => (pending.has(type) ? PaymentType.KWB : type);

/** The ticket's status once it is paid by a method: some leave it booked until the money has come. */
export const buildStatus = ({ type }: Method): number => (pending.has(type) ? TicketStatus.BOOKED : TicketStatus.PAID);

/** A method by which an agent pays from its deposit. */
export const isAgentDeposit = (payment: Pick<PaymentRecord, 'type' | 'detail'> | undefined) =>
  payment?.type === PaymentType.AGENT && payment.detail.startsWith('1|');

export type PayingUser = Partial<
  Pick<UserInfo, 'agentId' | 'agentType' | 'agentCode' | 'agentName' | 'agentAddress' | 'agentPhone'>
>;

const AGENT_COMPANY = 3;

/** An agent's own account. */
export const isAgentUser = ({ agentType }: Pick<PayingUser, 'agentType'>) => agentType === AGENT_COMPANY;

/** The user's own office or agent, as their profile knows it. */
export const ownPayer = (user: PayingUser): OfficeRecord => ({
  id: user.agentId ?? '',
  type: user.agentType ?? 0,
  code: user.agentCode ?? '',
  name: user.agentName ?? '',
  address: user.agentAddress ?? '',
  phone: user.agentPhone ?? '',
});

/** The user's own office or agent takes the money. */
export function ownPayment(user: PayingUser): { payment_type: number; payment_info: string } {
  const payment = isAgentUser(user)
    ? { type: PaymentType.AGENT, name: 'Đại lý' }
    : { type: PaymentType.OFFICE, name: 'Tại văn phòng' };
  return { payment_type: payment.type, payment_info: write(payment, payerInfo.write(ownPayer(user))) };
}
