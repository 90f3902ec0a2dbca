import { DateUtil } from '@/core/dates';
import { AppSession } from '@/core/session';
import { reloadTrip, tripNow, writeTrip } from '@/data/trips';
import type { TripRecord } from '@/domain/records';
import { isTripLocked } from '@/domain/trips';
import type { Outcome } from '@/ui/form';
import { contractFields, type ContractTerms } from './terms';

/**
 * Writes the terms of one form on the trip as it is by now. Money is collected once: where no answer came, the payments
 * on the trip tell whether it was.
 */
export function termsWriter(trip: TripRecord) {
  let unanswered = '';
  const isCollected = () => unanswered !== '' && tripNow(trip).contractPayInfo === unanswered;

  return async (terms: ContractTerms): Promise<Outcome> => {
    if (unanswered) await reloadTrip(trip);
    const due = isCollected() ? { ...terms, prepaid: 0, payment: undefined } : terms;
    const cashier = { user: AppSession.userUsername, moment: DateUtil.getMoment() };
    let payments = '';
    const outcome = await writeTrip(
      trip,
      (now) => {
        const fields = contractFields(now, due, cashier);
        payments = fields.pay_info;
        return fields;
      },
      (now) => !isTripLocked(now),
    );
    unanswered = outcome === 'unanswered' && due.payment ? payments : '';
    if (outcome === 'written' || isCollected()) return 'saved';
    return outcome === 'unanswered' ? 'failed' : 'refused';
  };
}
