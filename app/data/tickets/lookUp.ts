import { DateUtil } from '@/core/dates';
import { DialogAlertHolder } from '@/core/dialogs';
import { overlayOnly, type Failure } from '@/core/http';
import { KWBCache } from '@/core/runtime';
import { KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import { ServiceCode } from '@/core/settings';
import { alertText, strings } from '@/core/texts';
import { calendarProps, KWBControl } from '@/data/control';
import { KWBConverter } from '@/data/records';
import { SessionStore } from '@/data/stores';
import { openOnMap, tellUnreachable } from '@/data/trips';
import { isBetweenDate } from '@/domain/dates';
import { RouteInfoUtil } from '@/domain/packed';
import { foundTickets, ticketQuery } from '@/domain/tickets';
import { ticketUser } from './user';

const unknown = () => DialogAlertHolder.alert(...alertText('query_ticket'));
const cancelled = () => DialogAlertHolder.alert(...alertText('canceled_ticket'));

/** Its tickets lie on several trips: the ticket search lists them all. */
const several = (code: string) =>
  DialogAlertHolder.alert(...alertText('other_ticket'), [
    { text: strings('button_skip') },
    {
      text: strings('button_search'),
      onPress() {
        KWBCache.keyword = code;
        KWBControl.navigateWith(ServiceCode.APP_CONFIG_SEARCH);
      },
    },
  ]);

function tellFailure({ kind, status, message }: Failure) {
  if (status === 400) unknown();
  else if (kind !== 'unexpected' && kind !== 'unauthorised') {
    DialogAlertHolder.alert(strings('title_alert_request'), message || strings('message_alert_request'));
  }
}

const isInReach = (date: string) => DateUtil.isToday(date) || isBetweenDate(date, calendarProps());

/** Finds a ticket or booking by its code, wherever it travels, and opens the seat map on it. */
export async function toDiagram(code: string): Promise<void> {
  const reply = await KWBOpx.getTicket(ticketQuery(AppSession.userInfo.companyId ?? '', code), overlayOnly);
  if (!reply.ok) {
    tellFailure(reply);
    return;
  }
  const records = KWBConverter.convertTicket(reply.data.data?.tickets) ?? [];
  const found = foundTickets(records, SessionStore.routes, ticketUser());
  if (found.kind !== 'found') {
    ({ unknown, cancelled, several: () => several(code) })[found.kind]();
    return;
  }
  const [ticket] = found.tickets;
  if (!ticket || !isInReach(ticket.tripDate)) {
    unknown();
    return;
  }
  const { routeId, tripDate: date, tripTime: time, fromArea, toArea, seatInfo } = ticket;
  const stops = SessionStore.isStageMode
    ? { from: RouteInfoUtil.getArea(fromArea), to: RouteInfoUtil.getArea(toArea) }
    : {};
  tellUnreachable(await openOnMap({ routeId, date, time, ...stops, tickets: [seatInfo] }));
}
