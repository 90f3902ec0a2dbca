import { DateUtil } from '@/core/dates';
import { Toast } from '@/core/dialogs';
import { tellUntilRead } from '@/core/http';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { displayTransit, SessionStore, TicketStore } from '@/data/stores';
import { coversDebt, passes, sendChanges, tellRefusal, ticketUser } from '@/data/tickets';
import { agentDebt, isAgentDeposit, isPaidByAgent } from '@/domain/payments';
import type { TripTicket } from '@/domain/records';
import { cancelRefusal, freeingWrites, isHeld, isPaid, type TicketEntry } from '@/domain/tickets';
import { isSameTrip } from '@/domain/trips';
import type { Outcome } from '@/ui/form';
import { askDocuments, writeAddedDocument, writeDocument } from './document/write';
import type { Editor } from './drafts/editor';
import type { Refused } from './document/rules';
import { ticketWrites, type WriteContext } from './drafts/ticketWrites';
import { priceRefusal, ticketRefusal, updateRefusal, validate } from './drafts/validation';
import type { EditorView } from './drafts/view';
import { followTrip, settledAnswers } from './fetching';
import { followTickets, isUpToDate } from './following';

const writeContext = (view: EditorView): WriteContext => ({
  ...view,
  userName: AppSession.userUsername,
  isAdding: TicketStore.adding,
  isAgentPriceUnknown: view.agentPrice.isUnknown,
  displayTransit,
  now: Date.now(),
});

/** Only a sale that an agent pays from its deposit needs one, and a price that is known. */
function coversSale({ drafts, first, agentPrice }: EditorView, tickets: readonly TicketEntry[]) {
  if (!first.agent || !drafts.some(({ payment }) => isAgentDeposit(payment))) return true;
  if (!agentPrice.isUnknown || !tickets.some(isPaidByAgent)) return coversDebt(agentDebt(tickets), first.agent.id);
  Toast.show(strings('error_unknown_original_amount'));
  return false;
}

/** What is missing is told at once; a form that could be sent waits for its answers. */
export async function settle(editor: Editor) {
  editor.dispatch({ type: 'agentPriceAskedAgain' });
  if (!ticketRefusal(editor.view())) await settledAnswers(editor);
}

/** A transfer that is still to come leaves the tickets booked, and nothing is paid yet. */
function tellPaid(statuses: readonly number[]) {
  if (statuses.some((status) => isPaid({ status }))) Toast.show(strings('toast_pay_ticket'));
}

/** Shows what is wrong with the form. */
export function tellRefused({ dispatch }: Editor, { errors, toasts, isDocumentMissing }: Refused) {
  dispatch({ type: 'saveRefused', errors, isDocumentMissing });
  toasts.forEach(Toast.show);
}

interface Saving {
  outcome: Outcome;
  /** The documents that it has made; nothing where the tickets' document does not say what the form asks for. */
  made?: readonly string[];
}

/** Checks the form and writes its tickets, all of them or none. Whatever refuses them, the form stays as it is. */
export async function saveWithDocument(editor: Editor): Promise<Saving> {
  const { view } = editor;
  await settle(editor);
  if (!(await isUpToDate(editor))) return { outcome: 'failed' };
  followTrip(editor);
  const form = view();
  const refused = validate(form);
  if (refused) {
    tellRefused(editor, refused);
    return { outcome: 'invalid' };
  }
  const refusal = priceRefusal(form) ?? updateRefusal(form, Date.now());
  if (refusal) {
    Toast.show(strings(refusal));
    return { outcome: 'refused' };
  }
  const isPaying = form.mode === 'pay';
  if (isPaying && !passes('pay', form.trip)) return { outcome: 'refused' };
  const tickets = ticketWrites(isPaying ? 'pay' : 'update', form.drafts, writeContext(form));
  if (!(await coversSale(form, tickets))) {
    // A colleague may have made them cheaper, and the deposit covers that.
    await followTickets(editor);
    return { outcome: 'refused' };
  }
  const reply = await sendChanges(tickets, form.trip, tellUntilRead);
  if (!reply.ok) {
    await followTickets(editor);
    // It has a document now, or has lost it.
    askDocuments(editor);
    // A colleague has taken the money, so the form has nothing left to do.
    return { outcome: isPaying && editor.view().isPaidLike ? 'saved' : 'failed' };
  }
  // Only now: what was refused must not stand in a document.
  const made = await writeDocument(form);
  if (TicketStore.adding) writeAddedDocument(form);
  if (isPaying) tellPaid(reply.data);
  return { outcome: 'saved', made };
}

export const save = async (editor: Editor) => (await saveWithDocument(editor)).outcome;

/**
 * The form's tickets that are only held, also those taken out of it: their seats are blocked for everybody else until
 * the seller says what becomes of them.
 */
export function seatsToSettle({ mode, first, drafts, removed, trip, script }: EditorView): readonly TripTicket[] {
  const pickUp = DateUtil.unix(`${first.ticket.pickUpDate} ${first.ticket.pickUpTime}`, 'YYYY-MM-DD HH:mm');
  const isEditable = DateUtil.getUnix() - pickUp <= (script.editTicketTimeout ?? 0);
  if (mode !== 'detail' || !isEditable) return [];
  const opened = [...drafts.map(({ ticket }) => ticket), ...removed];
  const ids = new Set(opened.map(({ id }) => id));
  // A colleague may have sold or freed one of them.
  const isKnown = TicketStore.loaded && isSameTrip(SessionStore.trip, trip);
  return (isKnown ? TicketStore.tickets.filter(({ id }) => ids.has(id)) : opened).filter(isHeld);
}

/** Cancels tickets of the form: all that it holds, unless told otherwise. */
export async function cancel(editor: Editor, chosen?: readonly TripTicket[]): Promise<Outcome> {
  followTrip(editor);
  const form = editor.view();
  const tickets = chosen ?? form.drafts.map(({ ticket }) => ticket);
  const refusal = cancelRefusal(tickets, form.trip, ticketUser());
  if (refusal) {
    tellRefusal(refusal);
    return 'refused';
  }
  const reply = await sendChanges(freeingWrites(tickets, writeContext(form)), form.trip, tellUntilRead);
  if (reply.ok) return 'saved';
  await followTickets(editor);
  return 'failed';
}
