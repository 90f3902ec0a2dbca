import { RouteInfoUtil } from '@/domain/packed';
import type { AgentRecord, PaymentRecord, TripRecord, TripTicket } from '@/domain/records';
import { ticketWith as anyTicketWith } from '@/domain/tickets/testing';
import type { TicketDraft } from './draft';
import { openDraft, openDrafts, type Offer } from './openDrafts';
import { openDocument } from '../document/draft';
import { openEditorState, reduce, type EditorAction, type EditorState } from './reducer';
import type { WriteContext } from './ticketWrites';

const stop = (id: string) => `${id}|1|${id}|Bến ${id}||0|1|0|0011`;

export const trip = {
  id: '900',
  baseId: '12',
  date: '2026-03-10',
  time: '22:30',
  fromId: 'A',
  toId: 'C',
  closeStatus: 0,
  isEnhanced: false,
  templateInfo: '7~',
  routeInfo: `1~${['A', 'B', 'C'].map(stop).join('~')}`,
  fareInfo: '',
  mealInfo: '',
} as TripRecord;

const method = (type: number, detail = '') =>
  ({ id: `p${type}${detail}`, type, name: `Method ${type}`, detail }) as PaymentRecord;

export const methods = {
  office: method(1),
  transfer: method(2),
  driver: method(4),
  agent: method(6, '1|'),
  free: method(9),
  qr: method(75),
};

export const agents = {
  hoa: {
    id: '71',
    type: 3,
    code: 'HOA',
    name: 'Đại lý Hoa',
    address: '',
    phone: '0909000111',
    moneyCollector: 1,
  },
  tam: { id: '72', type: 3, code: 'TAM', name: 'Đại lý Tâm', address: '', phone: '', moneyCollector: 2 },
} as Record<'hoa' | 'tam', AgentRecord>;

const held = {
  id: '1',
  seatInfo: 'A01|1|1|1',
  fromArea: '1~A|1|A|Bến A',
  toArea: '1~C|1|C|Bến C',
  fromId: 'A',
  toId: 'C',
  pickUpDate: '2026-03-10',
  pickUpTime: '22:30',
  fare: 0,
};

/** A seat that has just been held, unless its fields say otherwise. */
export const ticketWith = (fields: Partial<TripTicket> = {}) => anyTicketWith({ ...held, ...fields });

export const booked = { code: 'V10001', bookingCode: 'BK100001' };

const fields = [
  ...['callerPhoneNumber', 'callerFullName', 'phoneNumber', 'fullName', 'email', 'birthday'],
  ...['nationalIdentificationNumber', 'pickUp', 'transitPickUp', 'dropOff', 'transitDropOff', 'note'],
  ...['price', 'discount', 'coupon', 'surcharge', 'pickUpSurcharge', 'transitPickUpSurcharge', 'dropOffSurcharge'],
  ...['transitDropOffSurcharge', 'eatingFare', 'code', 'createdType', 'status', 'payment', 'office', 'agent'],
  ...['originalAmount', 'sumOriginalAmount', 'depositAmount', 'totalFare'],
];
const everyField: WriteContext['config'] = Object.fromEntries(
  fields.map((field) => [`${field}Config`, { isDisplay: true, isRequired: false }]),
);

/** A company whose form shows every field, and a user with the rights named. */
export const contextWith = (rights: readonly string[] = [], fields: Partial<WriteContext> = {}): WriteContext => ({
  mode: 'detail',
  isRefused: false,
  hasWrongSeats: false,
  trip,
  user: { agentId: '7', agentType: 1 },
  userName: 'lan',
  config: everyField,
  script: {},
  switches: {},
  isGranted: (code) => rights.includes(code),
  hasOffices: () => true,
  isAdding: false,
  displayTransit: (place) => place,
  now: new Date(2026, 2, 10, 9, 5).getTime(),
  ...fields,
});

export const offerWith = (fields: Partial<Offer> = {}): Offer => ({
  stops: RouteInfoUtil.getRoutes(trip.routeInfo).map((each) => ({ ...each, time: trip.time })),
  payments: Object.values(methods),
  findOffice: (id) =>
    id === '7' ? { id, type: 1, code: 'VP1', name: 'Văn phòng 1', address: '', phone: '' } : undefined,
  findAgent: (id) => Object.values(agents).find((agent) => agent.id === id),
  areas: [],
  displayTransit: (place) => place,
  provinceOf: () => '',
  priceOf: () => ({ price: 300_000 }),
  ...fields,
});

/** How a form opens on a ticket. */
export const openWith =
  (context = contextWith()) =>
  (ticket: TripTicket) =>
    openDraft(ticket, offerWith(), context);

/** The form opened on tickets, after some changes. */
export function editorAfter(tickets: readonly TripTicket[], ...actions: readonly EditorAction[]): EditorState {
  const drafts = openDrafts(tickets, offerWith(), contextWith());
  return actions.reduce(reduce, openEditorState(drafts, openDocument(contextWith()), methods.agent));
}

export const valuesOf = <Field extends keyof TicketDraft>(state: EditorState, field: Field) =>
  state.drafts.map((draft) => draft[field]);
