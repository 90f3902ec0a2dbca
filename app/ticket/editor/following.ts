import { DropdownAlertHolder, Toast } from '@/core/dialogs';
import { tellFailure } from '@/core/http';
import { alertText, strings } from '@/core/texts';
import { TicketStore } from '@/data/stores';
import { CustomerInfoUtil } from '@/domain/packed';
import { TicketStatus, type TripTicket } from '@/domain/records';
import { isHeld, isPaid } from '@/domain/tickets';
import { seatCodes } from '@/trip/actions/summary';
import { ticketsNow } from '../ticketsNow';
import { idOf } from './drafts/draft';
import type { Editor } from './drafts/editor';
import type { EditorView } from './drafts/view';

/** Forms that were saved and stayed open, but whose tickets could not be read again since. */
const behind = new WeakSet<Editor>();

/** It was only held when the form opened, and a colleague has sold it to somebody else meanwhile. */
function isSoldToAnother({ drafts, first }: EditorView, ticket: TripTicket): boolean {
  const own = drafts.find((draft) => idOf(draft) === ticket.id);
  if (!own || !isHeld(own.ticket) || isHeld(ticket)) return false;
  const isNamed = first.phoneNumber !== '' || first.fullName !== '';
  return isNamed && CustomerInfoUtil.getPhone(ticket.customerInfo) !== first.phoneNumber;
}

/** The next press would put the form's passenger in the place of the one who has the seat. */
function withoutSold(view: EditorView, known: readonly TripTicket[]): readonly TripTicket[] {
  const sold = known.filter((ticket) => isSoldToAnother(view, ticket));
  if (sold.length === 0) return known;
  TicketStore.letGo(new Set(sold.map(({ id }) => id)));
  Toast.show(`${strings('error_valid_ticket')}: ${seatCodes(sold.map(({ seatInfo }) => seatInfo))}`);
  return known.filter((ticket) => !sold.includes(ticket));
}

/** What the form is still about: tickets that have left the trip leave it, and so do paid ones that were to be paid. */
function ticketsLeft({ mode, drafts }: EditorView, known: readonly TripTicket[]): readonly TripTicket[] {
  // Nothing can be done with them any more, but the form still shows what was typed.
  if (known.length === 0) return drafts.map(({ ticket }) => ({ ...ticket, status: TicketStatus.CANCELLED }));
  if (mode !== 'pay' || !known.some(isPaid)) return known;
  DropdownAlertHolder.alertWithType('warn', ...alertText('paid_tickets'));
  const due = known.filter((ticket) => !isPaid(ticket));
  return due.length > 0 ? due : known;
}

/** After a colleague's change the form goes on with the tickets of now, and keeps what the seller has entered. */
export async function followTickets({ view, dispatch, open }: Editor): Promise<boolean> {
  const { trip, drafts } = view();
  const tickets = await ticketsNow(
    trip,
    drafts.map(({ ticket }) => ticket),
  );
  if (!tickets) return false;
  dispatch({ type: 'ticketsRead', tickets: ticketsLeft(view(), withoutSold(view(), tickets)), open });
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
