import { SessionStore, TicketStore } from '@/data/stores';
import type { SeatMap } from '@/domain/seats';
import { SeatMapStore } from './store';

/** What a press is judged by; nothing while the tickets of the trip are not known. */
export function mapNow(): SeatMap | undefined {
  const { trip } = SessionStore;
  const { occupancy, rules } = SeatMapStore;
  if (!trip || !occupancy) return undefined;
  return { ...rules, trip, occupancy, isRefreshing: TicketStore.refreshing || SessionStore.refreshing, now: Date.now() };
}
