import type { ChartAnswer } from '@/data/reports';
import type { CardRow } from './cards';

/** What every drawing of a card gets. */
export interface DrawingProps {
  card: CardRow;
  answer: ChartAnswer;
}
