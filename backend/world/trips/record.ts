/** What somebody wrote about a departure. Departures that nobody touched exist in the timetable only. */
export interface Trip {
  id: number;
  companyId: number;
  routeId: number;
  date: string;
  time: string;
  name: string;
  plan: string;
  vehicle: string;
  team: string;
  /** 0 not departed, 1 departed, 2 confirmed. */
  closedStatus: number;
  /** 1 regular, 2 reinforcement, 3 cancelled. */
  statusInfo: number;
  note: string;
  description: string;
  isCustomerTrip: number;
  isCommodityTrip: number;
  isEnhanced: number;
  isContractedBus: number;
  contractedBusFrom: string;
  contractedBusTo: string;
  contractedBusNote: string;
  contractedBusMoney: number;
  /** What has been collected for the contract, and the list of payments as the client wrote it. */
  revenuesInfo: number;
  payInfo: string;
  /** Where a charter begins and ends; else the ends of the route. */
  fromArea: string;
  toArea: string;
  isSellOnline: number;
  /** Seats that only offices sell: the kind of lock by the seat's key. */
  onlineLocks: Readonly<Record<string, string>>;
}

/** A trip as a write left it. */
export interface TripChange {
  actor: string;
  action: string;
  at: string;
  trip: Trip;
}

export interface Departure {
  routeId: number;
  date: string;
  time: string;
}

/** A charter contract after somebody wrote on it. */
export interface ContractChange {
  created_at: string;
  actor: string;
  action: 'CREATE' | 'UPDATE' | 'CANCEL';
  data: object;
}
