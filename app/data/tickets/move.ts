import { overlayOnly } from '@/core/http';
import { KWBInvoice } from '@/core/services';
import { AppSession } from '@/core/session';
import { inBackground, repriceDocuments } from '@/data/documents';
import { paperReaders, readFares } from '@/data/stores';
import { fareTable, type FareTable } from '@/domain/fares';
import { PaymentPayerUtil, PaymentType } from '@/domain/payments';
import { TicketStatus, type TripRecord, type TripTicket } from '@/domain/records';
import {
  agentSeat,
  calculatorFinalFare,
  collectedFor,
  eTicketAfterMove,
  moveEntry,
  type Destination,
  type TicketEntry,
} from '@/domain/tickets';
import { payingAgent, readAgentAmounts } from './agentPrices';
import { destinationOf, updateTickets, type WriteOutcome } from './writes';

/** What seats cost on a trip, by its configuration or else by its own fares. Tells the user when it cannot be read. */
async function readPrices(trip: TripRecord): Promise<FareTable | undefined> {
  const reply = await readFares(trip, 'prices');
  return reply.ok ? fareTable(reply.data.data, trip, { now: Date.now(), ownFares: true }) : undefined;
}

/** A document that is not issued yet follows its ticket. Nobody waits for it. */
async function moveDocument(ticket: TripTicket, destination: Destination, fare: number) {
  const invoices = await paperReaders.ticketInvoices(destination.trip, [ticket]);
  const invoice = invoices.ok ? invoices.data.get(ticket.id) : undefined;
  const change = eTicketAfterMove({ ...ticket, invoice }, destination, AppSession.systemConfig, {
    companyId: AppSession.userInfo.companyId ?? '',
    fare,
    now: Date.now(),
  });
  if (change) {
    await KWBInvoice.putInvoice(change);
  } else if (fare !== ticket.fare) {
    const { id: ticketId, customerInfo } = ticket;
    const finalFare = calculatorFinalFare({ ...ticket, fare });
    await repriceDocuments(destination.trip, [{ ticketId, customerInfo, fare, finalFare }]);
  }
}

type Price = Pick<TripTicket, 'fare' | 'discount'>;

const priceAfter = (ticket: TripTicket, { fare, discount }: TicketEntry): Price => ({
  fare: typeof fare === 'number' ? fare : ticket.fare,
  discount: typeof discount === 'number' ? discount : ticket.discount,
});

/**
 * What an agent is to pay for a booking follows its fare. Without an answer the price is none, and the form for payment
 * asks for it by itself.
 */
async function agentFields(ticket: TripTicket, trip: TripRecord, price: Price) {
  const isDue = ticket.status === TicketStatus.BOOKED && ticket.paymentType === PaymentType.AGENT;
  const agent = isDue ? payingAgent(trip, PaymentPayerUtil.getId(ticket.paymentInfo)) : undefined;
  if (!agent || price.fare === ticket.fare) return {};
  const seat = agentSeat(ticket, agent, price);
  const reply = await readAgentAmounts(trip, [seat], overlayOnly);
  const originalAmount = reply.ok ? reply.data.get(ticket.id)?.originalAmount : undefined;
  return { original_amount: originalAmount ?? 0, collecting_amount: collectedFor(seat) };
}

/** Moves a ticket to a free seat, of its own trip or of another one. */
export async function moveTicket(ticket: TripTicket, trip: TripRecord, seat: string): Promise<WriteOutcome> {
  // The stops in the bar are those of this tap: the user may end the move before the prices are there.
  const destination = destinationOf(ticket, trip, seat);
  const prices = await readPrices(trip);
  if (!prices) return { kind: 'refused' };
  const isRepriced = Boolean(AppSession.systemConfig.allowChangePriceWhenMoveTicket);
  const entry = moveEntry(ticket, destination, prices, isRepriced);
  const price = priceAfter(ticket, entry);
  const outcome = await updateTickets([{ ...entry, ...(await agentFields(ticket, trip, price)) }]);
  if (outcome.kind === 'written') {
    const moved = { ...ticket, discount: price.discount };
    void inBackground(() => moveDocument(moved, destination, price.fare));
  }
  return outcome;
}
