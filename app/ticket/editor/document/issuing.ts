import { Toast } from '@/core/dialogs';
import { tellFailure } from '@/core/http';
import { strings } from '@/core/texts';
import { issueDocuments, type Issuing } from '@/data/documents';
import { TicketStore } from '@/data/stores';
import type { Outcome } from '@/ui/form';
import { isBuyerTyped } from './changes';
import { isIssued } from './draft';
import { documentToIssue, readDocuments } from './write';
import { idOf } from '../drafts/draft';
import { issueRefusal } from './rules';
import type { Editor } from '../drafts/editor';
import { updateRefusal, validate } from '../drafts/validation';
import type { EditorView } from '../drafts/view';
import { followSaved, followTickets } from '../following';
import { tellIssued } from './issued';
import { followTrip } from '../fetching';
import { saveWithDocument, settle, tellRefused } from '../saving';

/** A user who may not change the tickets any more still issues the document that they have. */
function isIssuedAsItStands(editor: Editor): boolean {
  followTrip(editor);
  const refusal = updateRefusal(editor.view(), Date.now());
  if (refusal) Toast.show(strings(refusal));
  return refusal !== undefined;
}

async function areTicketsRead(editor: Editor, follow: typeof followTickets): Promise<boolean> {
  // The map below may have gone on to another trip while it read them.
  if ((await follow(editor)) || (!TicketStore.failure && (await follow(editor)))) return true;
  const { failure } = TicketStore;
  if (failure) tellFailure(failure);
  return false;
}

/**
 * Tickets and documents by now: a colleague may have changed them. The tickets come first: only by what they cost now can
 * the form tell whether somebody has typed the document's sum.
 */
async function isFollowed(editor: Editor, follow: typeof followTickets): Promise<boolean> {
  const tickets = areTicketsRead(editor, follow);
  // This save has just written that document, so it is looked for while the tickets are read.
  const isWritten = follow === followSaved && editor.view().document.known.length > 0;
  const reading = isWritten ? readDocuments(editor, tickets) : undefined;
  if (!(await tickets)) return false;
  const documents = await (reading ?? readDocuments(editor));
  if (!documents.ok) tellFailure(documents);
  return documents.ok;
}

/** The form without what was typed into it: only the tickets as they are stored count. */
function asStored({ view, open }: Editor): EditorView {
  const form = view();
  return { ...form, drafts: form.drafts.map(({ ticket }) => open(ticket)) };
}

type Prepared = { id?: string } | { outcome: Outcome };

/**
 * Writes the tickets with their document, and tells which one is to be issued: what this save has made, for a colleague
 * may have made another in the same moment.
 */
async function prepare(editor: Editor): Promise<Prepared> {
  if (isIssuedAsItStands(editor)) {
    const { document } = editor.view();
    // It would be issued for good without them.
    if (document.known.length > 0 && !isIssued(document) && isBuyerTyped(document)) {
      Toast.show(`Chưa phát hành ${document.kind.word} điện tử: không lưu được thông tin người mua vừa nhập!`);
      return { outcome: 'refused' };
    }
    // Nobody has saved them, so they may have been cancelled, or moved to another trip.
    return (await isFollowed(editor, followTickets))
      ? { id: await documentToIssue(asStored(editor)) }
      : { outcome: 'failed' };
  }
  const { outcome, made } = await saveWithDocument(editor);
  if (outcome !== 'saved') return { outcome };
  const isRead = await isFollowed(editor, followSaved);
  return isRead && made ? { id: made[0] ?? (await documentToIssue(editor.view())) } : { outcome: 'failed' };
}

/** Issues the document of the tickets; nothing is issued unless both were written. */
export async function issue(editor: Editor): Promise<Outcome> {
  const { view } = editor;
  await settle(editor);
  const refused = validate(view()) ?? issueRefusal(view());
  if (refused) {
    tellRefused(editor, refused);
    return 'invalid';
  }
  const prepared = await prepare(editor);
  if ('outcome' in prepared) return prepared.outcome;
  if (prepared.id === undefined) return 'refused';
  const ids = [prepared.id];
  const { document, drafts } = view();
  const { kind, sellerTaxCode } = document;
  // A colleague may have done so meanwhile.
  const issuing: Issuing = document.known.some(({ id, isIssued }) => isIssued && ids.includes(id))
    ? { kind: 'issued', ids }
    : await issueDocuments({ kind, ids, sellerTaxCode, ticketIds: drafts.map(idOf) });
  await readDocuments(editor);
  tellIssued(kind, issuing);
  return issuing.kind === 'refused' ? 'failed' : 'saved';
}
