import { TicketStore } from '@/data/stores';
import { holdSeats, tellRefusal } from '@/data/tickets';
import type { SeatMap } from '@/domain/seats';
import { bookingRefusal } from '@/domain/tickets';

/** Holds free seats; in adding mode they travel as the chosen booking does. Resolves to nothing if the user may not, and says so. */
export async function holdFree({ trip, user, now }: SeatMap, seats: readonly string[]) {
  const refusal = bookingRefusal(trip, user, now);
  if (!refusal) return holdSeats(trip, seats, TicketStore.adding ? TicketStore.target : undefined);
  tellRefusal(refusal);
  return undefined;
}
