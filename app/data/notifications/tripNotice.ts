import type { CallFlags } from '@/core/http';
import { RootNavigation } from '@/core/navigation';
import { KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import { KWBConverter } from '@/data/records';
import { SequenceStore, SessionStore } from '@/data/stores';
import { openCancelled } from '@/data/tickets';
import { openSessionTrip, showOnMap, stopsOf, tellUnreachable } from '@/data/trips';
import { TicketStatus } from '@/domain/records';
import { isSameTrip } from '@/domain/trips';
import type { NoticeTicket, TripNotice } from './notice';

const aloud: CallFlags = { showLoading: true, alertOnError: true };

/** Whether the tickets of a notice are all cancelled by now; nothing when they cannot be read. */
async function areCancelled({ Code, BookingCode }: NoticeTicket): Promise<boolean | undefined> {
  // Without a code the service would send the tickets of the whole company.
  if (!Code && !BookingCode) return false;
  const query = Code ? { code: Code } : { booking_code: BookingCode };
  const reply = await KWBOpx.getTicket({ ...query, company_id: AppSession.userInfo.companyId });
  if (!reply.ok) return undefined;
  const tickets = KWBConverter.convertTicket(reply.data.data?.tickets) ?? [];
  return tickets.every(({ status }) => status === TicketStatus.CANCELLED);
}

/** The online booking of some tickets, where it is among those that the office sees first. */
async function findReceipt(tickets: readonly NoticeTicket[]) {
  await SequenceStore.fetchSequence();
  return SequenceStore.receipts.find(({ ticketCode }) => tickets.some(({ Code }) => Code && Code === ticketCode));
}

function showTickets(tickets: readonly NoticeTicket[]) {
  const seats = tickets.flatMap(({ SeatCode }) => SeatCode || []);
  const codes = tickets.flatMap(({ Code }) => Code || []);
  showOnMap({ tickets: seats.length > 0 ? seats : codes });
}

let turn = 0;

/** Goes to the trip of a notice and on to its tickets. What fails to load has said so itself. */
export async function openTripNotice(notice: TripNotice) {
  turn += 1;
  const own = turn;
  const { about, routeId, date, time, tickets } = notice;
  const found = await openSessionTrip({ routeId, date, time, stopsOn: stopsOf(notice) }, aloud);
  tellUnreachable(found);
  if (!found.trip) return;
  /** A newer notice was tapped, or the user has gone on to another trip. */
  const isOvertaken = () => own !== turn || !isSameTrip(SessionStore.trip, found.trip);

  if (about === 'payment') {
    const [first] = tickets;
    const areGone = first && (await areCancelled(first));
    if (areGone === undefined || isOvertaken()) return;
    if (!areGone) {
      const receipt = await findReceipt(tickets);
      if (isOvertaken()) return;
      if (receipt) RootNavigation.navigate('Online', { code: receipt.ticketCode });
      else showTickets(tickets);
      return;
    }
  }
  await openCancelled(isOvertaken);
}
