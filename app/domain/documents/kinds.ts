import { Right } from '@/core/rights';
import type { ETicketForm, TripSerial } from '@/domain/company';
import type { TripRecord } from '@/domain/records';

/** Passengers get an e-ticket or an e-invoice: the same work under two sets of names. */
export interface DocumentKind {
  name: 'eTicket' | 'bill';
  /** What the seller calls it. */
  word: string;
  /** Issues and prints it. */
  right: Right;
  /** What the sellers' tax codes that may issue it are marked with. */
  sellers: string;
  /** Under which the forms of a trip are asked for. */
  feature: number;
  suggested: 'signatureId' | 'billSignatureId';
  stages: keyof Pick<TripSerial, 'info' | 'billInfo'>;
  /** The form's fields that go into the document. */
  form: {
    name: 'displayName' | 'billSignature';
    number: 'denominator' | 'billDenominator';
    taxRate: 'taxRate' | 'billTaxRate';
  };
  /** Where no form is meant for the trip, the seller chooses among these. */
  isOffered: (form: ETicketForm) => boolean;
  /** Names its lines. */
  template: string;
}

const isOneOf = (value: unknown, ...allowed: readonly number[]) => allowed.includes(Number(value));

export const documentKinds = {
  eTicket: {
    name: 'eTicket',
    word: 'vé',
    right: Right.ISSUE_E_TICKET,
    sellers: '5',
    feature: 1,
    suggested: 'signatureId',
    stages: 'info',
    form: { name: 'displayName', number: 'denominator', taxRate: 'taxRate' },
    isOffered: ({ appliedFeatures }) => isOneOf(appliedFeatures, 1, 3, 5, 7),
    template: 'ticket',
  },
  bill: {
    name: 'bill',
    word: 'hóa đơn',
    right: Right.ISSUE_INVOICE,
    sellers: '1',
    feature: 4,
    suggested: 'billSignatureId',
    stages: 'billInfo',
    form: { name: 'billSignature', number: 'billDenominator', taxRate: 'billTaxRate' },
    isOffered: ({ billSignature, appliedFeatures, billAppliedFor }) =>
      Boolean(billSignature) && isOneOf(appliedFeatures, 4, 5, 6, 7) && isOneOf(billAppliedFor, 1, 3),
    template: 'ticket_requested',
  },
} as const satisfies Record<DocumentKind['name'], DocumentKind>;

/** Trips of other business types issue bills instead. */
export const isETicketTrip = ({ businessType }: Pick<TripRecord, 'businessType'>) =>
  !businessType || ['1', '3'].includes(businessType);

export const documentKindOf = (trip: Pick<TripRecord, 'businessType'>): DocumentKind =>
  documentKinds[isETicketTrip(trip) ? 'eTicket' : 'bill'];
