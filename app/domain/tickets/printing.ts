import { Right } from '@/core/rights';
import type { JsConfig } from '@/domain/company';
import { ownPayment, PaymentType } from '@/domain/payments';
import { TicketStatus, type TicketRecord } from '@/domain/records';
import { wallClock } from '@/domain/trips';
import type { TicketUser } from './access';
import { isOfAnother, isUnpriced } from './agentPrice';
import { isHeld, isPaid } from './gates';
import { wayRefusal } from './needs';
import { entryOf, missing, refuse, type Outcome, type Selection, type TripState, type Write } from './outcomes';

export interface PrintRules extends Partial<Pick<JsConfig, 'printTicketOnlyOnce' | 'printTicketPayment'>> {
  /** Unpaid tickets may be printed, by the button pressed or by the user's own feature */
  isPaymentWaived: boolean;
  /** The tickets have just been paid: it is not asked for again */
  isPaymentDone?: boolean;
}

/** A ticket whose printing was opened again has status 1; one that was never printed has no count. */
export const isPrinted = ({ printStatus, numOfPrint }: TicketRecord) => printStatus === 0 && numOfPrint > 0;

/** The count rises before anything is printed, so that no copy goes uncounted. */
function printWrite(selection: Selection, user: TicketUser, now: number): Write {
  const { date, time } = wallClock(now);
  const tickets = selection.map((ticket) =>
    entryOf(ticket, {
      print_status: 0,
      num_of_print: ticket.numOfPrint + 1,
      issued_user: user.userName,
      issue_date: `${date} ${time}:00`,
    }),
  );
  return { kind: 'write', tickets, then: 'openPrinter' };
}

function paymentWrite(unpaid: Selection, { info }: TicketUser): Write {
  const payment = ownPayment(info);
  const isByAgent = payment.payment_type === PaymentType.AGENT;
  const tickets = unpaid.map((ticket) => {
    const { originalAmount: original_amount, depositAmount: collecting_amount } = ticket;
    const amounts = isByAgent ? { original_amount, collecting_amount } : {};
    return entryOf(ticket, { status: TicketStatus.PAID, ...payment, ...amounts });
  });
  const unpriced = unpaid.filter((ticket) => isUnpriced(ticket) || isOfAnother(ticket, info.agentId));
  return { kind: 'write', tickets, then: 'printPaid', ...(isByAgent && { unpriced }) };
}

/** Prints the tickets; where the company wants them paid first, the user is asked to pay once. */
export function printTickets(
  selection: Selection,
  trip: TripState,
  user: TicketUser,
  rules: PrintRules,
  now: number,
): Outcome {
  const refusal = missing(user, 'print');
  if (refusal) return refusal;
  const isSettled = selection.every(isPaid);
  if (rules.printTicketPayment && !rules.isPaymentWaived && !isSettled) {
    if (rules.isPaymentDone) return refuse();
    // Nobody has named a passenger or a price yet, and the seat would be sold for nothing.
    if (selection.some(isHeld)) return refuse('error_print_not_customer_info_ticket');
    const mayNotPay = wayRefusal('pay', trip, user);
    if (mayNotPay) return mayNotPay;
    const unpaid = selection.filter(({ status }) => status === TicketStatus.BOOKED);
    return { kind: 'ask', question: 'payment', tickets: unpaid, yes: paymentWrite(unpaid, user) };
  }
  const isLocked = rules.printTicketOnlyOnce && selection.some(isPrinted) && !user.isGranted(Right.PRINT_AGAIN);
  return isLocked ? refuse('error_print_only_once_ticket') : printWrite(selection, user, now);
}

/** Lets printed tickets be printed once more. */
export const reopenPrinting = (selection: Selection, user: TicketUser): Outcome =>
  missing(user, 'open') ?? {
    kind: 'write',
    tickets: selection.map((ticket) => entryOf(ticket, { print_status: 1 })),
  };
