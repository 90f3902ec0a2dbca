import type { PaymentRecord, TripTicket } from '@/domain/records';
import type { TicketDraft } from './draft';
import { openDocument } from '../document/draft';
import { openEditorState, reduce, type EditorAction } from './reducer';
import { type EditorContext } from './context';
import { viewOf, type EditorView } from './view';

/** One open form. Its parts listen, and each redraws only when what it shows has changed. */
export interface Editor {
  view: () => EditorView;
  subscribe: (listener: () => void) => () => void;
  /** For parts that show no typed text: the key presses in names and notes pass them by. */
  subscribeToChoices: (listener: () => void) => () => void;
  dispatch: (action: EditorAction) => void;
  /** A ticket as the form opens on it. */
  open: (ticket: TripTicket) => TicketDraft;
}

function audience() {
  const listeners = new Set<() => void>();
  return {
    join(listener: () => void) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    tell: () => listeners.forEach((listener) => listener()),
  };
}

const typings: ReadonlySet<EditorAction['type']> = new Set(['typed', 'documentTyped']);

export function createEditor(
  context: EditorContext,
  open: Editor['open'],
  tickets: readonly TripTicket[],
  agentMethod?: PaymentRecord,
): Editor {
  let state = openEditorState(tickets.map(open), openDocument(context), agentMethod);
  let view = viewOf(context, state);
  const everyone = audience();
  const choosers = audience();
  return {
    open,
    view: () => view,
    subscribe: everyone.join,
    subscribeToChoices: choosers.join,
    dispatch(action) {
      const next = reduce(state, action);
      if (next === state) return;
      state = next;
      view = viewOf(context, state);
      everyone.tell();
      if (!typings.has(action.type)) choosers.tell();
    },
  };
}
