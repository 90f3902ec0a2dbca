export interface VehicleRecord {
  id: string;
  phone: string;
  license: string;
  /** Packed seat layout, read as a seat template's `info`. */
  template: string;
  unlockPositions: string;
  driverIds: string;
  assistantIds: string;
  extras?: string | null;
}
