import { useState } from 'react';
import { Toast } from '@/core/dialogs';
import { answer } from '@/core/navigation';
import { isGranted } from '@/core/permissions';
import { Right } from '@/core/rights';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { trackerOf } from '@/core/tracking';
import { SessionStore, TicketStore } from '@/data/stores';
import { sendChanges, tellRefusal, ticketUser } from '@/data/tickets';
import type { ReasonRecord, TripTicket } from '@/domain/records';
import { cancelRefusal, refuse, type Refusal } from '@/domain/tickets';
import type { Navigation } from '@/ui/screen';
import { cancelWrite } from '../editor/drafts/ticketWrites';
import { AMOUNT, feeOf, isAboveFare, typeFee, type Fee, type FeeUnit } from './fee';

const USUAL_REASON = 2;

export const track = trackerOf('screen_ticket_cancel');

const noErrors = { fee: '', reason: '' };

/** Asked at the press: the trip may have left since the form was opened. */
function refusalOf(tickets: readonly TripTicket[], fee: Fee): Refusal | undefined {
  const closeStatus = SessionStore.trip?.closeStatus ?? 0;
  const refusal = cancelRefusal(tickets, { closeStatus }, ticketUser());
  if (refusal) return refusal;
  return fee.value > 0 && !isGranted(Right.CANCEL_WITH_FEE) ? refuse('error_cancel_cancel_fee_ticket') : undefined;
}

/** The form that cancels tickets. They are taken as they were when it opened. */
export function useCancellation(
  tickets: readonly TripTicket[],
  reasons: readonly ReasonRecord[],
  navigation: Navigation,
) {
  const [fee, setFee] = useState<Fee>({ unit: AMOUNT, value: 0 });
  const [reason, setReason] = useState(() => reasons.find(({ type }) => type === USUAL_REASON));
  const [note, setNote] = useState('');
  const [errors, setErrors] = useState(noErrors);
  const [isSending, setSending] = useState(false);

  async function submit() {
    const isFeeTooHigh = isAboveFare(tickets, fee);
    if (isFeeTooHigh || !reason) {
      setErrors({
        fee: isFeeTooHigh ? strings('error_valid_fee_cancel') : '',
        reason: reason ? '' : strings('error_empty_reason_cancel'),
      });
      track('click_button_cancel', false);
      return;
    }
    const refusal = refusalOf(tickets, fee);
    if (refusal) {
      tellRefusal(refusal);
      return;
    }
    track('click_button_cancel', true);
    setSending(true);
    const canceller = { user: AppSession.userInfo, userName: AppSession.userUsername, now: Date.now() };
    const reply = await sendChanges(
      tickets.map((ticket) =>
        cancelWrite(ticket, { fee: feeOf(ticket, fee), type: String(reason.type), info: note }, canceller),
      ),
    );
    setSending(false);
    if (!reply.ok) return;
    Toast.show(strings('toast_cancel_ticket'));
    void TicketStore.reloadTicket();
    // Whoever has left the form meanwhile must not be sent back once more.
    if (navigation.isFocused()) answer<'TicketCancel'>(true);
  }

  return {
    fee,
    reason,
    note,
    errors,
    isSending,
    typeFee(text: string) {
      setFee((shown) => typeFee(text, shown));
      setErrors((shown) => ({ ...shown, fee: '' }));
    },
    /** An amount is no percentage, so the fee starts anew. */
    chooseUnit: (unit: FeeUnit) => setFee({ unit, value: 0 }),
    chooseReason(chosen: ReasonRecord) {
      setReason(chosen);
      setErrors((shown) => ({ ...shown, reason: '' }));
    },
    setNote,
    submit,
  };
}
