/** A payment method of the company. */
export interface PaymentRecord {
  id: string;
  type: number;
  name: string;
  /** 1 active. */
  status: number;
  /** Unix seconds of the local midnight of the first valid day. */
  begin: number;
  /** Unix seconds of the local midnight of the last valid day. */
  end: number;
  detail: string;
  /** JSON text of a list of banks. */
  banks: string;
  /** JSON text of a list of {trip_id, times: [{time}]}. */
  trips: string;
  /** JSON text of an object with "isDateOfWeek" and "dateOfWeekValue". */
  extras?: string | null;
}

/** Why a ticket, a charter contract or a receipt is cancelled. */
export interface ReasonRecord {
  id: string;
  type: number;
  name: string;
  /** "OPX" tickets, "OPX_CTRACT" charter contracts, "SLX" receipts. */
  source: string;
  extras?: string | null;
}
