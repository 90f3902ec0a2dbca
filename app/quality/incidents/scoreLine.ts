import { getPreviousPeriod } from '@/domain/dates';

/** The half months of the chart, the last one being the one that holds the date. */
const SHOWN = 6;

/** The first days of the half months that a chart shows, the oldest first. */
export function chartPeriods(date: string): readonly string[] {
  const days = [date];
  while (days.length < SHOWN) days.unshift(getPreviousPeriod(days[0] ?? date).fromDate);
  return days;
}

/** What stands under a point. Only the last one names its year. */
export function periodLabel(date: string, isLast: boolean): readonly [part: string, month: string] {
  const [year, month, day = ''] = date.split('-');
  return [`Kỳ ${day > '15' ? 2 : 1}`, isLast ? `${month}.${year}` : `Th${month}`];
}

export interface ChartPoint {
  x: number;
  y: number;
  value: number;
  /** The highest one has its value below it, where there is room. */
  isHighest: boolean;
}

interface Room {
  width: number;
  height: number;
  /** Kept free above the highest point. */
  top: number;
}

/** Each value above the middle of its own column; one that is not known has no point. */
export function chartPoints(values: readonly (number | undefined)[], { width, height, top }: Room) {
  const most = Math.max(0, ...values.map((value = 0) => value));
  const column = width / values.length;
  return values.map((value, index): ChartPoint | undefined =>
    value === undefined
      ? undefined
      : {
          x: (index + 0.5) * column,
          y: height - (most > 0 ? (value / most) * (height - top) : 0),
          value,
          isHighest: value > 0 && value === most,
        },
  );
}
