/** What is known of a passenger from earlier trips. */
export interface CustomerRecord {
  id: string;
  type: string;
  name: string;
  phone: string;
  totalBooked: number;
  totalPaid: number;
  totalPass: number;
  totalCanceled: number;
  /** JSON text of the earlier pick-up and drop-off places. */
  points: string;
  vipType: number;
  extras: string;
}

/** How a phone call to a passenger ended. */
export interface CallingStatus {
  id: number;
  name: string;
  /** 1 reached, -1 failed, 0 not called. */
  status: number;
  style: {
    textColor: string;
    backgroundColor: string;
    borderRadius: number;
    borderWidth?: number;
    borderColor?: string;
  };
  isDisplay?: boolean;
  isDefault?: boolean;
  extras?: string;
}
