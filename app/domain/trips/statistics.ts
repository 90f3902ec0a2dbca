/*
 * Adds up the seats, sales and states of a set of trips in one pass. Seat numbers come from
 * `capacityOf`, while booked and paid seats are read from the trip itself.
 */
import { CloseStatus, InfoStatus, type TemplateRecord, type TripRecord, type VehicleRecord } from '@/domain/records';
import { capacityOf } from './capacity';

const counts = {
  exported: 0,
  confirmed: 0,
  enhanced: 0,
  canceled: 0,
  totalSeats: 0,
  totalLockSeats: 0,
  totalUnlockSeats: 0,
  totalActualSeats: 0,
  totalBookedSeats: 0,
  totalPaidSeats: 0,
};

type Counts = typeof counts;
type TripState = 'exported' | 'confirmed' | 'enhanced' | 'canceled';

export interface OccupancyStatistic extends Counts {
  /** Number of trips */
  sum: number;
}

/**
 * The first match wins, so a trip adds to one state at most, and a plain one to none.
 */
function stateOf({ closeStatus, infoStatus, isEnhanced }: TripRecord): TripState | undefined {
  if (closeStatus === CloseStatus.CONFIRMED) return 'confirmed';
  if (closeStatus === CloseStatus.DEPARTED) return 'exported';
  if (infoStatus === InfoStatus.CANCELLED) return 'canceled';
  return infoStatus === InfoStatus.ENHANCED || isEnhanced ? 'enhanced' : undefined;
}

/** What a set of trips offers and has sold: one record, or none without trips. */
export function toStatistic(
  trips: readonly TripRecord[] | null | undefined,
  templates: readonly TemplateRecord[],
  vehicles: readonly VehicleRecord[],
): OccupancyStatistic[] {
  if (!trips?.length) return [];
  // The spread makes a new record for each call, so the loop never adds to the shared zeros.
  const total = { sum: trips.length, ...counts };

  for (const trip of trips) {
    const { seats, locked, unlocked, sellable } = capacityOf(trip, templates, vehicles);
    const sold = trip.totalBookedSeats + trip.totalPaidSeats;
    const state = stateOf(trip);

    if (state) total[state] += 1;
    total.totalSeats += seats;
    total.totalLockSeats += locked;
    total.totalUnlockSeats += unlocked;
    // A cancelled trip offers only what it has sold: with 40 sellable seats and 5 sold, it adds 5
    // here but still all its seats to `totalSeats`.
    total.totalActualSeats += trip.infoStatus === InfoStatus.CANCELLED ? sold : sellable;
    total.totalBookedSeats += trip.totalBookedSeats;
    total.totalPaidSeats += trip.totalPaidSeats;
  }
  return [total];
}
