import { FormatUtil } from '@/core/numbers';
import { placeOf, type Place } from '@/domain/customers';
import { CustomerInfoUtil } from '@/domain/packed';
import { payerInfo, PaymentPayerUtil, PaymentType, PaymentTypeUtil } from '@/domain/payments';
import { BoardingStatus, type TicketRecord, type TripTicket } from '@/domain/records';
import { toColor, type Scheme, type SeatPalette, type SeatStyle } from './colours';
import { calculatorFinalFare } from './finalFare';

export type TicketMark =
  'printed' | 'confirmed' | 'boarded' | 'gotOff' | 'bookedByDriver' | 'voucher' | 'discount' | 'meal';

const marks: readonly (readonly [TicketMark, (ticket: TicketRecord) => boolean])[] = [
  ['printed', ({ printStatus }) => printStatus === 0],
  ['confirmed', ({ isConfirmed }) => isConfirmed],
  ['boarded', ({ boardingStatus }) => boardingStatus === BoardingStatus.ABOARD],
  ['gotOff', ({ boardingStatus }) => boardingStatus === BoardingStatus.GOT_OFF],
  ['bookedByDriver', ({ ticketSource }) => ticketSource === 600],
  ['voucher', ({ couponCode }) => couponCode !== ''],
  ['discount', ({ discountType }) => discountType !== ''],
  ['meal', ({ eatingFare }) => eatingFare > 0],
];

const ownClients: ReadonlyMap<number, string> = new Map([
  [700, 'RidAV'],
  [800, 'DovAR'],
]);

const makersClients = /HUV|iosapp|androidapp/;

/** How the money was taken, else who sold the ticket. */
const paymentOf = ({ paymentInfo, agentInfo }: TicketRecord): string =>
  PaymentTypeUtil.getName(paymentInfo) || (makersClients.test(agentInfo) ? 'KWB' : payerInfo.read(agentInfo).code);

/** Where a ticket was sold: an own client, or who took the money, else who sold it. */
const sourceOf = (ticket: TicketRecord): string =>
  ownClients.get(ticket.ticketSource) ?? (PaymentPayerUtil.getCode(ticket.paymentInfo) || paymentOf(ticket));

/** Clients of the maker name themselves in the user who took the booking. */
function clientOf(pickUpUser: string): string {
  if (pickUpUser.includes('ridav')) return 'RidAV';
  return pickUpUser.includes('dovar') ? 'DovAR' : 'Tolvan';
}

/** Who took the booking: the agent that was paid, a payment channel, a client of the maker, else the seller. */
function bookedByOf({ paymentType, paymentInfo, pickUpUser }: TicketRecord): string {
  if (paymentType === PaymentType.AGENT) return PaymentPayerUtil.getCode(paymentInfo);
  if (paymentInfo.includes('5:VNPay-QR')) return 'VNPay-QR';
  return pickUpUser.includes('client.kwb') ? clientOf(pickUpUser) : (pickUpUser.split('.', 1)[0] ?? '');
}

/** All that a seat or a list row shows of a ticket, read out of its packed texts. */
export interface TicketView {
  colours: SeatStyle;
  name: string;
  phone: string;
  callerPhone: string;
  pickUp: Place;
  dropOff: Place;
  source: string;
  /** Missing if an own client sold the ticket */
  payment: string;
  bookedBy: string;
  /** The final fare, without its currency */
  fare: string;
  /** In the order in which they are drawn */
  marks: readonly TicketMark[];
  isPaidAtOperator: boolean;
}

const viewOf = (ticket: TripTicket, scheme: Scheme, palette: SeatPalette): TicketView => ({
  colours: toColor(ticket, scheme, palette),
  name: CustomerInfoUtil.getName(ticket.customerInfo),
  phone: CustomerInfoUtil.getPhone(ticket.customerInfo),
  callerPhone: CustomerInfoUtil.getPhone(ticket.callerInfo),
  pickUp: placeOf(ticket, 'pickUp'),
  dropOff: placeOf(ticket, 'dropOff'),
  source: sourceOf(ticket),
  payment: ownClients.has(ticket.ticketSource) ? '' : paymentOf(ticket),
  bookedBy: bookedByOf(ticket),
  fare: FormatUtil.formatNumberShortCurrency(calculatorFinalFare(ticket)),
  marks: marks.filter(([, has]) => has(ticket)).map(([mark]) => mark),
  isPaidAtOperator: ticket.tolvanPaymentInfo.startsWith('1:0:'),
});

/** The views of tickets in the colours of a palette, each made once: an unchanged ticket stays the same object. */
export function ticketViews(palette: SeatPalette) {
  const known = { dark: new WeakMap<TripTicket, TicketView>(), light: new WeakMap<TripTicket, TicketView>() };
  return (ticket: TripTicket, scheme: Scheme): TicketView => {
    const ready = known[scheme].get(ticket);
    if (ready) return ready;
    const view = viewOf(ticket, scheme, palette);
    known[scheme].set(ticket, view);
    return view;
  };
}
