import { Toast } from '@/core/dialogs';
import { tellFailure } from '@/core/http';
import { strings } from '@/core/texts';
import { issueDocuments, type Issuing } from '@/data/documents';
import type { Outcome } from '@/ui/form';
import { readDocuments } from './documents';
import { isIssued } from './drafts/document';
import { idOf } from './drafts/draft';
import { issueRefusal } from './drafts/documentRules';
import type { Editor } from './drafts/editor';
import { ticketRefusal, updateRefusal, validate } from './drafts/validation';
import { followSaved } from './following';
import { tellIssued } from './issued';
import { followTrip, settledAnswers } from './fetching';
import { save, tellRefused } from './saving';

/** After a save that leaves the form open, its tickets and documents are those of now. */
async function follow(editor: Editor): Promise<boolean> {
  const [, documents] = await Promise.all([followSaved(editor), readDocuments(editor)]);
  if (!documents.ok) tellFailure(documents);
  return documents.ok;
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
  if (!ticketRefusal(view())) await settledAnswers(editor);
  const refused = validate(view()) ?? issueRefusal(view());
  if (refused) {
    tellRefused(editor, refused);
    return 'invalid';
  }
  if (!isIssuedAsItStands(editor)) {
    const outcome = await save(editor);
    if (outcome !== 'saved') return outcome;
    if (!(await follow(editor))) return 'failed';
  }
  const { document, drafts } = view();
  const ids = document.known.map(({ id }) => id);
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
