/** A route (`type` 1) or a trip (`type` 2) of one date; a trip's `baseId` is the id of its route. */
export interface TripRecord {
  id: string;
  code: string;
  type: number;
  name: string;
  note: string;
  alias: number;
  /** "YYYY-MM-DD" */
  date: string;
  /** "HH:mm" */
  time: string;
  fromArea: string;
  toArea: string;
  totalSeats: number;
  totalBookedSeats: number;
  totalPaidSeats: number;
  routeInfo: string;
  teamInfo: string;
  vehicleInfo: string;
  /** 0 not departed, 1 departed, 2 confirmed. */
  closeStatus: number;
  /** 1 regular, 2 reinforcement, 3 cancelled. */
  infoStatus: number;
  pickedPointsInfo: string;
  fareInfo: string;
  /** Ascending; a route without an order comes last. */
  displayOrder: number;
  mealInfo: string;
  facilityInfo: string;
  seatFacilityInfo: string;
  templateId: string;
  templateInfo: string;
  baseId: string;
  routeId: string;
  fromId: string;
  toId: string;
  isCommodityTrip: boolean;
  isCustomerTrip: boolean;
  description: string;
  /** A route's timetable: JSON text of an object keyed by departure time. */
  childInfo: string;
  /** A route's further departure times, joined by "~". */
  kidInfo: string;
  license: string;
  isEnhanced: boolean;
  isContract: boolean;
  contractFromDate: string;
  contractToDate: string;
  contractNote: string;
  contractMoney: number;
  contractRevenue: number;
  contractPayInfo: string;
  isSellOnline: boolean;
  businessType: string;
  extras: string;
  /** A departure of the timetable that the server has no trip for yet; its `id` is made up and never sent. */
  isVirtual?: boolean;
  /** When the trip reaches the chosen start area, and which one that was; known in stage selling only. */
  pickUpStopId?: string;
  pickUpDate?: string;
  pickUpTime?: string;
}

/** When a trip reaches the chosen start area, in stage selling. */
export interface StageRecord {
  id: string;
  date: string;
  time: string;
  totalBookedSeats: number;
  pickUpDate: string;
  pickUpTime: string;
  baseId: string;
  extras: string;
}

/** A pick-up or drop-off point of a stop. */
export interface PickUpPoint {
  id: string;
  name: string;
  duration: number;
  isTransit: boolean;
  extras: string;
}

export interface JourneyRecord {
  id: string;
  name: string;
  /** JSON text of a list. */
  times: string;
  extras: string;
}

/** A range of paper or invoice numbers; the text it is read from may hold fewer fields. */
export interface SerialRange {
  from: string;
  to?: string;
  id?: string;
}
