import { RootNavigation } from '@/core/navigation';
import { events } from '@/data/events';
import { TicketStore } from '@/data/stores';

const CANCELLED_TAB = 1;

/** Reads the tickets of the session trip and shows its cancelled ones, unless the user has gone on meanwhile. */
export async function openCancelled(isOvertaken: () => boolean) {
  void TicketStore.fetchFare();
  const outcome = await TicketStore.fetchTicket({ showLoading: true, alertOnError: true });
  if (outcome !== 'loaded' || isOvertaken()) return;
  RootNavigation.navigate('TripEir');
  events.emit('TAB_TRIP_EIR', CANCELLED_TAB);
}
