import { DateUtil } from '@/core/dates';
import { FormatUtil } from '@/core/numbers';
import { sortByName } from '@/core/text';
import { PaymentTypeUtil } from '@/domain/payments';
import { TicketStatus, type OnlineReceipt, type ReceiptPlace, type ReceiptTicket } from '@/domain/records';
import { SeatKeyUtil } from '@/domain/seats';
import { cardLook, type CardLook } from '@/domain/tickets';

/** Seats of one price. */
export interface FareGroup {
  fare: string;
  count: number;
  /** Named where the booking has seats of several prices. */
  seats?: string;
}

/** All that the office and the passenger read of an online booking. */
export interface ReceiptView {
  /** Route, time and date. */
  trip: string;
  routeName: string;
  /** Time and date. */
  departure: string;
  seatCount: number;
  /** The codes; empty while the operator has not given the seats. */
  seats: string;
  pickUp: ReceiptPlace;
  dropOff: ReceiptPlace;
  price: string;
  fares: readonly FareGroup[];
  fare: string;
  surcharge: string;
  discount: string;
  payment: string;
  /** The maker takes the money for the operator. */
  isPaidToMaker: boolean;
  look: CardLook;
  /** Why it was cancelled; nothing when nobody said. */
  reasons: string;
  isPartlyCancelled: boolean;
}

const money = FormatUtil.formatNumberShortCurrency;
const codesOf = (tickets: readonly ReceiptTicket[]) => tickets.map(({ seat }) => SeatKeyUtil.getCode(seat)).join(', ');

/** Whole amounts rise; any others stand behind them as they came. */
function byFare(a: number, b: number): number {
  if (Number.isInteger(a) && Number.isInteger(b)) return a - b;
  return Number(Number.isInteger(b)) - Number(Number.isInteger(a));
}

function fareGroups(tickets: readonly ReceiptTicket[]): FareGroup[] {
  const fares = [...new Set(tickets.map(({ fare }) => fare))].sort(byFare);
  if (tickets.length < 2) return [];
  return fares.map((fare) => {
    const group = tickets.filter((ticket) => ticket.fare === fare);
    return { fare: money(fare), count: group.length, ...(fares.length > 1 && { seats: codesOf(group) }) };
  });
}

const lookOf = (receipt: OnlineReceipt) =>
  cardLook({
    status: receipt.status,
    code: receipt.ticketCode,
    customerInfo: receipt.phone || receipt.name,
    paymentSource: receipt.isCharged ? 1 : 0,
    paymentInfo: receipt.operatorPaymentInfo,
    tolvanPaymentInfo: receipt.paymentInfo,
    isDeposit: receipt.isDeposit ? 1 : 0,
    depositAmount: receipt.collectingAmount,
    depositInfo: receipt.collectingInfo,
    ticketSource: receipt.ticketSource,
    surcharge: receipt.surcharge,
    surChargeUser: receipt.surchargeUser,
  });

/** `placeName` gives a place the name that the company uses for it. */
export function receiptView(receipt: OnlineReceipt, placeName: (name: string) => string): ReceiptView {
  const { tickets, cancelled, seatCodes } = receipt;
  const placeOf = ({ time, name, transfer }: ReceiptPlace) => ({
    time,
    name: placeName(name),
    transfer: placeName(transfer),
  });
  const sum = (name: 'fare' | 'surcharge' | 'discount') => tickets.reduce((total, ticket) => total + ticket[name], 0);
  const discount = sum('discount');
  const departure = `${receipt.time} • ${DateUtil.convertLocal(receipt.date)}`;
  return {
    trip: `${receipt.routeName} • ${departure}`,
    routeName: receipt.routeName,
    departure,
    seatCount: seatCodes.length,
    seats: receipt.hasOpenSeats ? '' : sortByName(seatCodes, (code) => code).join(', '),
    pickUp: placeOf(receipt.pickUp),
    dropOff: placeOf(receipt.dropOff),
    price: money(receipt.price),
    fares: fareGroups(tickets),
    fare: money(sum('fare')),
    surcharge: money(sum('surcharge')),
    discount: (discount > 0 ? '-' : '') + money(discount),
    payment: PaymentTypeUtil.getName(receipt.paymentInfo),
    isPaidToMaker: receipt.operatorPaymentInfo === '7:ToLvAn:' && !receipt.paymentInfo.startsWith('1:'),
    look: lookOf(receipt),
    reasons: [...new Set(cancelled.flatMap(({ reason }) => reason || []))].join(', '),
    isPartlyCancelled: receipt.status === TicketStatus.CANCELLED && cancelled.length < receipt.seatCount,
  };
}
