import { useEffect, useRef } from 'react';
import type { SheetHandle } from '../sheets';
import { useFormFrame } from './frame';

/** In a browser a tap on a suggestion takes the focus from the field first: the list waits until the tap has landed. */
const LANDING = 300;

/** Opens and closes the suggestions under one field of a form. */
export function useHints() {
  const { setHinting } = useFormFrame();
  const list = useRef<SheetHandle>(null);
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(closing.current), []);
  return {
    list,
    show(hasRows: boolean) {
      clearTimeout(closing.current);
      list.current?.show();
      setHinting(hasRows);
    },
    hide() {
      setHinting(false);
      closing.current = setTimeout(() => list.current?.hide(), LANDING);
    },
  };
}
