/*
 * Converts trip tickets, search results and customers. Tickets get their own loop, which drops
 * unreadable records and keeps the rest, whereas the other two go through all and become null when
 * a record is broken. Ticket times are read in UTC, so a trip keeps its written hour on any
 * device, while search results use local time. The stop fields of a ticket stay empty here and are
 * filled when it is placed on its trip.
 */
import type { CustomerRecord, SearchResult, TripTicket } from '@/domain/records';
import {
  all,
  area,
  convert,
  jsonOr,
  localDate,
  localTime,
  number,
  numberOr,
  text,
  utcDate,
  utcTime,
  utcUnix,
  type Field,
  type Fields,
  type ServerRecord,
} from './convert';

/** A pick-up text can carry its transit place itself. */
const pickUp = text('pickupInfo');
const transfer = text('pickupTransferInfo');
/**
 * "Gate|Market|0|4|" has a second part, so the whole text is returned and the transfer text is
 * ignored. For "Gate" or "Gate||" that part is missing or empty, and pickupTransferInfo is used.
 */
const transitPickUp: Field<string> = (record) =>
  pickUp(record).split('|')[1] ? pickUp(record) : transfer(record);

/** Filled in when the ticket is placed on its trip. A record that grows afterwards is slow ever after. */
const later: Field<string> = () => '';

/**
 * Keys must match the source to the letter: the boarding moment is read from pickupTime and the
 * planned pick-up from pickupDate. Unreadable moments become empty texts, a missing
 * isPrgCreatedDate becomes 0, and a fare that is no number stays NaN. A totalTicket of 0 or an
 * unreadable one counts as 1, so a ticket stands for at least one seat when its total is unknown.
 */
const ticket: Fields<TripTicket> = {
  id: text('id'),
  code: text('code'),
  serial: text('serial'),
  bookingCode: text('bookingCode'),
  discountType: text('discountType'),
  status: number('status'),
  boardingStatus: number('boardingStatus'),
  note: text('note'),
  sNote: text('sNote'),
  routeId: text('tripId'),
  tripCode: text('tripIdCode'),
  tripName: text('tripIdName'),
  tripDate: utcDate('tripDate'),
  tripTime: utcTime('tripDate'),
  isPrgSortedDate: utcUnix('isPrgCreatedDate'),
  fromArea: area('fromArea'),
  toArea: area('toArea'),
  lastMovedDate: utcTime('lastMovedDate'),
  agentInfo: text('agentInfo'),
  callerInfo: text('callerInfo'),
  customerInfo: text('customerInfo'),
  seatInfo: text('seatCode'),
  fare: number('fare'),
  discount: number('discount'),
  surcharge: number('surcharge'),
  pickUpSurcharge: number('pickupSurcharge'),
  pickUpPriority: number('pickupPriority'),
  transitPickUpPriority: number('pickupTransferPriority'),
  transitPickUpSurcharge: number('transferSurcharge'),
  dropOffSurcharge: number('dropOffSurcharge'),
  dropOffPriority: number('dropOffPriority'),
  transitDropOffPriority: number('dropOffTransferPriority'),
  transitDropOffSurcharge: number('arriveTransferSurcharge'),
  eatingFare: number('eatingFare'),
  couponCode: text('couponCode'),
  couponValue: number('couponValue'),
  paymentType: number('paymentType'),
  paymentInfo: text('paymentInfo'),
  paymentSource: number('paymentSource'),
  tolvanPaymentInfo: text('tolvanPaymentInfo'),
  pickUpUser: text('createdUser'),
  pickUpDate: utcDate('pickupDate'),
  pickUpTime: utcTime('pickupDate'),
  pickUpInfo: text('pickupInfo'),
  pickUpTransitInfo: transitPickUp,
  pickUpPointArea: text('pickupPointArea'),
  dropOffInfo: text('dropOffInfo'),
  dropOffTransitInfo: text('dropOffTransferInfo'),
  dropOffPointArea: text('dropOffPointArea'),
  onBoardingDate: utcDate('pickupTime'),
  onBoardingTime: utcTime('pickupTime'),
  onExitingDate: utcDate('dropOffTime'),
  onExitingTime: utcTime('dropOffTime'),
  ticketSource: number('ticketSource'),
  isDeposit: number('isDeposit'),
  depositAmount: number('collectingAmount'),
  originalAmount: number('originalAmount'),
  depositInfo: text('collectingInfo'),
  // Number lets the text "1" and the value true count as well as 1. A missing value becomes NaN,
  // which equals nothing, so the ticket reads as unconfirmed.
  isConfirmed: (record) => Number(record.isOpxConfirmed) === 1,
  cancelType: number('cancelType'),
  cancelFee: number('cancelFee'),
  isShowOnBks: number('isShowOnBks'),
  rowVersion: text('rowVersion'),
  callingStatus: number('callingStatus'),
  userCharge: text('userCharge'),
  surChargeUser: text('surChargeUser'),
  totalTickets: numberOr(1)('totalTicket'),
  printStatus: number('printStatus'),
  numOfPrint: number('numOfPrint'),
  agentId: text('agentId'),
  createdType: numberOr(1)('createdType'),
  extras: text('extras'),
  fromId: later,
  fromCode: later,
  fromName: later,
  fromTime: later,
  toId: later,
  toCode: later,
  toName: later,
  toTime: later,
};

/** A ticket that cannot be read is left out; a reply that is no list is a failed one. */
function convertTicket(list: unknown): TripTicket[] | null {
  // An error object in place of the list gives null, so callers can tell a failure from a trip
  // without tickets.
  if (!Array.isArray(list)) return null;
  // The null check is needed because typeof null is "object" too. From [{ id: 1 }, null, { id: 2
  // }] tickets 1 and 2 remain, in their order.
  const readable = list.filter((record): record is ServerRecord => typeof record === 'object' && record !== null);
  // Calls convert on single records instead of using all, which would give up the whole list for
  // one broken record.
  return readable.map((record) => convert(ticket, record));
}

/**
 * A result covers a booking and not a single seat: the fare is stored as fareGroup, and seat_code
 * fills both seatGroup and seatInfo. The route comes from the trip_id and trip_name keys.
 */
const result: Fields<SearchResult> = {
  id: text('id'),
  status: number('status'),
  busOperatorStatus: number('bus_operator_status'),
  customerId: text('customer_id'),
  customerName: text('customer_name'),
  customerPhone: text('customer_phone'),
  routeId: text('trip_id'),
  routeName: text('trip_name'),
  fromId: text('from_id'),
  toId: text('to_id'),
  tripDate: localDate('trip_date'),
  tripTime: localTime('trip_date'),
  fareGroup: number('fare'),
  seatGroup: text('seat_code'),
  seatInfo: text('seat_code'),
  code: text('code'),
  bookingCode: text('booking_code'),
  extras: text('extras'),
};

/**
 * The pick-up points arrive as JSON and fall back on an empty list. The four totals are separate
 * counters of the service and are not worked out from one another.
 */
const customer: Fields<CustomerRecord> = {
  id: text('Id'),
  type: text('Type'),
  name: text('Name'),
  phone: text('Phone'),
  totalBooked: number('BookingTicket'),
  totalPaid: number('PaidTicket'),
  totalPass: number('PassTicket'),
  totalCanceled: number('CancelTicket'),
  points: jsonOr([])('PickupPointList'),
  vipType: number('VipType'),
  extras: text('extras'),
};

/**
 * KWBConverter spreads these names next to those of the other groups, where a later group with an
 * equal name would replace one of them, so new names have to be unique.
 */
export const tickets = { convertTicket, convertResult: all(result), convertCustomer: all(customer) };
