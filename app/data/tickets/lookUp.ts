import { DialogAlertHolder, type AlertButton } from '@/core/dialogs';
import { overlayOnly, quiet, readReply, type CallFlags, type Failure, type Reply } from '@/core/http';
import { KWBCache } from '@/core/runtime';
import { KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import { ServiceCode } from '@/core/settings';
import { alertText, strings } from '@/core/texts';
import { KWBControl } from '@/data/control';
import { KWBConverter } from '@/data/records';
import { SessionStore } from '@/data/stores';
import { openOnMap, tellUnreachable, usualGrouping, type WantedTrip } from '@/data/trips';
import type { TicketRecord } from '@/domain/records';
import { stretchToShow } from '@/domain/seats';
import { foundTickets, isOpenDate, ticketQuery, type LookUp } from '@/domain/tickets';
import { readRoutes } from './routes';
import { ticketUser } from './user';

/** Its buttons alone close it: only so is its end always heard of. */
const tell = (title: string, message: string, buttons?: AlertButton[]) =>
  new Promise<void>((onDismiss) => DialogAlertHolder.alert(title, message, buttons, { cancelable: false, onDismiss }));

const unknown = () => tell(...alertText('query_ticket'));

/** Its tickets lie on several trips: the ticket search lists them all. */
const several = (code: string) =>
  tell(...alertText('other_ticket'), [
    { text: strings('button_skip') },
    {
      text: strings('button_search'),
      onPress() {
        KWBCache.keyword = code;
        KWBControl.navigateWith(ServiceCode.APP_CONFIG_SEARCH);
      },
    },
  ]);

async function tellLookUpFailure({ kind, status, message }: Failure) {
  if (status === 400) await unknown();
  else if (kind !== 'unexpected' && kind !== 'unauthorised') {
    await tell(strings('title_alert_request'), message || strings('message_alert_request'));
  }
}

/** The tickets of a ticket or booking code, wherever they travel, as far as the user may act on them. */
export async function lookUpTickets(code: string, flags: CallFlags = quiet): Promise<Reply<LookUp>> {
  if (!code) return { ok: true, status: 200, data: { kind: 'unknown' } };
  const [routes, reply] = await Promise.all([
    readRoutes(),
    KWBOpx.getTicket(ticketQuery(AppSession.userInfo.companyId ?? '', code), flags),
  ]);
  if (!routes.ok) return routes;
  return readReply(reply, ({ data }) =>
    foundTickets(KWBConverter.convertTicket(data?.tickets) ?? [], routes.data, ticketUser()),
  );
}

/** Says why a code leads to no tickets that can be acted on; resolves when the user has read it. */
export async function tellLookUp(reply: Reply<LookUp>, code: string) {
  if (!reply.ok) await tellLookUpFailure(reply);
  else if (reply.data.kind === 'unknown') await unknown();
  else if (reply.data.kind === 'cancelled') await tell(...alertText('canceled_ticket'));
  else if (reply.data.kind === 'several') await several(code);
}

/** The trip that a ticket is on, sold on the stops of the ticket. */
export const tripToShow = (ticket: TicketRecord): WantedTrip => ({
  routeId: ticket.routeId,
  date: ticket.tripDate,
  time: ticket.tripTime,
  stopsOn: (route) => (SessionStore.isStageMode ? stretchToShow(ticket, route) : {}),
});

/** Finds a ticket or booking by its code, wherever it travels, and opens the seat map on it. */
export async function toDiagram(code: string): Promise<void> {
  const reply = await lookUpTickets(code, overlayOnly);
  if (!reply.ok || reply.data.kind !== 'found') {
    void tellLookUp(reply, code);
    return;
  }
  const [ticket] = reply.data.tickets;
  if (!ticket || !isOpenDate(ticket.tripDate, ticketUser(), Date.now())) {
    void unknown();
    return;
  }
  tellUnreachable(
    await openOnMap({
      ...tripToShow(ticket),
      tickets: reply.data.tickets.map(({ id }) => id),
      groupBy: usualGrouping(),
    }),
  );
}
