/** A ticket office of the company. */
export interface OfficeRecord {
  id: string;
  type: number;
  code: string;
  name: string;
  address: string;
  phone: string;
  extras?: string | null;
}

/** An agent that sells the company's tickets. */
export interface AgentRecord extends OfficeRecord {
  baseCommission: number;
  baseCommissionUnit: number;
  cargoCommission: number;
  cargoCommissionUnit: number;
  depositStatus: number;
  depositWarning: number;
  availableFund: number;
  currentBalance: number;
  cancellationTimeDefault: number;
  moneyCollector: number;
}
