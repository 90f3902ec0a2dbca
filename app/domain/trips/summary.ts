import { JsonUtil } from '@/core/json';
/** A seat as the trip's summary has it. Whether it carries a ticket, the tickets say. */
export interface SeatState {
  fullCode: string;
  /** "free", "locked" against online customers, or one of the states of a sold seat */
  status: string;
  type: string;
}

/** How many seats an office or agent has sold. */
export interface AgentSale {
  code: string;
  total: number;
}

export interface TripSummary {
  seats: readonly SeatState[];
  free?: number;
  /** Passengers by how they get to the bus. */
  pickedUp?: number;
  byShuttle?: number;
  atOffice?: number;
  paid: readonly AgentSale[];
  booked: readonly AgentSale[];
}

type Counts = Readonly<Record<string, unknown>>;

/** The answer of the service. */
export interface ServerSummary {
  seats_by_coach?: Counts;
  pickup_tranfer?: Counts;
  detail?: Counts;
  agentByCode?: Counts;
}

interface ServerSale {
  code?: string;
  paid?: { total?: number } | null;
  unpaid?: { total?: number } | null;
}

const countOf = (value: unknown) => (value === undefined || value === null ? undefined : Number(value) || 0);

const salesOf = (agents: readonly ServerSale[], kind: 'paid' | 'unpaid'): AgentSale[] =>
  agents.flatMap(({ code = '', [kind]: sold }) => (sold ? [{ code, total: Number(sold.total) || 0 }] : []));

const seatOf = ({ fullCode, status, type }: Partial<SeatState>): SeatState => ({
  fullCode: String(fullCode),
  status: String(status),
  type: String(type ?? ''),
});

/** Seats come by coach, some lists within others; nothing without them. */
export function readSummary(data: ServerSummary | undefined): TripSummary | undefined {
  const { seats_by_coach: coaches, pickup_tranfer: ways, detail, agentByCode } = data ?? {};
  if (!coaches) return undefined;
  const agents = JsonUtil.recordsIn<ServerSale>(Object.values(JsonUtil.recordIn(agentByCode)));
  return {
    seats: JsonUtil.recordsIn<Partial<SeatState>>(Object.values(coaches).flat(Infinity)).map(seatOf),
    free: countOf(detail?.free_seat_count),
    pickedUp: countOf(ways?.total_pickup_tickets),
    byShuttle: countOf(ways?.total_transfer_tickets),
    atOffice: countOf(ways?.total_office_tickets),
    paid: salesOf(agents, 'paid'),
    booked: salesOf(agents, 'unpaid'),
  };
}

export const totalOf = (sales: readonly AgentSale[]) => sales.reduce((sum, { total }) => sum + total, 0);

const OWN_TYPE = '6';

/** Closed to online customers by hand. A lock of type "6" is the channel's own, and shows nowhere. */
export const isLockedOnline = ({ status, type }: SeatState) => status === 'locked' && type !== OWN_TYPE;

/** What can be done with seats for online customers; nothing where they differ or one cannot be told. */
export function seatLockOffer(states: readonly (SeatState | undefined)[]): 'lock' | 'unlock' | undefined {
  const are = (status: string) =>
    states.length > 0 && states.every((state) => state?.status === status && state.type !== OWN_TYPE);
  if (are('free')) return 'lock';
  return are('locked') ? 'unlock' : undefined;
}

export interface OnlineSeats {
  /** Open to online customers */
  include: string[];
  /** and closed. */
  exclude: string[];
}

/** A seat lock writes the lists of all seats of the trip. */
export function onlineSeats(
  seats: readonly SeatState[],
  changed: readonly string[],
  action: 'lock' | 'unlock',
): OnlineSeats {
  const keys = (isLocked: boolean) =>
    seats.filter(({ status }) => (status === 'locked') === isLocked).map(({ fullCode }) => fullCode);
  const without = (list: readonly string[]) => list.filter((key) => !changed.includes(key));
  const withThem = (list: readonly string[]) => [...new Set([...list, ...changed])];
  const [open, locked] = [keys(false), keys(true)];
  return action === 'lock'
    ? { include: without(open), exclude: withThem(locked) }
    : { include: withThem(open), exclude: without(locked) };
}
