import { DateUtil } from '@/core/dates';
import type { RegistrationRequest } from './records';

const HOUR = 3600;
const DAY_HOURS = 24;

/** Until when the company may decide, in Unix seconds; not a number where the request does not say. */
export const decisionEnd = ({ metadata }: RegistrationRequest) =>
  DateUtil.unix(metadata?.temp_data?.campaign?.endRegistrationDate ?? '', 'YYYY-MM-DD HH:mm:ss');

/** Whole hours from now to an end, both in Unix seconds. What is over, or has no end, has none left. */
export const hoursLeft = (end: number, now: number) => Math.max(0, Math.floor((end - now) / HOUR)) || 0;

/** "Còn 23 giờ", and from a whole day on "Còn 2 ngày". */
export function timeLeft(end: number, now: number): string {
  const hours = hoursLeft(end, now);
  return hours < DAY_HOURS ? `Còn ${hours} giờ` : `Còn ${Math.floor(hours / DAY_HOURS)} ngày`;
}
