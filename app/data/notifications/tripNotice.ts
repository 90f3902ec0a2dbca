import { DialogAlertHolder } from '@/core/dialogs';
import { RootNavigation } from '@/core/navigation';
import { KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { events } from '@/data/events';
import { KWBConverter } from '@/data/records';
import { openOnMap, openSessionTrip, type SessionTrip } from '@/data/session';
import { SessionStore, TicketStore } from '@/data/stores';
import { RouteInfoUtil } from '@/domain/packed';
import type { NoticeTicket, TripNotice } from './notice';

const CANCELLED = 3;
const CANCELLED_TAB = 1;

const refuse = () =>
  DialogAlertHolder.alert(strings('title_alert_permission_ticket'), strings('message_alert_permission_ticket'));

/** The trip of a notice as the session understands it; its two stops count only where stretches are sold. */
function wantedTrip({ routeId, date, time, fromId, toId }: TripNotice) {
  const route = SessionStore.routes.find(({ id }) => id === routeId);
  const stops = SessionStore.isStageMode && route ? RouteInfoUtil.getRoutes(route.routeInfo) : [];
  const stop = (wanted: string) => stops.find(({ id }) => id === wanted);
  return { routeId, date, time, from: stop(fromId), to: stop(toId) };
}

/** Says why a trip does not open. A failed load has said so itself, and a newer choice needs no word. */
function explain(found: SessionTrip): boolean {
  if (found.trip) return true;
  if (found.reason === 'no_route' || found.reason === 'no_trip') refuse();
  return false;
}

async function openCancelled(notice: TripNotice) {
  if (!explain(await openSessionTrip(wantedTrip(notice), { showLoading: true, alertOnError: true }))) return;
  void TicketStore.fetchFare();
  await TicketStore.fetchTicket();
  RootNavigation.navigate('TripEir');
  events.emit('TAB_TRIP_EIR', CANCELLED_TAB);
}

/** Whether the tickets of a notice are all cancelled by now; nothing when they cannot be read. */
async function areCancelled({ Code, BookingCode }: NoticeTicket): Promise<boolean | undefined> {
  // Without a code the service would send the tickets of the whole company.
  if (!Code && !BookingCode) return false;
  const query = Code ? { code: Code } : { booking_code: BookingCode };
  const reply = await KWBOpx.getTicket({ ...query, company_id: AppSession.userInfo.companyId });
  if (!reply.ok) return undefined;
  const tickets = KWBConverter.convertTicket(reply.data.data?.tickets) ?? [];
  return tickets.every(({ status }) => status === CANCELLED);
}

let turn = 0;

export async function openTripNotice(notice: TripNotice) {
  turn += 1;
  const own = turn;
  if (notice.about === 'cancellation') {
    await openCancelled(notice);
    return;
  }
  const [first] = notice.tickets;
  if (!first) return;
  const isGone = await areCancelled(first);
  if (isGone === undefined || own !== turn) return;
  if (isGone) {
    await openCancelled(notice);
    return;
  }
  const seats = notice.tickets.flatMap(({ SeatCode }) => SeatCode || []);
  const codes = notice.tickets.flatMap(({ Code }) => Code || []);
  const tickets = seats.length > 0 ? seats : codes;
  explain(await openOnMap({ ...wantedTrip(notice), tickets }, { showLoading: true, alertOnError: true }));
}
