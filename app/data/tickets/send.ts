import { isInDoubt, overlayOnly, readReply, type Reply } from '@/core/http';
import { KWBOpx } from '@/core/services';
import { SessionStore } from '@/data/stores';
import { isWritten, tripQuery, type TicketEntry } from '@/domain/tickets';

interface ServerTicket {
  id?: unknown;
  status?: unknown;
}

/** The status of each changed ticket, in the order of the changes. */
type Written = readonly number[];

/** Tickets whose last change is in doubt. */
let doubted: ReadonlySet<string> = new Set();

/** What an earlier press has written, though its answer got lost. */
export async function findWritten(changes: readonly TicketEntry[]): Promise<Written | undefined> {
  const { trip } = SessionStore;
  if (!trip || !changes.some(({ id }) => doubted.has(id))) return undefined;
  const reply = await KWBOpx.getTicket(tripQuery(trip), overlayOnly);
  const found = readReply(reply, ({ data }) => {
    const tickets = new Map((data?.tickets as ServerTicket[]).map((ticket) => [String(ticket.id), ticket]));
    return changes.map((change) => ({ change, ticket: tickets.get(change.id) }));
  });
  if (!found.ok || !found.data.every(({ change, ticket }) => ticket && isWritten(change, { ...ticket })))
    return undefined;
  return found.data.map(({ ticket }) => Number(ticket?.status));
}

/**
 * Sends changes of tickets: all of them or none. Pressed again after an answer that got lost, a change that was made
 * counts as done, and is not taken for a colleague's.
 */
export async function sendChanges(changes: readonly TicketEntry[]): Promise<Reply<Written>> {
  const written = await findWritten(changes);
  doubted = new Set();
  if (written) return { ok: true, status: 200, data: written };
  const reply = await KWBOpx.putTicket({ tickets: changes });
  if (isInDoubt(reply)) doubted = new Set(changes.map(({ id }) => id));
  return readReply(reply, ({ data }) => {
    const tickets = data?.ticket_detail;
    return Array.isArray(tickets) ? tickets.map(({ Status }: { Status?: unknown }) => Number(Status)) : [];
  });
}
