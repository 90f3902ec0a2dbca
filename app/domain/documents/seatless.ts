import type { ETicketForm } from '@/domain/company';
import { getFares } from '@/domain/packed';
import type { TripRecord } from '@/domain/records';

/** A batch of tickets without seats, as its service made it. */
export interface Batch {
  id: string | number;
  size: number;
  /** Where each ticket can be looked up. */
  lookup_urls?: readonly string[] | null;
  /** Tickets of the trip before it. */
  prev_total_size?: number;
  created_by?: string;
  /** None for e-tickets: their form says what they cost. */
  amount?: number | null;
}

export interface BatchRow extends Partial<Batch> {
  action?: string;
  printed_count?: number;
}

/** Everything that a seat of the trip may cost, each amount once. */
export function tripFares({ fareInfo }: Pick<TripRecord, 'fareInfo'>): number[] {
  const fares = getFares(fareInfo);
  const amounts = [
    ...fares.flatMap(({ groups }) => groups.map(({ amount }) => amount)),
    ...fares.map((fare) => fare.amount),
  ];
  return [...new Set(amounts)].filter(Boolean);
}

const sum = (rows: readonly BatchRow[], field: 'size' | 'printed_count') =>
  rows.reduce((total, row) => total + (Number(row[field]) || 0), 0);

/** How many tickets without seats a trip has, of each kind. */
export function seatlessCounts(rows: readonly BatchRow[]) {
  const isETicket = ({ amount }: BatchRow) => amount === null || amount === undefined;
  const printed = rows.filter(({ action }) => action === 'print');
  const published = rows.filter((row) => row.action === 'publish' && isETicket(row));
  return {
    eTickets: sum(printed.filter(isETicket), 'size') + sum(published, 'printed_count'),
    papers: sum(
      printed.filter((row) => !isETicket(row)),
      'size',
    ),
  };
}

interface Issued {
  trip: TripRecord;
  form: ETicketForm;
  isETicket: boolean;
  companyId: string;
}

const areaText = (name: string) => `1~1780|16|AREA|${name}`;

function endsOf({ trip, form, isETicket }: Issued): readonly [from: string, to: string] {
  if (isETicket) return [form.fromArea ?? '', form.toArea ?? ''];
  const [from = '', to = ''] = trip.name.split('-').map((part) => part.trim());
  return [from, to];
}

/** The tickets of a batch as the print page takes them. */
export function seatlessTickets(batch: Batch, issued: Issued) {
  const { trip, form, isETicket, companyId } = issued;
  const [from, to] = endsOf(issued);
  const moment = `${trip.date}T${trip.time}:00.000Z`;
  return Array.from({ length: batch.size }, (_, index) => {
    const lookupUrl = batch.lookup_urls?.[index] ?? '';
    const code = lookupUrl.split('=')[1] ?? '';
    return {
      type: 1,
      code,
      tripDate: moment,
      pickupDate: moment,
      issueDate: moment,
      seatCode: `${(batch.prev_total_size ?? 0) + index + 1}|1|1|1`,
      fare: isETicket ? form.fare : batch.amount,
      compId: companyId,
      fromArea: areaText(from),
      toArea: areaText(to),
      tripIdName: `${from} - ${to}`,
      createdUser: batch.created_by,
      firstUserUpdated: batch.created_by,
      signature: form.id,
      pickupInfo: from,
      dropOffInfo: to,
      tripId: trip.id,
      status: 1,
      finalFare: batch.amount,
      invoice: { form: form.denominator, sellerTaxCode: form.taxCode, seq: null, lookupUrl, transactionId: code },
    };
  });
}
