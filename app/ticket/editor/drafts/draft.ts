import type { Stop } from '@/domain/packed';
import type { AgentRecord, AreaRecord, OfficeRecord, PaymentRecord, TripTicket } from '@/domain/records';

/** An entry of a short fixed list. */
export interface Choice {
  id: number;
  name: string;
}

/** A stop of the route with the time at which the trip reaches it. */
export interface TimedStop extends Stop {
  time: string;
}

/** A pick-up or drop-off point that was chosen from the list, and when the trip is there: "YYYY-MM-DD HH:mm". */
export interface ChosenPoint {
  id: string;
  time: string;
}

/** The place was a point when the form opened: as long as it stays, nothing of it is sent. */
export interface StoredPoint {
  id: string;
  isStored: true;
}

/** Where a passenger gets on or off; without a point it is only a text. */
export interface KnownPlace {
  name: string;
  isTransit: boolean;
  point?: ChosenPoint | StoredPoint;
}

export const surcharges = [
  'surcharge',
  'pickUpSurcharge',
  'transitPickUpSurcharge',
  'dropOffSurcharge',
  'transitDropOffSurcharge',
] as const;

export type Amount = 'price' | 'discount' | (typeof surcharges)[number] | 'eatingFare';

export interface TicketTexts {
  callerPhoneNumber: string;
  callerFullName: string;
  phoneNumber: string;
  fullName: string;
  email: string;
  /** "YYYY-MM-DD" */
  birthday: string;
  nationalIdentificationNumber: string;
  pickUp: string;
  dropOff: string;
  note: string;
  sNote: string;
}

export interface TicketChoices {
  fromArea: TimedStop;
  toArea: TimedStop;
  transitPickUp: AreaRecord;
  transitDropOff: AreaRecord;
  createdType: Choice;
  status: Choice;
  payment: PaymentRecord;
  office: OfficeRecord;
  /** One that has been closed since is known by the ticket alone. */
  agent: OfficeRecord & Partial<AgentRecord>;
}

/** What the form holds of one ticket. */
export interface TicketDraft extends TicketTexts, Partial<TicketChoices>, Record<Amount, number> {
  /** As it was when the form opened; never edited. */
  ticket: TripTicket;
  /** A shuttle brings the passenger to the stop, or from it. */
  isTransitPickUp: boolean;
  isTransitDropOff: boolean;
  pickUpOther?: ChosenPoint | StoredPoint;
  dropOffOther?: ChosenPoint | StoredPoint;
  /** Where the passenger of the ticket gets on and off, as the form shows it. */
  booked: Readonly<Record<'pickUp' | 'dropOff', KnownPlace>>;
  /** The places that came along with a known passenger: they go when another one is chosen. */
  known?: Readonly<Record<'pickUp' | 'dropOff', string>>;
  /** What the agent owes the company for the ticket. */
  originalAmount: number;
  /** What the company collects from the passenger on the agent's behalf; may be negative. */
  depositAmount: number;
  /** The amounts that the seller typed, each with the pricing that it followed. */
  typed: Readonly<Partial<Record<Amount | 'depositAmount', number>>>;
}

/** Getting on and getting off are the same fields under two sets of names. */
export const ends = {
  pickUp: {
    stop: 'fromArea',
    isTransit: 'isTransitPickUp',
    point: 'pickUpOther',
    transitArea: 'transitPickUp',
    stored: ['pickUpInfo', 'pickUpTransitInfo', 'pickUpPointArea'],
  },
  dropOff: {
    stop: 'toArea',
    isTransit: 'isTransitDropOff',
    point: 'dropOffOther',
    transitArea: 'transitDropOff',
    stored: ['dropOffInfo', 'dropOffTransitInfo', 'dropOffPointArea'],
  },
} as const;

export const idOf = ({ ticket }: TicketDraft) => ticket.id;

const idIn = (value: unknown) => (typeof value === 'object' && value !== null && 'id' in value ? value.id : undefined);

/** Records are the same by their ids. */
export const isSame = (a: unknown, b: unknown) => a === b || (idIn(a) !== undefined && idIn(a) === idIn(b));

export type Compared = keyof TicketDraft | ((draft: TicketDraft) => unknown);

/** Tickets that differ in a field have no common value that one input could show. */
export function isMixed(drafts: readonly TicketDraft[], compared: Compared): boolean {
  const [first] = drafts;
  if (!first || drafts.length === 1) return false;
  const valueOf = typeof compared === 'function' ? compared : (draft: TicketDraft) => draft[compared];
  const common = valueOf(first);
  return drafts.some((draft) => !isSame(valueOf(draft), common));
}
