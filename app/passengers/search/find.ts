import { quiet, readReply, type Reply } from '@/core/http';
import { isGranted } from '@/core/permissions';
import { Right } from '@/core/rights';
import { KWBSearch, type Params } from '@/core/services';
import { AppSession } from '@/core/session';
import { readKeyword, type Keyword } from '@/core/text';
import { KWBConverter } from '@/data/records';
import { readRoutes } from '@/data/tickets';
import type { SearchResult } from '@/domain/records';
import { calculatorFinalFare, toResult } from '@/domain/tickets';
import { readParts, type TicketPart } from './parts';

/** A booking that was found. */
export interface Booking extends SearchResult {
  ids: readonly string[];
  parts: readonly TicketPart[];
  price: number;
}

export interface Period {
  from: string;
  to: string;
}

function common({ from, to }: Period): Params {
  const { companyId, agentId = '' } = AppSession.userInfo;
  return {
    comp_id: companyId,
    start_date: `${from} 00:00:00`,
    end_date: `${to} 23:59:59`,
    is_show_on_bks: 1,
    ...(isGranted(Right.SEES_OWN_TICKETS_ONLY) && { created_user: AppSession.userUsername }),
    ...(!isGranted(Right.VIEW_OTHER_AGENTS) && { agent_id: agentId }),
  };
}

/** Ticket codes have up to six characters, longer ones belong to a whole booking. */
const byCode = (code: string) => (code.length > 6 ? { booking_code: code } : { code });

const requests: Readonly<Record<Keyword['kind'], (text: string, period: Period) => Promise<Reply<unknown>>>> = {
  phone: (phone, period) => KWBSearch.getTicketByPhone({ ...common(period), phone }, quiet),
  code: (text, period) => KWBSearch.getTicketByCode({ ...common(period), ...byCode(text.toUpperCase()) }, quiet),
  name: (name, period) => KWBSearch.getTicketByName({ ...common(period), customer_name: name }, quiet),
};

/** The sum that the search gives stands in where the parts cannot be read. */
function withParts(result: SearchResult, parts: ReadonlyMap<string, TicketPart>): Booking {
  const ids = result.id.split('~');
  const own = ids.flatMap((id) => parts.get(id) ?? []);
  const sum = own.reduce((total, part) => total + calculatorFinalFare({ ...part, status: result.status }), 0);
  return { ...result, ids, parts: own, price: sum || result.fareGroup || 0 };
}

/** The bookings of a phone number, a code or a name that depart in the period, the nearest departures first. */
export async function findBookings(typed: string, period: Period): Promise<Reply<readonly Booking[]>> {
  const keyword = readKeyword(typed);
  if (!keyword) return { ok: true, status: 200, data: [] };
  const [routes, reply] = await Promise.all([readRoutes(), requests[keyword.kind](keyword.text, period)]);
  if (!routes.ok) return routes;
  const found = readReply(reply, (records) =>
    toResult(KWBConverter.convertResult(records) ?? [], routes.data, Date.now()),
  );
  if (!found.ok) return found;
  const parts = await readParts(found.data.flatMap(({ id }) => id.split('~')));
  return { ...found, data: found.data.map((result) => withParts(result, parts)) };
}
