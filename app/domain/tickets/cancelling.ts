import { DateUtil } from '@/core/dates';
import { TicketStatus, type TicketRecord } from '@/domain/records';
import { wallClock } from '@/domain/trips';
import { isHeld } from './gates';
import type { TicketEntry } from './outcomes';

/** Who cancels, and when. */
export interface CancelContext {
  user: { agentId?: string };
  userName: string;
  /** Unix milliseconds */
  now: number;
}

interface Cancellation {
  fee: number;
  /** The type of the reason. */
  type: string;
  info: string;
}

/** The write that cancels one ticket. */
export const cancelWrite = (
  { id, rowVersion }: Pick<TicketRecord, 'id' | 'rowVersion'>,
  { fee, type, info }: Cancellation,
  { user, userName, now }: CancelContext,
): TicketEntry => {
  const { date, time } = wallClock(now);
  return {
    id,
    row_version: rowVersion,
    cancel_fee: fee,
    cancel_type: type,
    cancel_info: info,
    canceled_agent_id: user.agentId,
    canceled_user: userName,
    canceled_date: `${time} ${DateUtil.convertServer(date)}`,
    status: TicketStatus.CANCELLED,
    trip_alias: 0,
  };
};

/** The `tickets` of the request that frees seats: a held one has no reason to give. */
export const freeingWrites = (tickets: readonly TicketRecord[], context: CancelContext) =>
  tickets.map((ticket) => cancelWrite(ticket, { fee: 0, type: isHeld(ticket) ? '4' : '1', info: '' }, context));
