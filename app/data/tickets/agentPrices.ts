import { Toast } from '@/core/dialogs';
import { inBlocks, overlayOnly, quiet, readReply, together, type CallFlags, type Reply } from '@/core/http';
import { KWBComi } from '@/core/services';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { KWBDatabase, PaymentHandler } from '@/data/database';
import { SessionStore } from '@/data/stores';
import { isAgentDeposit, PaymentType } from '@/domain/payments';
import type { TripRecord } from '@/domain/records';
import {
  agentAmounts,
  agentSeat,
  pricePreview,
  type AgentAmounts,
  type AgentSeat,
  type PayingAgent,
  type TicketEntry,
  type Write,
} from '@/domain/tickets';

interface Preview {
  discount?: { value?: number | string };
}

const MOST_SEATS = 20;

/** What an agent keeps of each of some seats. */
const readCommissions = async (
  trip: Pick<TripRecord, 'baseId' | 'date' | 'time'>,
  seats: readonly AgentSeat[],
  agentId: string,
  flags: CallFlags,
): Promise<Reply<readonly number[]>> =>
  readReply(await KWBComi.getDiscountPreview(pricePreview(trip, seats, agentId), flags), ({ data }) => {
    const commissions = (data as Preview[]).map(({ discount }) => Number(discount?.value) || 0);
    return commissions.length < seats.length ? undefined : commissions.slice(0, seats.length);
  });

/** What agents owe for seats, and what the company collects for them, by ticket id: the only way to an agent's price. */
export async function readAgentAmounts(
  trip: Pick<TripRecord, 'baseId' | 'date' | 'time'>,
  seats: readonly AgentSeat[],
  flags: CallFlags = quiet,
): Promise<Reply<ReadonlyMap<string, AgentAmounts>>> {
  const ids = [...new Set(seats.flatMap(({ agent }) => agent?.id ?? []))];
  const replies = await together(
    ...ids.map(async (id) => {
      const blocks = inBlocks(seats, MOST_SEATS).map((block) => readCommissions(trip, block, id, flags));
      return readReply(await together(...blocks), (commissions) => commissions.flat());
    }),
  );
  return readReply(replies, (commissions) =>
    agentAmounts(seats, new Map(commissions.map((each, index) => [ids[index] ?? '', each]))),
  );
}

/** Who pays as an agent on a trip, unless agents pay there in another way than from a deposit. */
export function payingAgent(trip: TripRecord, id: string): PayingAgent | undefined {
  const { route = trip } = SessionStore;
  const method = PaymentHandler.getPaymentByRouteOrTrip(route, trip).find(({ type }) => type === PaymentType.AGENT);
  if (method && !isAgentDeposit(method)) return undefined;
  return KWBDatabase.read('AgentSchema', { field: 'id', comparison: 'equals', value: id })[0] ?? { id };
}

/** The entries of a payment with what the user's agent owes for them. Without an answer nothing may be paid: it is told. */
export async function withAgentPrices({
  tickets,
  unpriced = [],
}: Pick<Write, 'tickets' | 'unpriced'>): Promise<readonly TicketEntry[] | undefined> {
  const { trip } = SessionStore;
  const agent = trip && payingAgent(trip, AppSession.userInfo.agentId ?? '');
  if (!trip || !agent || unpriced.length === 0) return tickets;
  const reply = await readAgentAmounts(
    trip,
    unpriced.map((ticket) => agentSeat(ticket, agent)),
    overlayOnly,
  );
  if (!reply.ok) {
    Toast.show(strings('error_unknown_original_amount'));
    return undefined;
  }
  return tickets.map((entry) => {
    const amounts = reply.data.get(entry.id);
    return amounts
      ? { ...entry, original_amount: amounts.originalAmount, collecting_amount: amounts.depositAmount }
      : entry;
  });
}
