import { useMemo } from 'react';
import { useFrame } from '@/ui/overlay';

/** Between two seats, and at both edges of the screen. */
export const GUTTER = 15;

export function cellStyle(columns: number, width: number) {
  const side = Math.floor((width - GUTTER * (columns + 1)) / Math.max(columns, 1));
  return { width: side, height: side, margin: GUTTER / 2 };
}

/** The seats of a row fill the window, also when it gets another width. */
export function useCell(columns: number) {
  const { width } = useFrame();
  return useMemo(() => cellStyle(columns, width), [columns, width]);
}

export const cardStyle = { margin: GUTTER / 2 };
