import { KWBInvoice } from '@/core/services';
import { AppSession } from '@/core/session';
import { TicketStore } from '@/data/stores';
import type { TripRecord, TripTicket } from '@/domain/records';
import { eTicketAfterRestore, restoreEntries, type Destination } from '@/domain/tickets';
import { destinationOf, holdSeats, updateTickets } from './writes';

/** A seat that was held for a cancelled ticket whose data could not be written yet. */
export interface HalfRestored {
  cancelledId: string;
  held: TripTicket;
}

/** A cancelled ticket that had an e-ticket gets a new one. Nobody waits for it. */
async function renewETicket(cancelled: TripTicket, held: TripTicket, destination: Destination) {
  const ticket = eTicketAfterRestore(cancelled, held, destination, AppSession.systemConfig, Date.now());
  if (!ticket) return;
  const reply = await KWBInvoice.getInvoiceTicket({ where: { ticketId: cancelled.id, status: ['valid', 'invalid'] } });
  if (reply.ok && Array.isArray(reply.data.data) && reply.data.data.length > 0) await KWBInvoice.createInvoice(ticket);
}

/**
 * Gives a cancelled ticket a new seat: one is held, takes over its data, and the cancelled ticket leaves its list.
 * Done, not begun, or half done: then the same call with what came back goes on without another hold.
 */
export async function restoreTicket(
  cancelled: TripTicket,
  trip: TripRecord,
  seat: string,
  before?: HalfRestored,
): Promise<'restored' | 'refused' | HalfRestored> {
  // The seat may be gone: given up by hand, or held on another trip.
  const begun = TicketStore.tickets.find(({ id }) => id === before?.held.id && before.cancelledId === cancelled.id);
  const hold = begun ? undefined : await holdSeats(trip, [seat], cancelled);
  const held = begun ?? (hold?.kind === 'written' ? hold.tickets[0] : undefined);
  if (!held) return 'refused';
  const destination = destinationOf(cancelled, trip, held.seatInfo);
  const outcome = await updateTickets(restoreEntries(cancelled, held, destination));
  if (outcome.kind !== 'written') return { cancelledId: cancelled.id, held };
  void renewETicket(cancelled, held, destination);
  return 'restored';
}
