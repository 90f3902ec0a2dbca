/** An area or a stop. */
export interface AreaRecord {
  id: string;
  name: string;
  /** What the company calls it; empty when it uses the common name. */
  alias: string;
  cityId: string;
  districtId: string;
  isTransitArea: boolean;
  isTransitTicketArea: boolean;
  isTransitCargoArea: boolean;
  /** 1 active. */
  status: number;
  extras?: string | null;
}

/** A shift of the shuttles that bring passengers to and from the stops. */
export interface ShiftRecord {
  id: string;
  name: string;
  timeStart: string;
  timeEnd: string;
  extras?: string | null;
}
