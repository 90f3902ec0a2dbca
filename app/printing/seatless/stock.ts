import { readBatches, readSeatlessForms } from '@/data/documents';
import type { TripRecord } from '@/domain/records';
import { tripKey } from '@/domain/trips';
import { useLoad } from '@/ui/load';

/** The forms on which a trip's tickets without a seat are written, and the batches that were made of them. */
export function useStock(trip: TripRecord) {
  const forms = useLoad(tripKey(trip), () => readSeatlessForms(trip));
  const batches = useLoad(tripKey(trip), () => readBatches(trip));
  return { trip, forms, known: forms.data ?? { eTickets: [], papers: [] }, batches };
}

export type Stock = ReturnType<typeof useStock>;
