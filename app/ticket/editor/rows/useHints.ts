import { useEffect, useRef } from 'react';
import type { SheetHandle } from '@/ui';
import { useDesk } from '../desk';

/** In a browser a tap on a suggestion takes the focus from the field first: the list waits until the tap has landed. */
const LANDING = 300;

/** Opens and closes the suggestions under one field. */
export function useHints() {
  const { setHinting } = useDesk();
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
