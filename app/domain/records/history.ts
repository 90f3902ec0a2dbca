export interface TripHistoryEntry {
  user: string;
  status: string;
  action: string;
  date: string;
  time: string;
  info: Record<string, unknown>;
  extras: string;
}

export interface TicketHistoryEntry {
  user: string;
  date: string;
  time: string;
  info: Record<string, unknown>;
  extras: string;
}

/** An entry of the phone's own history table. */
export interface HistoryRecord {
  id: string;
  type: number;
  name: string;
  date: string;
  time: string;
  data: string;
  isSync: boolean;
  extras?: string | null;
}

/** A change of a charter contract, and what it held afterwards. */
export interface ContractHistoryEntry {
  user: string;
  action: string;
  date: string;
  time: string;
  info: Readonly<Record<string, unknown>>;
}
