import { KWBInvoice } from '@/core/services';
import { AppSession } from '@/core/session';
import { paperReaders, readFares } from '@/data/stores';
import { fareTable, type FareTable } from '@/domain/fares';
import type { TripRecord, TripTicket } from '@/domain/records';
import { eTicketAfterMove, moveEntry, type Destination } from '@/domain/tickets';
import { destinationOf, updateTickets, type WriteOutcome } from './writes';

/** What seats cost on a trip, by its configuration or else by its own fares. Tells the user when it cannot be read. */
async function readPrices(trip: TripRecord): Promise<FareTable | undefined> {
  const reply = await readFares(trip, 'prices');
  return reply.ok ? fareTable(reply.data.data, trip, { now: Date.now(), ownFares: true }) : undefined;
}

/** An e-ticket that is not published yet follows its ticket. Nobody waits for it. */
async function moveETicket(ticket: TripTicket, destination: Destination, fare: unknown) {
  const invoices = await paperReaders.ticketInvoices(destination.trip, [ticket]);
  const invoice = invoices.ok ? invoices.data.get(ticket.id) : undefined;
  const change = eTicketAfterMove({ ...ticket, invoice }, destination, AppSession.systemConfig, {
    companyId: AppSession.userInfo.companyId ?? '',
    fare: typeof fare === 'number' ? fare : undefined,
    now: Date.now(),
  });
  if (change) await KWBInvoice.putInvoice(change);
}

/** Moves a ticket to a free seat, of its own trip or of another one. */
export async function moveTicket(ticket: TripTicket, trip: TripRecord, seat: string): Promise<WriteOutcome> {
  const prices = await readPrices(trip);
  if (!prices) return { kind: 'refused' };
  const destination = destinationOf(ticket, trip, seat);
  const isRepriced = Boolean(AppSession.systemConfig.allowChangePriceWhenMoveTicket);
  const entry = moveEntry(ticket, destination, prices, isRepriced);
  const outcome = await updateTickets([entry]);
  if (outcome.kind === 'written') void moveETicket(ticket, destination, entry.fare);
  return outcome;
}
