import { DateUtil, TimeUtil } from '@/core/dates';
import { AppSession } from '@/core/session';
import type { ReasonRecord, TicketRecord } from '@/domain/records';
import type { TicketEntry } from '@/domain/tickets';
import { feeOf, type Fee } from './fee';

export interface Terms {
  fee: Fee;
  reason: ReasonRecord;
  note: string;
}

const CANCELLED = 3;

/** What cancels tickets. The versions are those of the moment the form was opened: newer changes are not overwritten. */
export function cancellation(tickets: readonly TicketRecord[], { fee, reason, note }: Terms): TicketEntry[] {
  const common = {
    cancel_type: String(reason.type),
    cancel_info: note,
    canceled_agent_id: AppSession.userInfo.agentId,
    canceled_user: AppSession.userUsername,
    canceled_date: `${TimeUtil.getCurrent()} ${DateUtil.convertServer(DateUtil.getCurrent())}`,
    status: CANCELLED,
    trip_alias: 0,
  };
  return tickets.map((ticket) => ({
    id: ticket.id,
    row_version: ticket.rowVersion,
    cancel_fee: feeOf(ticket, fee),
    ...common,
  }));
}
