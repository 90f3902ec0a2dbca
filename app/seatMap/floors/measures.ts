import { metrics } from '@/ui/theme';

/** Between two seats, and at both edges of the screen. */
export const GUTTER = 15;

export const cellSide = (columns: number) =>
  Math.floor((metrics.widthScreen - GUTTER * (columns + 1)) / Math.max(columns, 1));

export const cellStyle = (columns: number) => ({
  width: cellSide(columns),
  height: cellSide(columns),
  margin: GUTTER / 2,
});

export const cardStyle = { width: metrics.widthScreen - 2 * GUTTER, margin: GUTTER / 2 };
