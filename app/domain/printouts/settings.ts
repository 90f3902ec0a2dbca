type Switches<Name extends string> = Partial<Record<Name, boolean>>;

export interface Logo {
  uri: string;
  width: number;
  height: number;
}

/** How a user's receipts differ from the common one. What is missing changes nothing. */
export interface TicketPrintSettings extends Switches<
  | 'disabledKWB'
  | 'disabledPickUpUser'
  | 'disabledDescription'
  | 'disabledLicense'
  | 'disabledFare'
  | 'enabledEachFare'
  | 'disabledTotalFare'
  | 'disabledDiscount'
  | 'disabledCouponValue'
  | 'disabledCouponCode'
  | 'enabledNote'
  | 'showOnBoardingTime'
  | 'enabledLogo'
  | 'isSeparator'
  | 'disabledCode'
  | 'enabledName'
  | 'disabledCustomerName'
  | 'disabledCustomerPhone'
  | 'disabledStatus'
  | 'disabledName'
  | 'disabledDate'
  | 'disabledTime'
  | 'disabledTemplate'
  | 'disabledSeat'
  | 'disabledPickUp'
  | 'disabledDropOff'
  | 'disabledStaff'
  | 'enabledStaff'
> {
  companyNameOrFullname?: string;
  /** A highlighted line. */
  label?: string;
  agentInfo?: string;
  agentPhone?: string;
  agentAddress?: string;
  policy?: string;
  companyLogo?: Logo;
  labelFare?: string;
  labelEachFare?: string;
  note?: string;
  /** HTML */
  info?: string;
}

/** The same for the slips of shuttle drivers. */
export interface TransitPrintSettings extends Switches<
  | 'disabledLine'
  | 'disabledRowDateTime'
  | 'disabledTime'
  | 'disabledDate'
  | 'disabledCustomerName'
  | 'disabledCustomerPhone'
  | 'disabledCode'
  | 'disabledSeat'
  | 'disabledPickUp'
  | 'disabledLicense'
  | 'disabledNote'
  | 'disabledPolicy'
  | 'disabledKWB'
> {
  companyLogo?: Logo;
  companyNameOrFullname?: string;
  label?: string;
  /** What trips are called, by the ids of their routes. */
  tripNames?: Record<string, string>;
  labelTime?: string;
  labelDate?: string;
  labelCustomerName?: string;
  labelCustomerPhone?: string;
  labelSeat?: string;
  labelLicense?: string;
  policy?: string;
}
