import { useEffect, type RefObject } from 'react';
import type { ScrollView } from 'react-native';

export const hasMouse = (): boolean => globalThis.matchMedia?.('(any-hover: hover) and (any-pointer: fine)').matches;

/** Some mice tell lines instead of pixels. */
const LINE = 20;

/** Lets a mouse with one wheel roll a row, which otherwise only a finger could. At its end the page rolls on. */
export function useWheel(row: RefObject<ScrollView | null>) {
  useEffect(() => {
    const box = row.current?.getScrollableNode?.() as HTMLElement | undefined;
    const roll = (event: WheelEvent) => {
      if (!box || Math.abs(event.deltaX) >= Math.abs(event.deltaY)) return;
      const former = box.scrollLeft;
      box.scrollLeft += event.deltaMode === WheelEvent.DOM_DELTA_LINE ? event.deltaY * LINE : event.deltaY;
      if (box.scrollLeft !== former) event.preventDefault();
    };
    box?.addEventListener('wheel', roll, { passive: false });
    return () => box?.removeEventListener('wheel', roll);
  }, [row]);
}
