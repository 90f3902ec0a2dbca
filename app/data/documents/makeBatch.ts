import { DateUtil } from '@/core/dates';
import { isInDoubt, quiet, readReply, tellFailure, unexpected, type Reply } from '@/core/http';
import { JsonUtil } from '@/core/json';
import { oneByOne } from '@/core/latest/inTurn';
import { KWBInvoice } from '@/core/services';
import { AppSession, keyStore, onCompanyCleared } from '@/core/session';
import type { Batch, BatchRow } from '@/domain/documents';
import type { TripRecord } from '@/domain/records';
import { isSameBus } from '@/domain/trips';
import { readBatches, tripOf } from './batches';

interface Wanted {
  action: 'print' | 'publish';
  amount: number | null;
  formId: string | number;
  size: number;
}

/** What this phone knows of the batches that its user has made for a bus. */
interface Sale {
  trip: TripRecord;
  /** Made here, or there before the first one that was. */
  known: BatchRow['id'][];
  /** Sent, and neither an answer nor the list has said whether it was made. */
  doubt?: Wanted;
}

/** The sales with a batch in doubt or under way: the app may be closed before that is settled. */
const IN_DOUBT = '@batches_in_doubt';

let sales = (JsonUtil.parseJsonString(keyStore.get(IN_DOUBT)) as Sale[] | null) ?? [];
onCompanyCleared(() => {
  sales = [];
});

const SHARED_ON = '@account_shared_on';
/**
 * Somebody else sells with the same account today: nothing tells their batches from those of this phone. It may be closed
 * and opened again meanwhile.
 */
const isShared = () => keyStore.get(SHARED_ON) === DateUtil.getCurrent();

const unknownIn = (rows: readonly BatchRow[], { known }: Sale) =>
  rows.filter(({ id, created_by: user }) => user === AppSession.userUsername && !known.includes(id));

function saleOn(trip: TripRecord, rows: readonly BatchRow[]): Sale {
  const begun = sales.find((sale) => isSameBus(sale.trip, trip));
  if (begun) return begun;
  const sale = { trip, known: rows.map(({ id }) => id) };
  sales.push(sale);
  return sale;
}

function setDoubt(sale: Sale, doubt: Wanted | undefined) {
  sale.doubt = doubt;
  keyStore.set({ [IN_DOUBT]: JSON.stringify(sales.filter((one) => one.doubt)) });
}

/** Paper tickets need their numbers and codes, which not every list tells. */
const isWhole = (row: BatchRow): row is Batch & BatchRow =>
  row.id !== undefined && (row.action === 'publish' || (row.prev_total_size !== undefined && Boolean(row.lookup_urls)));

/** The batch that was wanted, if it is the only one that this phone does not know. */
function findMade(rows: readonly BatchRow[], sale: Sale, { action, amount, size }: Wanted): Batch | undefined {
  const [row, ...others] = isShared() ? [] : unknownIn(rows, sale);
  if (!row || others.length > 0 || !isWhole(row)) return undefined;
  return [row.action, row.amount ?? null, row.size].join() === [action, amount, size].join() ? row : undefined;
}

async function send(trip: TripRecord, wanted: Wanted, sale: Sale): Promise<Reply<Batch>> {
  const { action, amount, formId, size } = wanted;
  const data = { ...tripOf(trip), amount, signature_id: formId, size };
  setDoubt(sale, wanted);
  const reply = readReply(await KWBInvoice.postBucket({ action, data }, quiet), (made) =>
    made.data?.id === undefined ? undefined : (made.data as unknown as Batch),
  );
  const listed = isInDoubt(reply) ? await readBatches(trip) : undefined;
  if (listed && !listed.ok) return reply;
  setDoubt(sale, undefined);
  const made = listed && findMade(listed.data, sale, wanted);
  return made ? { ok: true, status: 200, data: made } : reply;
}

async function make(trip: TripRecord, wanted: Wanted): Promise<Reply<Batch>> {
  const listed = await readBatches(trip);
  if (!listed.ok) return listed;
  const { data: rows } = listed;
  const sale = saleOn(trip, rows);
  const { doubt } = sale;
  const made = doubt && findMade(rows, sale, doubt);
  // Whatever else is new comes from another phone.
  if (!made && unknownIn(rows, sale).length > 0) keyStore.set({ [SHARED_ON]: DateUtil.getCurrent() });
  sale.known = [...new Set([...sale.known, ...rows.map(({ id }) => id)])];
  setDoubt(sale, undefined);
  if (made && JSON.stringify(doubt) === JSON.stringify(wanted)) return { ...listed, data: made };
  const reply = await send(trip, wanted, sale);
  if (reply.ok) sale.known.push(reply.data.id);
  return reply;
}

/**
 * Makes a batch of tickets without seats. Without an answer the trip's batches tell whether it is made, at once or before
 * the next one: its tickets must not be issued twice. A failure is told.
 */
export async function makeBatch(trip: TripRecord, wanted: Wanted): Promise<Reply<Batch>> {
  // One at a time, or one that is under way would pass for another phone's, or for the lost one.
  const reply = await oneByOne('batches', () => make(trip, wanted));
  if (!reply) return unexpected(0);
  // Also an answer without content: there may be tickets that nobody has.
  if (!reply.ok) tellFailure(reply.kind === 'unexpected' ? { ...reply, kind: 'server' } : reply);
  return reply;
}
