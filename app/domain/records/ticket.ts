/** The sale of one seat on one stretch of a trip. Trip times are the wall times of the trip, whatever the phone's zone. */
export interface TicketRecord {
  id: string;
  code: string;
  serial: string;
  bookingCode: string;
  discountType: string;
  status: number;
  boardingStatus: number;
  note: string;
  sNote: string;
  routeId: string;
  tripCode: string;
  tripName: string;
  tripDate: string;
  tripTime: string;
  /** When the ticket was made, in Unix seconds. */
  isPrgSortedDate: number;
  fromArea: string;
  toArea: string;
  lastMovedDate: string;
  agentInfo: string;
  callerInfo: string;
  customerInfo: string;
  seatInfo: string;
  fare: number;
  discount: number;
  surcharge: number;
  pickUpSurcharge: number;
  pickUpPriority: number;
  transitPickUpPriority: number;
  transitPickUpSurcharge: number;
  dropOffSurcharge: number;
  dropOffPriority: number;
  transitDropOffPriority: number;
  transitDropOffSurcharge: number;
  eatingFare: number;
  couponCode: string;
  couponValue: number;
  paymentType: number;
  paymentInfo: string;
  paymentSource: number;
  tolvanPaymentInfo: string;
  pickUpUser: string;
  pickUpDate: string;
  pickUpTime: string;
  pickUpInfo: string;
  pickUpTransitInfo: string;
  pickUpPointArea: string;
  dropOffInfo: string;
  dropOffTransitInfo: string;
  dropOffPointArea: string;
  onBoardingDate: string;
  onBoardingTime: string;
  onExitingDate: string;
  onExitingTime: string;
  ticketSource: number;
  isDeposit: number;
  depositAmount: number;
  originalAmount: number;
  depositInfo: string;
  isConfirmed: boolean;
  cancelType: number;
  cancelFee: number;
  /** 1 keeps a cancelled ticket on the seat map. */
  isShowOnBks: number;
  /** Goes back with every change, so that a colleague's newer change is not overwritten. */
  rowVersion: string;
  callingStatus: number;
  userCharge: string;
  surChargeUser: string;
  totalTickets: number;
  printStatus: number;
  numOfPrint: number;
  agentId: string;
  createdType: number;
  extras: string;
}

/** A ticket placed on its trip: its two stops, and when the trip reaches them. */
export interface TripTicket extends TicketRecord {
  fromId: string;
  fromCode: string;
  fromName: string;
  fromTime: string;
  toId: string;
  toCode: string;
  toName: string;
  toTime: string;
}

/** A ticket found by phone, code or name. */
export interface SearchResult {
  id: string;
  status: number;
  busOperatorStatus: number;
  customerId: string;
  customerName: string;
  customerPhone: string;
  routeId: string;
  routeName: string;
  fromId: string;
  toId: string;
  tripDate: string;
  tripTime: string;
  fareGroup: number;
  seatGroup: string;
  seatInfo: string;
  code: string;
  bookingCode: string;
  extras: string;
}
