import { DropdownAlertHolder } from '@/core/dialogs';
import { tellFailure } from '@/core/http';
import { phoneDigits } from '@/core/text';
import { alertText } from '@/core/texts';
import { TicketStore } from '@/data/stores';
import { CustomerInfoUtil } from '@/domain/packed';
import { TicketStatus, type TripTicket } from '@/domain/records';
import { isPaid } from '@/domain/tickets';
import { ticketsNow } from '../ticketsNow';
import type { TicketDraft } from './drafts/draft';
import type { Editor } from './drafts/editor';
import type { EditorView } from './drafts/view';

/** Forms that were saved and stayed open, but whose tickets could not be read again since. */
const behind = new WeakSet<Editor>();

/** What the form is still about: tickets that have left the trip leave it, and so do paid ones that were to be paid. */
function ticketsLeft({ mode, drafts }: EditorView, known: readonly TripTicket[]): readonly TripTicket[] {
  // Nothing can be done with them any more, but the form still shows what was typed.
  if (known.length === 0) return drafts.map(({ ticket }) => ({ ...ticket, status: TicketStatus.CANCELLED }));
  if (mode !== 'pay' || !known.some(isPaid)) return known;
  DropdownAlertHolder.alertWithType('warn', ...alertText('paid_tickets'));
  const due = known.filter((ticket) => !isPaid(ticket));
  return due.length > 0 ? due : known;
}

/** Whether a ticket names the form's passenger. The service may write a number in another way than the form. */
function isPassenger({ phoneNumber, fullName }: TicketDraft, customerInfo: string): boolean {
  const [typed, sold] = [phoneNumber, CustomerInfoUtil.getPhone(customerInfo)].map(phoneDigits);
  // Some companies ask for no number.
  return typed === sold && (typed !== '' || fullName.trim() === CustomerInfoUtil.getName(customerInfo));
}

/** After a colleague's change the form goes on with the tickets of now, and keeps what the seller has entered. */
export async function followTickets({ view, dispatch, open }: Editor): Promise<boolean> {
  const { trip, drafts } = view();
  const tickets = await ticketsNow(
    trip,
    drafts.map(({ ticket }) => ticket),
    ({ customerInfo }) => isPassenger(view().first, customerInfo),
  );
  if (!tickets) return false;
  dispatch({ type: 'ticketsRead', tickets: ticketsLeft(view(), tickets), open });
  return true;
}

/** The same after a save that leaves the form open. */
export async function followSaved(editor: Editor): Promise<boolean> {
  const isRead = await followTickets(editor);
  if (isRead) behind.delete(editor);
  else behind.add(editor);
  return isRead;
}

/** The form's own last save must not make its next one stale. Without an answer there is none: the user is told. */
export async function isUpToDate(editor: Editor): Promise<boolean> {
  if (!behind.has(editor) || (await followSaved(editor))) return true;
  const { failure } = TicketStore;
  if (failure) tellFailure(failure);
  return false;
}
