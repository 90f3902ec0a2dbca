import { useEffect, useRef } from 'react';
import type { LayoutRectangle } from 'react-native';
import type { RollHandle } from '../basics';
import { useFrame } from '../overlay';
import { useStable } from '../useStable';

/**
 * Rolls a row until the shown one of so many parts stands in its middle, as far as the row reaches. Each part tells its
 * place; `edge` is the room behind the last one.
 */
export function useRevealed(shown: number, count: number, edge = 0) {
  const row = useRef<RollHandle>(null);
  const places = useRef<(LayoutRectangle | undefined)[]>([]);
  const { width } = useFrame();

  const reveal = useStable(() => {
    const part = places.current[shown];
    const last = places.current[count - 1];
    if (!part || !last) return;
    const centred = part.x + (part.width - width) / 2;
    row.current?.scrollToOffset(Math.max(0, Math.min(centred, last.x + last.width + edge - width)));
  });
  useEffect(reveal, [reveal, shown, width]);
  const place = useStable((index: number, layout: LayoutRectangle) => {
    places.current[index] = layout;
    reveal();
  });
  return { row, place };
}
