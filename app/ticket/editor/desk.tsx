import { createContext, useContext, useRef, useSyncExternalStore } from 'react';
import { trackerOf } from '@/core/tracking';
import { isUnchanged } from '@/domain/records';
import { createFormFrame, createSending } from '@/ui/form';
import type { Editor } from './drafts/editor';
import type { EditorView } from './drafts/view';
import type { Choices } from './openEditor';

export const track = trackerOf('screen_ticket_detail');

/** What the rows of the form share. It stays the same object, so it redraws nothing. */
export const createDesk = (editor: Editor, choices: Choices) => ({
  ...editor,
  choices,
  frame: createFormFrame(),
  /** Nothing may be touched meanwhile. */
  sending: createSending(),
});

export type Desk = ReturnType<typeof createDesk>;

export const DeskContext = createContext<Desk | undefined>(undefined);

export function useDesk(): Desk {
  const desk = useContext(DeskContext);
  if (!desk) throw new Error('Only the rows of the ticket editor have a desk.');
  return desk;
}

type Select<Part> = (view: EditorView) => Part;

function usePart<Part extends object>(subscribe: Editor['subscribe'], select: Select<Part>): Part {
  const { view } = useDesk();
  const last = useRef<{ view: EditorView; select: Select<Part>; part: Part }>(undefined);
  return useSyncExternalStore(subscribe, () => {
    const now = view();
    const before = last.current;
    if (before?.view === now && before.select === select) return before.part;
    const next = select(now);
    const part = before && isUnchanged(before.part, next) ? before.part : next;
    last.current = { view: now, select, part };
    return part;
  });
}

/**
 * A part of the form as a flat record: its reader redraws only when one of the values changes. It hears nothing of
 * typed texts, which `useTexts` is for.
 */
export const useView = <Part extends object>(select: Select<Part>) => usePart(useDesk().subscribeToChoices, select);

export const useTexts = <Part extends object>(select: Select<Part>) => usePart(useDesk().subscribe, select);
