import { gapsIn, quiet, readReply, sentList, together, type CallFlags, type Reply } from '@/core/http';
import { KWBOpx, KWBSearch } from '@/core/services';
import { AppSession } from '@/core/session';
import { KWBConverter } from '@/data/records';
import { searchParameters, type ReceiptQuery } from '@/domain/onlineBookings';
import type { OnlineReceipt } from '@/domain/records';

export const PAGE = 10;

/** Online bookings as they are now, by their codes; those that the service does not know are missing. */
export async function readReceipts(
  codes: readonly string[],
  flags: CallFlags = quiet,
): Promise<Reply<OnlineReceipt[]>> {
  if (codes.length === 0) return { ok: true, status: 200, data: [] };
  const reply = await KWBOpx.getBookingCode({ list_booking_code: codes }, flags);
  return readReply(reply, ({ data }) =>
    KWBConverter.convertOnlineReceipt(sentList(data))?.sort((a, b) => codes.indexOf(a.code) - codes.indexOf(b.code)),
  );
}

/** How many online bookings there are. */
export async function countReceipts(query: ReceiptQuery): Promise<Reply<number>> {
  const asked = { ...searchParameters(query, AppSession.userInfo.companyId), num_of_row: 1 };
  return readReply(await KWBSearch.getStatus(asked, quiet), ({ data }) => Number(data?.total_count) || 0);
}

interface Found {
  codes: readonly string[];
  /** There may be a next page. Bookings that came as nothing have taken their place on this one. */
  isFull: boolean;
}

async function findPage(query: ReceiptQuery, page: number): Promise<Reply<Found>> {
  const asked = { ...searchParameters(query, AppSession.userInfo.companyId), page, num_of_row: PAGE };
  return readReply(await KWBSearch.getBookingCode(asked, quiet), ({ data }) => {
    const found = data && sentList<{ booking_code?: unknown }>(data.booking ?? []);
    return (
      found && {
        codes: found.flatMap(({ booking_code: code }) => (code ? [String(code)] : [])),
        isFull: found.length + gapsIn(found) >= PAGE,
      }
    );
  });
}

async function readPage(query: ReceiptQuery, page: number) {
  const found = await findPage(query, page);
  if (!found.ok) return found;
  const { codes, isFull } = found.data;
  return readReply(await readReceipts(codes), (receipts) => ({ receipts, codes, isFull }));
}

/** Of many pages one fails easily, and would take all others away: where another one has come it is asked for again. */
async function readEach(query: ReceiptQuery, numbers: readonly number[]) {
  const replies = await Promise.all(numbers.map(async (page) => ({ page, reply: await readPage(query, page) })));
  const hasCome = replies.some(({ reply }) => reply.ok);
  return together(...replies.map(async ({ page, reply }) => (reply.ok || !hasCome ? reply : readPage(query, page))));
}

export interface ReceiptPages {
  receipts: readonly OnlineReceipt[];
  /** The last page that was read, from 1 on. */
  last: number;
  /** What the search has named on it. */
  codes: readonly string[];
  hasMore: boolean;
  /** How many the search has in all, and how many of these nobody has called yet. */
  total: number;
  uncalled: number;
}

/** Some pages that follow each other, with the counts that stand beside them. */
export async function readPages(query: ReceiptQuery, first: number, last: number): Promise<Reply<ReceiptPages>> {
  const numbers = Array.from({ length: last - first + 1 }, (_, index) => first + index);
  const replies = await together(
    countReceipts(query),
    countReceipts({ ...query, isUncalled: true }),
    readEach(query, numbers),
  );
  return readReply(replies, ([total, uncalled, pages]) => ({
    receipts: pages.flatMap(({ receipts }) => receipts),
    codes: pages.at(-1)?.codes ?? [],
    hasMore: pages.at(-1)?.isFull ?? false,
    last,
    total,
    uncalled,
  }));
}
