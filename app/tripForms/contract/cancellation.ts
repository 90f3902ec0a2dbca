/*
 * Supplies the starting values and rules of the form that ends a contract, and the request behind
 * it. Rules and request conditions look at the trip's current state, not at the record the form
 * was opened with. `endContract` turns the result of the change into the outcome that the form's
 * save expects.
 */
import { overlayOnly } from '@/core/http';
import { strings } from '@/core/texts';
import { trackerOf } from '@/core/tracking';
import { KWBOpx } from '@/core/services';
import { changeTrip, tripNow } from '@/data/trips';
import type { ReasonRecord, TripRecord } from '@/domain/records';
import { isTripLocked } from '@/domain/trips';
import type { FormOptions, Outcome } from '@/ui/form';

const USUAL_REASON = 29;

export const track = trackerOf('screen_trip_contract_cancel');

/** On what terms a contract ends. */
export interface ContractEnd {
  fee: number;
  reason: ReasonRecord | undefined;
}

export const openContractEnd = (trip: TripRecord, reasons: readonly ReasonRecord[]): FormOptions<ContractEnd> => ({
  values: { fee: 0, reason: reasons.find(({ type }) => type === USUAL_REASON) },
  rules: {
    // A fee equal to the collected sum passes and leaves a refund of 0: with 4,000,000 collected,
    // 4,000,001 is the first fee refused.
    fee: ({ fee }) => (fee > tripNow(trip).contractRevenue ? strings('error_valid_cancel_fee_contract') : undefined),
    reason: ({ reason }) => (reason ? undefined : strings('error_empty_cancel_reason_contract')),
  },
});

/** Where no answer came, the trip tells whether its contract has ended. */
export async function endContract(trip: TripRecord, { fee, reason }: ContractEnd): Promise<Outcome> {
  const terms = { cancellation_fee: fee, cancellation_reason: reason?.type };
  const outcome = await changeTrip(
    trip,
    'end contract',
    ({ id: tripId }) => KWBOpx.deleteContract({ tripId, ...terms }, overlayOnly),
    { isStillDue: (now) => now.isContract && !isTripLocked(now), isDone: (now) => !now.isContract },
  );
  if (outcome === 'written') return 'saved';
  // No answer counts as a failure; the remaining results count as refused.
  return outcome === 'unanswered' ? 'failed' : 'refused';
}
