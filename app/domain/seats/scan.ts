import type { TripTicket } from '@/domain/records';
import type { Stretch } from '@/domain/tickets';
import type { Occupancy } from './occupancy';
import { nothingSelected, selectedTickets, type SeatSelection } from './selection';

export type ScanStep =
  /** No ticket of this trip: it is looked up on the server */
  | { kind: 'lookUp' }
  /** Its booking is selected already, and only has to come into view */
  | { kind: 'show'; ticket: TripTicket }
  /** Its seat is to be pressed, on the stops of the ticket where seats are sold by stage */
  | { kind: 'press'; ticket: TripTicket; selection: SeatSelection };

/** What a scanned ticket or booking code does to the seat map. `chosen` are the stops as they were before. */
export function scanTicket(
  selection: SeatSelection,
  code: string,
  { tickets }: Occupancy,
  chosen: Partial<Stretch>,
): ScanStep {
  const hasCode = (ticket: TripTicket) => code !== '' && (ticket.code === code || ticket.bookingCode === code);
  const ticket = tickets.find(hasCode);
  if (!ticket) return { kind: 'lookUp' };
  const selected = selectedTickets(selection);
  if (selection.target && selected.every(hasCode)) return { kind: 'show', ticket };
  const isElsewhere = Boolean(
    chosen.fromId && chosen.toId && ticket.fromId !== chosen.fromId && ticket.toId !== chosen.toId,
  );
  const isCleared = selected.some(hasCode) || isElsewhere;
  return {
    kind: 'press',
    ticket,
    selection: { ...(isCleared ? nothingSelected : selection), groupBy: 'code' },
  };
}
