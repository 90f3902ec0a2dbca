/*
 * Decides whether a last-minute or early-bird promotion applies at a given moment. The time is
 * checked first, counted back in minutes from departure, and how full the trip is comes second.
 * Promotions of other types skip both checks and count as on.
 */
import { DateUtil } from '@/core/dates';
import type { FareConfig } from './configs';

export interface Occupancy {
  TotalSeats?: number;
  TotalOccupiedSeats?: number;
  /** Last-minute promotions that somebody switched on, whatever the occupancy. */
  LastMinuteActivatedIdList?: readonly (string | number)[];
}

export const isLastMinute = (config: FareConfig) => config.promotion_type === 'LAST_MINUTE';
export const isEarlyBird = (config: FareConfig) => config.promotion_type === 'EARLY_BIRD';

const MINUTE = 60_000;

/** Whether a promotion that depends on the time before departure and on the seats sold is on now. */
export function isPromotionOn(config: FareConfig, departure: string, now: number, occupancy: Occupancy): boolean {
  if (!isLastMinute(config) && !isEarlyBird(config)) return true;
  const { TotalSeats, TotalOccupiedSeats = 0, LastMinuteActivatedIdList = [] } = occupancy;
  const filled = (TotalOccupiedSeats / (TotalSeats || 1)) * 100;
  const leaves = DateUtil.millisecond(departure, 'YYYY-MM-DD HH:mm');
  // With 120 and a departure at 10:00 the promotion opens at 08:00; without a value it opens at
  // departure.
  const opens = leaves - (config.trip_date_relative_to ?? 0) * MINUTE;
  if (now < opens) return false;
  if (isEarlyBird(config)) {
    const closes = leaves - (config.trip_date_relative_from ?? 0) * MINUTE;
    // Exactly at fill_rate an early bird is already off, while a last-minute promotion is still
    // on.
    return now <= closes && !(config.fill_rate && config.fill_rate <= filled);
  }
  // Being switched on by hand skips the fill limits but not the opening time, which has already
  // been checked.
  if (LastMinuteActivatedIdList.some((id) => String(id) === String(config.id))) return true;
  return !(config.fill_rate && config.fill_rate < filled) && !(config.min_fill_rate && config.min_fill_rate > filled);
}
