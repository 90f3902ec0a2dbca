import { Toast } from '@/core/dialogs';
import { tellFailure } from '@/core/http';
import { strings } from '@/core/texts';
import { issueDocuments, type Issuing } from '@/data/documents';
import { TicketStore } from '@/data/stores';
import { TicketStatus } from '@/domain/records';
import type { Outcome } from '@/ui/form';
import { readDocuments } from './documents';
import { isIssued } from './drafts/document';
import { idOf } from './drafts/draft';
import { issueRefusal } from './drafts/documentRules';
import type { Editor } from './drafts/editor';
import { updateRefusal, validate } from './drafts/validation';
import type { EditorView } from './drafts/view';
import { followSaved, followTickets } from './following';
import { tellIssued } from './issued';
import { followTrip } from './fetching';
import { save, settle, tellRefused } from './saving';

/** After a save that leaves the form open, its tickets and documents are those of now. */
async function follow(editor: Editor): Promise<boolean> {
  const [, documents] = await Promise.all([followSaved(editor), readDocuments(editor)]);
  if (!documents.ok) tellFailure(documents);
  return documents.ok;
}

/** Tickets that nobody saves before they are issued may have been cancelled, or moved to another trip. */
async function followUnsaved(editor: Editor): Promise<boolean> {
  if (await followTickets(editor)) return true;
  const { failure } = TicketStore;
  if (failure) tellFailure(failure);
  return false;
}

/** The documents that may be issued: none that stands for a ticket which has left the form's trip. */
function toIssue({ document, drafts }: EditorView, opened: readonly string[]): readonly string[] {
  const left = new Set(drafts.filter(({ ticket }) => ticket.status !== TicketStatus.CANCELLED).map(idOf));
  const isGone = (ticketId: string) => opened.includes(ticketId) && !left.has(ticketId);
  return document.known.filter(({ lines }) => !lines.some(({ ticketId }) => isGone(ticketId))).map(({ id }) => id);
}

/** Whoever may not change the tickets any more still issues the document that they have. */
function isIssuedAsItStands(editor: Editor): boolean {
  followTrip(editor);
  const refusal = updateRefusal(editor.view(), Date.now());
  if (refusal) Toast.show(strings(refusal));
  return refusal !== undefined;
}

/** Writes the tickets with their document and issues that one; nothing is issued unless both were written. */
export async function issue(editor: Editor): Promise<Outcome> {
  const { view } = editor;
  await settle(editor);
  const refused = validate(view()) ?? issueRefusal(view());
  if (refused) {
    tellRefused(editor, refused);
    return 'invalid';
  }
  const opened = view().drafts.map(idOf);
  if (isIssuedAsItStands(editor)) {
    if (!(await followUnsaved(editor))) return 'failed';
  } else {
    const outcome = await save(editor);
    if (outcome !== 'saved') return outcome;
    if (!(await follow(editor))) return 'failed';
  }
  const { document, drafts } = view();
  const ids = toIssue(view(), opened);
  if (ids.length === 0) return 'refused';
  const { kind, sellerTaxCode } = document;
  // A colleague may have done so meanwhile.
  const issuing: Issuing = isIssued(document)
    ? { kind: 'issued', ids }
    : await issueDocuments({ kind, ids, sellerTaxCode, ticketIds: drafts.map(idOf) });
  await readDocuments(editor);
  tellIssued(kind, issuing);
  return issuing.kind === 'refused' ? 'failed' : 'saved';
}
