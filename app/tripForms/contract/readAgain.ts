import { tellFailure } from '@/core/http';
import { SessionStore } from '@/data/stores';
import { reloadTrip } from '@/data/trips';
import type { TripRecord } from '@/domain/records';

/** Before money moves the trip is read again: colleagues collect and cancel as well. A failure is told here. */
export async function readAgain(trip: TripRecord): Promise<boolean> {
  await reloadTrip(trip);
  const { failure } = SessionStore;
  if (failure) tellFailure(failure);
  return !failure;
}
