/** The signed-in company's own settings record. */
export interface CompanyInfo {
  id: string;
  type: number;
  name: string;
  fullName: string;
  address: string;
  phone: string;
  hotline: string;
  /** Printed on receipts. */
  policy: string;
  vTypeId: string;
  /** One character per departure condition. */
  exportConditions: string;
  extras: string;
  timeHiddenInfo: string;
  /** Unit of `timeHiddenInfo`: "D" days, "H" hours, "M" minutes. */
  timeTypeHiddenInfo: string;
  isHiddenTicketInfo: string;
  isHiddenCustomerInfo: string;
}

/** An operator company in the list that the maker's own staff choose from. */
export interface CompanyRecord {
  id: string;
  type: number;
  name: string;
  fullName: string;
  address: string;
  vTypeId: string;
  extras?: string | null;
}
