export interface TemplateRecord {
  id: string;
  /** 1 for templates made from a vehicle's own layout. */
  type: number;
  name: string;
  label: string;
  note: string;
  /** Packed seat layout. */
  info: string;
  lockPositions: string;
  unlockPositions: string;
  extras?: string | null;
}

export interface SeatRecord {
  id: string;
  type: number;
  name: string;
  status: number;
  detail: string;
  templateId: string;
  extras?: string | null;
}
