import { createContext, createRef, useContext, useRef, useSyncExternalStore, type RefObject } from 'react';
import { Keyboard, type View } from 'react-native';
import { trackerOf } from '@/core/tracking';
import { isUnchanged } from '@/domain/records';
import type { InputHandle } from '@/ui';
import type { Editor } from './drafts/editor';
import type { EditorView } from './drafts/view';
import type { Choices } from './openEditor';
import type { PickerName } from './pickerLists';

export const track = trackerOf('screen_ticket_detail');

function refs<Handle>() {
  const known = new Map<string, RefObject<Handle | null>>();
  return (name: string) => {
    const ref = known.get(name) ?? createRef<Handle>();
    known.set(name, ref);
    return ref;
  };
}

interface Frame {
  openPicker: (name: PickerName) => void;
  /** While suggestions are open, dragging the form leaves the keyboard where it is. */
  setHinting: (isHinting: boolean) => void;
}

/** What the rows of the form share. It stays the same object, so it redraws nothing. */
export function createDesk(editor: Editor, choices: Choices, frame: Frame) {
  const inputOf = refs<InputHandle>();
  return {
    ...editor,
    ...frame,
    choices,
    inputOf,
    /** The row of a field, to bring it into view. */
    rowOf: refs<View>(),
    /** Goes on to the next field; where it is not in the form, the keyboard closes. */
    focus(name: string) {
      const input = inputOf(name).current;
      if (input) input.focus();
      else Keyboard.dismiss();
    },
  };
}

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
