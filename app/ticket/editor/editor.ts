import type { TicketDraft } from './draft';
import { emptyEditor, reduce, type EditorAction } from './reducer';
import { viewOf, type EditorContext, type EditorView } from './view';
import type { PaymentRecord } from '@/domain/records';

/** One open form. Its parts listen, and each redraws only when what it shows has changed. */
export interface Editor {
  view: () => EditorView;
  subscribe: (listener: () => void) => () => void;
  dispatch: (action: EditorAction) => void;
}

export function createEditor(
  context: EditorContext,
  drafts: readonly TicketDraft[],
  agentMethod?: PaymentRecord,
): Editor {
  let state = reduce(emptyEditor, { type: 'loaded', drafts, agentMethod });
  let view = viewOf(context, state);
  const listeners = new Set<() => void>();
  return {
    view: () => view,
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    dispatch(action) {
      const next = reduce(state, action);
      if (next === state) return;
      state = next;
      view = viewOf(context, state);
      listeners.forEach((listener) => listener());
    },
  };
}
