import { RootNavigation } from '@/core/navigation';
import { events } from '@/data/events';
import { SessionStore, TicketStore } from '@/data/stores';
import { passes } from './refusal';

const CANCELLED_TAB = 1;

/** Reads the tickets of the session trip and shows its cancelled ones, unless the user has gone on meanwhile. */
export async function openCancelled(isOvertaken: () => boolean) {
  const { trip } = SessionStore;
  if (!trip || !passes('see', trip)) return;
  void TicketStore.fetchFare();
  const outcome = await TicketStore.fetchTicket({ showLoading: true, alertOnError: true });
  if (outcome !== 'loaded' || isOvertaken()) return;
  RootNavigation.navigate('TripEir');
  events.emit('TAB_TRIP_EIR', CANCELLED_TAB);
}
