import type { ChartKind } from '@/data/reports';
import type { ChartColumns } from '@/domain/reports';

export interface CardRow extends ChartColumns {
  /** What the report service counts under this number. */
  type: number;
  kind: ChartKind;
  /** Two of these stand side by side. */
  isHalf?: boolean;
  /** The number counts stars. */
  isRating?: boolean;
  /** The columns of the parts of which each bar is made. */
  metrics?: readonly string[];
  /** Reads a template of the report service in place of the dashboard's own chart. */
  template?: string | number;
}

/** The company's figures, in their order. */
export const cards: readonly CardRow[] = [
  { type: 14, kind: 'number', isHalf: true },
  { type: 3, kind: 'number', isHalf: true },
  { type: 33, kind: 'number', isHalf: true },
  { type: 29, kind: 'number', isHalf: true },
  { type: 30, kind: 'number' },
  { type: 23, kind: 'number' },
  { type: 22, kind: 'pie' },
  { type: 21, kind: 'bar' },
  { type: 17, kind: 'number', isHalf: true },
  { type: 16, kind: 'number', isHalf: true },
  { type: 19, kind: 'number', isHalf: true },
  { type: 26, kind: 'number', isHalf: true, isRating: true },
  { type: 31, kind: 'stacked-bar', metrics: ['ticket_revenue', 'good_revenue'] },
  { type: 25, kind: 'bar', metric: 'revenue' },
];
