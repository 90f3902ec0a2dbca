import type { ParamOf } from '@/core/navigation';
import { isGranted } from '@/core/permissions';
import { AppSession } from '@/core/session';
import { KWBControl, worksForMaker } from '@/data/control';
import { AgentHandler, KWBDatabase, OfficeHandler, PaymentHandler } from '@/data/database';
import { AreaStore, displayTransit, SessionStore, TicketStore } from '@/data/stores';
import { fareTable } from '@/domain/fares';
import { RouteInfoUtil } from '@/domain/packed';
import { ownPayer, PaymentType } from '@/domain/payments';
import type { AgentRecord, OfficeRecord, TripRecord, TripTicket } from '@/domain/records';
import type { TimedStop } from './drafts/draft';
import { createEditor, type Editor } from './drafts/editor';
import { methodOf, openDraft, type Offer } from './drafts/openDrafts';
import type { EditorContext, EditorSwitches } from './drafts/context';

/** What the pickers offer. The long lists are read when a picker first asks for them. */
export interface Choices extends Pick<Offer, 'stops' | 'payments' | 'areas'> {
  offices: () => readonly OfficeRecord[];
  agents: () => readonly AgentRecord[];
}

const byId = (id: string) => ({ field: 'id', comparison: 'equals', value: id }) as const;

function timedStops({ routeInfo, fromId, time }: TripRecord): TimedStop[] {
  const times = new Map(RouteInfoUtil.getPoints(routeInfo, fromId, time).map((point) => [point.id, point.time]));
  return RouteInfoUtil.getRoutes(routeInfo).map((stop) => ({ ...stop, time: times.get(stop.id) ?? '' }));
}

function once<T>(read: () => T): () => T {
  let known: { value: T } | undefined;
  return () => (known ??= { value: read() }).value;
}

/** The form on the selected tickets, from what is on the device; nothing without a selection. */
export function openEditor(param: ParamOf<'TicketDetail'>): { editor: Editor; choices: Choices } | undefined {
  const { trip, route = trip } = SessionStore;
  if (!trip || !route || !TicketStore.target) return undefined;

  const { userInfo: user } = AppSession;
  const offices = once(OfficeHandler.getOffice);
  /** Where the list of offices never comes, what the user takes still belongs in the takings of their own. */
  const isOwnOffice = (id: string) => id !== '' && id === user.agentId && !worksForMaker() && offices().length === 0;
  const context: EditorContext = {
    mode: param.mode === 'pay' ? 'pay' : 'detail',
    isRefused: param.action === 'denied',
    hasWrongSeats: Boolean(param.incorrectSeat),
    trip,
    user,
    config: AppSession.systemConfig,
    script: AppSession.jsConfig,
    switches: KWBControl.featureFor<EditorSwitches>('featureTicketDetail') ?? {},
    isGranted,
    hasOffices: () => offices().length > 0,
  };
  const offer: Offer = {
    stops: timedStops(trip),
    payments: PaymentHandler.getPaymentByRouteOrTrip(route, trip),
    findOffice: (id) => KWBDatabase.read('OfficeSchema', byId(id))[0] ?? (isOwnOffice(id) ? ownPayer(user) : undefined),
    findAgent: (id) => KWBDatabase.read('AgentSchema', byId(id))[0],
    areas: AreaStore.areas,
    displayTransit,
    provinceOf: (stopId) => String(AppSession.stopPoints.find(({ id }) => String(id) === stopId)?.stateId ?? ''),
    priceOf: fareTable([], trip, { now: Date.now(), ownFares: true }).priceOf,
  };
  const { stops, payments, areas } = offer;
  const opening = { ...context, customerInfo: param.customerInfo };
  const open = (ticket: TripTicket) => openDraft(ticket, offer, opening);
  return {
    editor: createEditor(context, open, TicketStore.selected, methodOf(payments, PaymentType.AGENT)),
    choices: {
      stops,
      payments,
      areas,
      offices,
      agents: once(AgentHandler.getAgent),
    },
  };
}
