import { tellFailure } from '@/core/http';
import { TicketStore } from '@/data/stores';
import type { Editor } from './drafts/editor';

/** Forms that were saved and stayed open, but whose tickets could not be read again since. */
const behind = new WeakSet<Editor>();

/** After a save that leaves the form open, its tickets are those of now. */
export async function followTickets(editor: Editor): Promise<boolean> {
  const isRead = (await TicketStore.reload()) === 'loaded';
  if (isRead) behind.delete(editor);
  else behind.add(editor);
  editor.dispatch({ type: 'ticketsRead', tickets: TicketStore.selected });
  return isRead;
}

/** The form's own last save must not make its next one stale. Without an answer there is none: the user is told. */
export async function isUpToDate(editor: Editor): Promise<boolean> {
  if (!behind.has(editor) || (await followTickets(editor))) return true;
  const { failure } = TicketStore;
  if (failure) tellFailure(failure);
  return false;
}
