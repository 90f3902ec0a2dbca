/** One seat of an online booking, with what it costs. */
export interface ReceiptTicket {
  id: string;
  /** A seat key. */
  seat: string;
  fare: number;
  surcharge: number;
  discount: number;
}

/** Where and when a passenger gets on or off. */
export interface ReceiptPlace {
  /** "HH:mm" */
  time: string;
  name: string;
  /** The place that a shuttle serves; empty without one. */
  transfer: string;
}

/** What a passenger has booked online, with all its tickets. */
export interface OnlineReceipt {
  id: string;
  /** The booking's own code; `ticketCode` is that of its tickets. */
  code: string;
  ticketCode: string;
  status: number;
  isConfirmed: boolean;

  routeId: string;
  routeName: string;
  /** Names the departure, for the request of its seats. */
  tripCode: string;
  date: string;
  time: string;
  fromId: string;
  toId: string;
  pickUp: ReceiptPlace;
  dropOff: ReceiptPlace;

  phone: string;
  name: string;
  email: string;
  /** Nobody has reached the passenger yet. */
  isUncalled: boolean;
  note: string;

  /** The operator gives the seats later: until then only their number counts. */
  hasOpenSeats: boolean;
  seatCodes: readonly string[];
  /** Seats of the whole booking, cancelled ones too. */
  seatCount: number;
  ticketIds: readonly string[];
  tickets: readonly ReceiptTicket[];
  cancelled: readonly { id: string; reason: string }[];

  price: number;
  /** Who takes the money, as the operator notes it; `paymentInfo` is how the passenger pays. */
  operatorPaymentInfo: string;
  paymentInfo: string;
  isCharged: boolean;
  isDeposit: boolean;
  collectingAmount: number;
  collectingInfo: string;
  surcharge: number;
  surchargeUser: string;
  ticketSource: number;

  /** In Unix seconds. */
  createdAt: number;
  /** When the payment has to be there, as the service words it. */
  expiredTime: string;
  operatorNote: string;
  /** The operator's own code for the ticket. */
  partnerCode: string;
  updatedBy: string;
  updatedAt: string;
}

/** A seat of a trip, as the passenger of an online booking may get it. */
export interface TripSeat {
  code: string;
  /** Its seat key. */
  pattern: string;
  isFree: boolean;
}
