import { tellUntilRead } from '@/core/http';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { trackerOf } from '@/core/tracking';
import { ReasonHandler } from '@/data/database';
import { sendChanges, tellRefusal, ticketUser } from '@/data/tickets';
import { tripNow } from '@/data/trips';
import type { ReasonRecord, TripRecord, TripTicket } from '@/domain/records';
import { cancelRefusal, cancelWrite, wayRefusal, type Refusal } from '@/domain/tickets';
import type { FormOptions, Outcome } from '@/ui/form';
import { AMOUNT, feeOf, isAboveFare, type Fee } from './fee';

const USUAL_REASON = 2;

export const track = trackerOf('screen_ticket_cancel');

/** The terms on which tickets are cancelled, the same for all. */
export interface Cancellation {
  fee: Fee;
  reason: ReasonRecord | undefined;
  note: string;
}

export const usualReason = () => ReasonHandler.getReason().find(({ type }) => type === USUAL_REASON);

export const openCancellation = (tickets: () => readonly TripTicket[]): FormOptions<Cancellation> => ({
  values: { fee: { unit: AMOUNT, value: 0 }, reason: usualReason(), note: '' },
  rules: {
    fee: ({ fee }) => (isAboveFare(tickets(), fee) ? strings('error_valid_fee_cancel') : undefined),
    reason: ({ reason }) => (reason ? undefined : strings('error_empty_reason_cancel')),
  },
});

/** Asked at the press: the trip may have left since the form was opened. */
function refusalOf(tickets: readonly TripTicket[], trip: TripRecord | undefined, fee: Fee): Refusal | undefined {
  const closeStatus = trip?.closeStatus ?? 0;
  const user = ticketUser();
  const refusal = cancelRefusal(tickets, { closeStatus }, user);
  return refusal ?? (fee.value > 0 ? wayRefusal('cancelWithFee', { closeStatus }, user) : undefined);
}

/** Cancels the tickets as the seller has seen them. */
export async function cancelTickets(
  tickets: readonly TripTicket[],
  opened: TripRecord | undefined,
  { fee, reason, note }: Cancellation,
): Promise<Outcome> {
  const trip = opened && tripNow(opened);
  const refusal = refusalOf(tickets, trip, fee);
  if (refusal) {
    tellRefusal(refusal);
    return 'refused';
  }
  track('click_button_cancel', true);
  const canceller = { user: AppSession.userInfo, userName: AppSession.userUsername, now: Date.now() };
  const reply = await sendChanges(
    tickets.map((ticket) =>
      cancelWrite(ticket, { fee: feeOf(ticket, fee), type: String(reason?.type), info: note }, canceller),
    ),
    trip,
    tellUntilRead,
  );
  return reply.ok ? 'saved' : 'failed';
}
