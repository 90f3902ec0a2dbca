import { observable, runInAction } from 'mobx';
import { createContext, createRef, useContext, type RefObject } from 'react';
import { Keyboard, type View } from 'react-native';
import { Toast } from '@/core/dialogs';
import type { ScrollHandle } from '../basics';
import type { InputHandle } from '../inputs';
import type { ListHandle } from './ListSheet';

function refs<Handle>() {
  const known = new Map<string, RefObject<Handle | null>>();
  return (name: string) => {
    const ref = known.get(name) ?? createRef<Handle>();
    known.set(name, ref);
    return ref;
  };
}

const EDGE = 15;

const topOf = (row: View, content: View) =>
  new Promise<number>((resolve) => row.measureLayout(content, (_x, y) => resolve(y)));

/** What holds the rows of a form together on the screen. It stays the same object, so it redraws nothing. */
export function createFormFrame() {
  const inputOf = refs<InputHandle>();
  const rowOf = refs<View>();
  const scroll = createRef<ScrollHandle>();
  const content = createRef<View>();
  const lists = createRef<ListHandle>();
  const hinting = observable.box(false);
  const revealing = observable.box(false);
  return {
    inputOf,
    rowOf,
    scroll,
    content,
    lists,
    /** While suggestions are open, dragging the form leaves the keyboard where it is. */
    get isHinting() {
      return hinting.get();
    },
    setHinting: (isHinting: boolean) => runInAction(() => hinting.set(isHinting)),
    /** The form's passwords stand there in clear. */
    get isRevealing() {
      return revealing.get();
    },
    setRevealing: (isRevealing: boolean) => runInAction(() => revealing.set(isRevealing)),
    /** Goes on to the next field; where it is not in the form, the keyboard closes. */
    focus(name: string) {
      const input = inputOf(name).current;
      if (input) input.focus();
      else Keyboard.dismiss();
    },
    /** Brings the first refusal into view. One whose field is not shown is told, so that none is silent. */
    async showRefusal(errors: Readonly<Record<string, string | undefined>>) {
      const refused = Object.keys(errors).filter((name) => errors[name]);
      const frame = content.current;
      const rows = refused.flatMap((name) => rowOf(name).current ?? []);
      if (frame && rows.length > 0) {
        const tops = await Promise.all(rows.map((row) => topOf(row, frame)));
        scroll.current?.scrollToOffset(Math.max(0, Math.min(...tops) - EDGE));
      } else if (refused[0]) {
        Toast.show(errors[refused[0]] ?? '');
      }
    },
  };
}

export type FormFrame = ReturnType<typeof createFormFrame>;

export const FrameContext = createContext<FormFrame | undefined>(undefined);

export function useFormFrame(): FormFrame {
  const frame = useContext(FrameContext);
  if (!frame) throw new Error('The rows of a form stand in a FormBody.');
  return frame;
}
