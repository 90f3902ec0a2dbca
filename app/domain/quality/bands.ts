import { DateUtil } from '@/core/dates';

/** What a score comes to: from "danger" on the next half month brings a penalty. */
export type ScoreBand = 'danger' | 'warning' | 'good';

export type Penalty = 'stopped' | 'offline';

/** In per cent */
const STOPPED = 40;
const DANGER = 20;
const WARNING = 10;

/** Limits are compared with the percentage as it is shown. */
export function bandOf(percent: number): ScoreBand {
  if (percent >= DANGER) return 'danger';
  return percent >= WARNING ? 'warning' : 'good';
}

/** What a score costs in the half month after it. */
export function penaltyOf(percent: number): Penalty | undefined {
  if (percent >= STOPPED) return 'stopped';
  return percent >= DANGER ? 'offline' : undefined;
}

export const penaltyNames: Readonly<Record<Penalty, string>> = {
  stopped: 'Ngừng bán trong 2 tuần',
  offline: 'Chuyển sang bán offline 2 tuần',
};

/** How many days of a period are left, today among them; one at least. */
export const daysLeft = (today: string, toDate: string) => Math.max(DateUtil.diff(toDate, today), 0) + 1;

const limits = [0, WARNING, DANGER, STOPPED, 100] as const;

/** One stretch of the line on which a score stands. */
export interface Stretch {
  /** Where it begins, in per cent */
  from: number;
  /** The score lies beyond it. */
  isPassed: boolean;
  /** How far along it the score stands, in per cent of its length; nothing when the score stands on another one. */
  fill?: number;
}

/** The bands one after the other, the last one for all that lies beyond. */
export function stretchesOf(percent: number): readonly Stretch[] {
  const value = Math.min(percent, 100);
  return limits.slice(0, -1).map((from, index) => {
    const to = limits[index + 1] ?? 100;
    const isPassed = value >= to;
    const holds = value >= from && (!isPassed || to === 100);
    return { from, isPassed, fill: holds ? Math.round(((value - from) / (to - from)) * 100) : undefined };
  });
}
