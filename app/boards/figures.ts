import { TemplateStore, VehicleStore } from '@/data/stores';
import type { TripRecord } from '@/domain/records';
import { toStatistic } from '@/domain/trips';

const share = (part: number, whole: number) => (whole > 0 ? part / whole : 0);

/** What a set of trips offers and has sold. To be called in an observer. */
export function figuresOf(trips: readonly TripRecord[]) {
  const [statistic] = toStatistic(trips, TemplateStore.templates, VehicleStore.vehicles);
  const { totalSeats = 0, totalActualSeats: capacity = 0, totalBookedSeats: booked = 0 } = statistic ?? {};
  const paid = statistic?.totalPaidSeats ?? 0;
  const sold = booked + paid;
  return {
    booked,
    paid,
    sold,
    capacity,
    empty: capacity - sold,
    locked: totalSeats - capacity,
    progress: share(sold, capacity),
  };
}

/** As a whole number of hundredths. */
export const percent = (part: number) => Math.round(part * 100);
