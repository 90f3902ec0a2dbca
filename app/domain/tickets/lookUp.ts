import { DateUtil } from '@/core/dates';
import { TicketStatus, type TicketRecord, type TripRecord } from '@/domain/records';
import { isSameTrip, tripOfTicket } from '@/domain/trips';
import { foreignTo, type TicketUser } from './access';

/** The code inside a scanned text: "1|ABC123", or the code alone. */
export function getCode(text?: string | null): string {
  const [version, code = ''] = (text ?? '').split('|');
  return Number(version) === 1 ? code : (text ?? '');
}

/** Ticket codes have up to six characters, longer ones belong to a whole booking. */
export const ticketQuery = (companyId: string, code: string) => ({
  company_id: companyId,
  ...(code.length > 6 ? { booking_code: code } : { code }),
});

/** The tickets of a whole trip. */
export const tripQuery = ({ baseId, date, time }: Pick<TripRecord, 'baseId' | 'date' | 'time'>) => ({
  trip: baseId,
  date: `${time} ${DateUtil.convertServer(date)}`,
});

export type LookUp = { kind: 'found'; tickets: TicketRecord[] } | { kind: 'unknown' | 'cancelled' | 'several' };

/** What a look-up by code gives a user: tickets of one trip that the user may sell and see. */
export function foundTickets(
  tickets: readonly TicketRecord[],
  routes: readonly { id: string }[],
  user: TicketUser,
): LookUp {
  const isForeign = foreignTo(user);
  const sold = new Set(routes.map(({ id }) => id));
  const own = tickets.filter((ticket) => sold.has(ticket.routeId) && !isForeign(ticket));
  const [first] = own;
  if (!first) return { kind: 'unknown' };
  if (own.some(({ status }) => status === TicketStatus.CANCELLED)) return { kind: 'cancelled' };
  const trip = tripOfTicket(first);
  return own.every((ticket) => isSameTrip(tripOfTicket(ticket), trip))
    ? { kind: 'found', tickets: own }
    : { kind: 'several' };
}
