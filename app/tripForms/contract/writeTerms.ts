import { DateUtil } from '@/core/dates';
import { DialogAlertHolder } from '@/core/dialogs';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { tripNow, writeTrip } from '@/data/trips';
import type { TripRecord } from '@/domain/records';
import { isTripLocked } from '@/domain/trips';
import type { Outcome } from '@/ui/form';
import { readContractHistory } from './history';
import {
  contractFields,
  isAgreed,
  isCollected,
  undoneBy,
  withPayments,
  type Cashier,
  type ContractTerms,
} from './terms';

/**
 * The service takes no version: of two people who collect in the same moment the later one wipes out the payment of the
 * other. The history tells, and the payment is written back.
 */
async function settleBeside(trip: TripRecord, cashier: Cashier): Promise<Outcome> {
  const history = await readContractHistory(tripNow(trip).id);
  if (!history.ok) return 'saved';
  const undone = undoneBy(history.data, cashier);
  if (undone === 'cancellation') {
    DialogAlertHolder.alert(strings('text_contract_cancelled'), strings('message_alert_contract_refunded'));
    return 'refused';
  }
  if (undone.length > 0) await writeTrip(trip, (now) => withPayments(now, undone));
  return 'saved';
}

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
    if (outcome === 'written') return terms.payment ? settleBeside(trip, cashier) : 'saved';
    if (outcome !== 'unanswered') return 'refused';
    if (terms.payment) unheard = { ...cashier, amount: terms.prepaid };
    return 'failed';
  }
  return { takeCollected, write };
}
