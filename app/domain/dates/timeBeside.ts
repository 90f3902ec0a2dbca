import { DateUtil } from '@/core/dates';

/** A time that is read beside the date of something earlier: it names its own day where that is a later one. */
export const timeBeside = (earlier: string, { date = '', time }: { date?: string; time: string }) =>
  time && date > earlier ? `${time} (${DateUtil.convertLocal(date).slice(0, 5)})` : time;
