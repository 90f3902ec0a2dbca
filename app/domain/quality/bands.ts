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
