import type { Fields } from '../../http/fields';

/** An e-ticket or e-invoice. It belongs to the tickets that its lines name, wherever those are moved. */
export interface Document {
  id: number;
  companyId: number;
  status: 'valid' | 'invalid';
  isIssued: boolean;
  items: DocumentItem[];
  /** Buyer, seller, form and sums, as the client wrote them. */
  details: Fields;
}

export interface DocumentItem extends Fields {
  ticketId: number;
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
