import { DateUtil } from '@/core/dates';
import { AppSession } from '@/core/session';
import { tripNow, writeTrip } from '@/data/trips';
import type { TripRecord } from '@/domain/records';
import { isTripLocked } from '@/domain/trips';
import type { Outcome } from '@/ui/form';
import { contractFields, isAgreed, isCollected, type Cashier, type ContractTerms } from './terms';

/** Writes the terms of one form on the trip as it is by now, and keeps in mind which payment no answer came for. */
export function termsWriter(trip: TripRecord) {
  let unheard: (Cashier & { amount: number }) | undefined;

  /** The amount of that payment, once the trip tells that it was collected after all. It is told once. */
  function takeCollected(): number | undefined {
    if (!unheard || !isCollected(tripNow(trip), unheard)) return undefined;
    const { amount } = unheard;
    unheard = undefined;
    return amount;
  }

  async function write(terms: ContractTerms): Promise<Outcome> {
    const cashier = { user: AppSession.userUsername, moment: DateUtil.getMoment() };
    const outcome = await writeTrip(trip, (now) => contractFields(now, terms, cashier), {
      isStillDue: (now) => !isTripLocked(now),
      isDone: (now) => (terms.payment ? isCollected(now, cashier) : isAgreed(now, terms)),
    });
    if (outcome === 'written') return 'saved';
    if (outcome !== 'unanswered') return 'refused';
    if (terms.payment) unheard = { ...cashier, amount: terms.prepaid };
    return 'failed';
  }
  return { takeCollected, write };
}
