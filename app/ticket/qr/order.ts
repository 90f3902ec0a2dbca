import { readReply, type CallFlags, type Reply } from '@/core/http';
import { KWBGate } from '@/core/services';
import { AppSession } from '@/core/session';
import { AppEnvironment } from '@/core/settings';
import { refuseIfCancelled } from '@/data/tickets';
import { CustomerInfoUtil } from '@/domain/packed';
import { BANK_CODES, NapasQR } from '@/domain/payments';
import type { TicketRecord, TripRecord } from '@/domain/records';
import { calculatorFinalFare } from '@/domain/tickets';

interface Order {
  value: number;
  merchant_order_id: string;
}

interface Account {
  bank_account_number: string;
  bank_code?: string;
  bank_account_name: string;
}

export interface PaymentOrder extends Order, Account {
  /** The text of the QR code; missing where the receiving bank is unknown. */
  code?: string;
}

function transferCode({ value, merchant_order_id }: Order, { bank_account_number, bank_code = '' }: Account) {
  const bankCode = BANK_CODES[bank_code.toUpperCase()];
  return (
    bankCode &&
    NapasQR({
      accountNumber: bank_account_number,
      bankCode,
      amount: value,
      remark: `TT don hang E ${merchant_order_id}`,
    })
  );
}

/** What the passenger pays in the end, discounts and surcharges included. */
export const dueFor = (unpaid: readonly TicketRecord[]) =>
  unpaid.reduce((sum, ticket) => sum + calculatorFinalFare(ticket), 0);

/** Asks for an account that takes the money for tickets. The first of them tells who pays. */
export async function openOrder(
  trip: TripRecord | undefined,
  unpaid: readonly TicketRecord[],
  flags: CallFlags,
): Promise<Reply<PaymentOrder>> {
  const refusal = await refuseIfCancelled(trip);
  if (refusal) return refusal;
  const { bookingCode = '', customerInfo = '' } = unpaid[0] ?? {};
  const body = {
    client_id: AppEnvironment.Q_GATE_CLIENT_ID,
    company_id: Number(AppSession.userInfo.companyId),
    code: bookingCode,
    email: CustomerInfoUtil.getEmail(customerInfo),
    payment_gateway: 'virtual_account_qr',
    phone: CustomerInfoUtil.getPhone(customerInfo),
    source: 'OPX',
    ticket_ids: unpaid.map(({ id }) => id).join(','),
    value: Math.round(dueFor(unpaid)),
    kwb_payment_type: 5,
  };
  return readReply(await KWBGate.setOrder(body, flags), ({ data }) => {
    const { order, payment } = (data ?? {}) as { order?: Order; payment?: Account };
    return order && payment && { ...order, ...payment, code: transferCode(order, payment) };
  });
}
