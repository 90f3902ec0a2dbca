import type { JourneyEnd } from '@/domain/customers';
import type { FareTable } from '@/domain/fares';
import { CustomerInfoUtil, RouteInfoUtil } from '@/domain/packed';
import { isAgentUser, PaymentPayerUtil, PaymentType } from '@/domain/payments';
import type { AgentRecord, AreaRecord, OfficeRecord, PaymentRecord, TripTicket } from '@/domain/records';
import { isHeld } from '@/domain/tickets';
import { createdTypes } from '../../createdTypes';
import { ends, type Choice, type TicketDraft, type TimedStop } from './draft';
import { withFares } from './money';
import { storedPlace, storedPoint } from './places';
import { noteFor } from './reducer';
import type { EditorContext } from './context';

export const statuses: readonly Choice[] = [
  { id: 1, name: 'Đặt chỗ' },
  { id: 2, name: 'Đã thanh toán' },
  { id: 3, name: 'Đã hủy' },
];

/** What the company offers, and where its records are found. */
export interface Offer {
  stops: readonly TimedStop[];
  /** Every method that is valid for the trip; the picker offers fewer. */
  payments: readonly PaymentRecord[];
  findOffice: (id: string) => OfficeRecord | undefined;
  findAgent: (id: string) => AgentRecord | undefined;
  areas: readonly AreaRecord[];
  displayTransit: (place: string) => string;
  /** The province of a stop. */
  provinceOf: (stopId: string) => string;
  /** Fares of the trip itself, until the company's have come. */
  priceOf: FareTable['priceOf'];
}

export const methodOf = (payments: readonly PaymentRecord[], type: number) =>
  payments.find((payment) => payment.type === type);

/** Tickets paid by these methods carry the maker's type. */
const makerPayments: ReadonlyMap<number, string> = new Map([
  [PaymentType.VIRTUAL_ACCOUNT, '7:ToLvAn:2'],
  [PaymentType.ONLINE_QR, '7:ToLvAn:5'],
]);

/** The ticket names this method, be it paid already or not. */
export function isPaidBy({ paymentType, paymentInfo }: TripTicket, type: number): boolean {
  const maker = makerPayments.get(type);
  return (
    type === paymentType ||
    paymentInfo.startsWith(`${type}:`) ||
    (maker !== undefined && paymentType === PaymentType.KWB && paymentInfo.startsWith(maker))
  );
}

function paymentOf(ticket: TripTicket, { payments }: Offer, context: EditorContext): PaymentRecord | undefined {
  const { config, script, mode } = context;
  if (isAgentUser(context.user)) return methodOf(payments, PaymentType.AGENT);
  const usual = isHeld(ticket) ? Number(config.defaultPaymentType) : 0;
  const own = payments.find(({ type }) => isPaidBy(ticket, type) || type === usual);
  if (own || mode !== 'pay') return own;
  return methodOf(payments, script.payOfDriver ? PaymentType.DRIVER : PaymentType.OFFICE);
}

const forbids = { pickUp: 'allow_pickup', dropOff: 'allow_dropoff' } as const;

/** In some provinces a bus may not stop at the roadside: a shuttle brings the passengers. */
function needsShuttle(stopId: string, end: JourneyEnd, { provinceOf }: Offer, { config }: EditorContext): boolean {
  const isAllowed = config.stagePickUpConfig?.[provinceOf(stopId)]?.[forbids[end]];
  return isAllowed != null && !Number(isAllowed);
}

function journeyEnd(ticket: TripTicket, end: JourneyEnd, offer: Offer, context: EditorContext) {
  const { stop, stored } = ends[end];
  const stopId = RouteInfoUtil.getId(ticket[stop]);
  const { name, isTransit } = storedPlace(ticket, end);
  return {
    stop: offer.stops.find(({ id }) => id === stopId),
    isTransit: isTransit || (isHeld(ticket) && needsShuttle(stopId, end, offer, context)),
    name: offer.displayTransit(name),
    point: storedPoint(ticket, end),
    transitArea: offer.areas.find(({ id }) => id === ticket[stored[2]]),
  };
}

interface Opening extends EditorContext {
  /** The passenger of the way out, when this is the way back. */
  customerInfo?: string;
}

/** The form on one ticket, as it opens. */
export function openDraft(ticket: TripTicket, offer: Offer, context: Opening): TicketDraft {
  const { getPhone, getName, getEmail, getBirthday, getNationalIdentificationNumber } = CustomerInfoUtil;
  const passenger = (isHeld(ticket) && context.customerInfo) || ticket.customerInfo;
  const payer = PaymentPayerUtil.getPayer(ticket.paymentInfo);
  const ownId = context.user.agentId ?? '';
  // The list may lack who took the money: they have been closed since. They take none any more.
  const isKept = context.mode === 'detail' && payer.id !== '';
  const payerBy = (type: number) => (isKept && isPaidBy(ticket, type) ? payer : undefined);
  const agent = offer.findAgent(payer.id) ?? payerBy(PaymentType.AGENT) ?? offer.findAgent(ownId);
  const pickUp = journeyEnd(ticket, 'pickUp', offer, context);
  const dropOff = journeyEnd(ticket, 'dropOff', offer, context);
  const stored = (amount: number) => (isHeld(ticket) ? 0 : amount);
  const draft: TicketDraft = {
    ticket,
    typed: {},
    callerPhoneNumber: getPhone(ticket.callerInfo),
    callerFullName: getName(ticket.callerInfo),
    phoneNumber: getPhone(passenger),
    fullName: getName(passenger),
    email: getEmail(passenger),
    birthday: getBirthday(passenger),
    nationalIdentificationNumber: getNationalIdentificationNumber(passenger),
    fromArea: pickUp.stop,
    toArea: dropOff.stop,
    isTransitPickUp: pickUp.isTransit,
    isTransitDropOff: dropOff.isTransit,
    pickUp: pickUp.name,
    dropOff: dropOff.name,
    booked: { pickUp, dropOff },
    pickUpOther: pickUp.point,
    dropOffOther: dropOff.point,
    transitPickUp: pickUp.transitArea,
    transitDropOff: dropOff.transitArea,
    note: isAgentUser(context.user) ? noteFor(agent, ticket.note) : ticket.note,
    sNote: ticket.sNote,
    createdType: createdTypes.find(({ id }) => id === ticket.createdType),
    status: statuses.find(({ id }) => id === ticket.status),
    payment: paymentOf(ticket, offer, context),
    office: offer.findOffice(payer.id) ?? payerBy(PaymentType.OFFICE) ?? offer.findOffice(ownId),
    agent,
    price: stored(ticket.fare),
    discount: stored(ticket.discount),
    surcharge: stored(ticket.surcharge),
    pickUpSurcharge: stored(ticket.pickUpSurcharge),
    transitPickUpSurcharge: stored(ticket.transitPickUpSurcharge),
    dropOffSurcharge: stored(ticket.dropOffSurcharge),
    transitDropOffSurcharge: stored(ticket.transitDropOffSurcharge),
    eatingFare: stored(ticket.eatingFare),
    originalAmount: stored(ticket.originalAmount),
    depositAmount: stored(ticket.depositAmount),
  };
  return withFares(draft, offer.priceOf, 0);
}

/** The form as it opens on the selected tickets. */
export const openDrafts = (tickets: readonly TripTicket[], offer: Offer, context: Opening): TicketDraft[] =>
  tickets.map((ticket) => openDraft(ticket, offer, context));
