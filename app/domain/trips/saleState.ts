import { CloseStatus, InfoStatus, type TripRecord } from '@/domain/records';
import { hasPassed } from './shown';

/** Where a trip stands in its workspace: the first that fits. */
export type SaleState = 'cancelled' | 'confirmed' | 'departed' | 'online' | 'past' | 'offline';

type State = Pick<TripRecord, 'closeStatus' | 'infoStatus' | 'date' | 'time'>;

/** `isOnline`: online customers can buy its seats now. */
export function saleStateOf(trip: State, isOnline: boolean, now: number): SaleState {
  if (trip.infoStatus === InfoStatus.CANCELLED) return 'cancelled';
  if (trip.closeStatus === CloseStatus.CONFIRMED) return 'confirmed';
  if (trip.closeStatus === CloseStatus.DEPARTED) return 'departed';
  if (isOnline) return 'online';
  return hasPassed(trip, now) ? 'past' : 'offline';
}
