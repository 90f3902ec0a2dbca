import { DateUtil } from '@/core/dates';
import { DialogAlertHolder } from '@/core/dialogs';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { tripNow, writeTrip } from '@/data/trips';
import type { ContractHistoryEntry, TripRecord } from '@/domain/records';
import { isTripLocked } from '@/domain/trips';
import type { Outcome } from '@/ui/form';
import { readContractHistory } from './history';
import {
  contractFields,
  isAgreed,
  isCollected,
  undoneBeside,
  withPayments,
  type Cashier,
  type ContractTerms,
} from './terms';

/** How often payments are put back before the user is asked to look. */
const LOOKS = 4;

/** "cancelled": it was saved, but a colleague has just ended the contract. The user was told. */
type TermsOutcome = Outcome | 'cancelled';

/** What was written on the contracts of a trip; nothing when nobody knows. One that never had any may have no history. */
async function historyOf({ id, isVirtual }: TripRecord): Promise<readonly ContractHistoryEntry[] | undefined> {
  if (isVirtual) return [];
  const history = await readContractHistory(id);
  if (history.ok) return history.data;
  return history.kind === 'refused' ? [] : undefined;
}

/**
 * The service takes no version: of two people who save in the same moment the later one wipes out what the other has
 * collected, even with a note. The history tells, and payments are written back until none is missing.
 */
async function settleBeside(trip: TripRecord, older: number | undefined): Promise<TermsOutcome> {
  for (let look = 0; older !== undefined && look < LOOKS; look += 1) {
    const history = await historyOf(tripNow(trip));
    if (!history) continue;
    const undone = undoneBeside(history, older, tripNow(trip));
    if (undone === 'cancellation') {
      DialogAlertHolder.alert(strings('text_contract_cancelled'), strings('message_alert_contract_refunded'));
      return 'cancelled';
    }
    if (undone.length === 0) return 'saved';
    await writeTrip(trip, (now) => withPayments(now, undone), { isStillDue: ({ isContract }) => isContract });
  }
  DialogAlertHolder.alert('', strings('message_alert_contract_payments'));
  return 'saved';
}

/** Writes the terms of one form on the trip as it is by now, and keeps in mind which payment no answer came for. */
export function termsWriter(trip: TripRecord) {
  let unheard: (Cashier & { amount: number }) | undefined;
  /** How much of the history is older than the first save that no answer came for: nobody has looked after it yet. */
  let unsettled: number | undefined;

  /** The amount of that payment, once the trip tells that it was collected after all. It is told once. */
  function takeCollected(): number | undefined {
    if (!unheard || !isCollected(tripNow(trip), unheard)) return undefined;
    const { amount } = unheard;
    unheard = undefined;
    return amount;
  }

  const countHistory = async () => (await historyOf(tripNow(trip)))?.length;

  /** `older` entries stood in the history before the trip was read for this save. */
  async function write(terms: ContractTerms, older: number | undefined): Promise<TermsOutcome> {
    const since = tripNow(trip).isContract ? (unsettled ?? older) : older;
    const cashier = { user: AppSession.userUsername, moment: DateUtil.getMoment() };
    const outcome = await writeTrip(trip, (now) => contractFields(now, terms, cashier), {
      isStillDue: (now) => !isTripLocked(now),
      isDone: (now) => (terms.payment ? isCollected(now, cashier) : isAgreed(now, terms)),
    });
    if (outcome === 'written') {
      unsettled = undefined;
      return settleBeside(trip, since);
    }
    if (outcome !== 'unanswered') return 'refused';
    unsettled = since;
    if (terms.payment) unheard = { ...cashier, amount: terms.prepaid };
    return 'failed';
  }
  return { takeCollected, countHistory, write };
}
