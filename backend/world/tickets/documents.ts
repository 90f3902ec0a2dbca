import type { Fields } from '../../http/fields';
import type { Departure } from '../trips/record';

export type DocumentKind = 'eTicket' | 'bill';

/** An e-ticket or e-invoice. It belongs to the tickets that its lines name, wherever those are moved. */
export interface Document {
  id: number;
  companyId: number;
  kind: DocumentKind;
  status: 'valid' | 'invalid';
  isIssued: boolean;
  items: DocumentItem[];
  /** Buyer, seller, form and sums, as the client wrote them. */
  details: Fields;
}

export interface DocumentItem extends Fields {
  ticketId: number;
}

/** A batch of tickets without a seat. */
export interface Bucket {
  id: number;
  companyId: number;
  departure: Departure;
  action: 'print' | 'publish';
  /** What each costs; null for e-tickets, whose form says so. */
  amount: number | null;
  size: number;
  /** E-tickets that the tax office does not take. */
  failed: number;
  createdBy: string;
  /** The number of its first ticket on the trip. */
  firstNumber: number;
  /** How often somebody asked how far it is. */
  reads: number;
}

/** A passenger's ride in the shuttle before or after the trip. */
export interface TransferRequest {
  id: number;
  ticketId: number;
  isPickup: boolean;
  /** 0 while nobody is assigned. */
  vehicleId: number;
  driverId: number;
}
