import { AppSession } from '@/core/session';
import { Clock } from '@/data/stores';
import { areCustomersHidden } from '@/domain/customers';
import type { TicketRecord, TripRecord } from '@/domain/records';
import { maskedFor } from '@/domain/tickets';
import { minutesSinceDeparture, tripOfTicket } from '@/domain/trips';
import { ticketUser } from './user';

/**
 * Whether the company hides the customers of a trip by now. What is drawn from it follows the clock. A new device does
 * not know yet after which time they are hidden: until then those of every departed trip are.
 */
export function hidesCustomers(trip: Pick<TripRecord, 'date' | 'time'> | undefined): boolean {
  const { companyInfo, appInitialize, appComplete } = AppSession;
  const isUnknown = appInitialize && !appComplete && companyInfo.id === undefined;
  if (trip && isUnknown) return minutesSinceDeparture(trip, Clock.now) > 0;
  return areCustomersHidden(trip, companyInfo, Clock.now);
}

/** Whether a ticket is closed to the user, as its seat on the map is: another's, or of a customer who is hidden by now. */
export const isClosedTicket = (ticket: TicketRecord) =>
  maskedFor(ticketUser(), hidesCustomers(tripOfTicket(ticket)))(ticket);
