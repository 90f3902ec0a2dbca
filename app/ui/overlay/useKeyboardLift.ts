import { useCallback, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useKeyboardTop } from './useKeyboardTop';

/**
 * How far the content of a layer must rise to stand above the keyboard. It is measured, as some phones shrink the
 * window for the keyboard and others lay it over.
 */
export function useKeyboardLift() {
  const top = useKeyboardTop();
  const [height, setHeight] = useState(0);
  const onLayout = useCallback(({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height), []);
  return { onLayout, top, lift: top === undefined ? 0 : Math.max(0, height - top) };
}
