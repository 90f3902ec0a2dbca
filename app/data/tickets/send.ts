import { askUser } from '@/core/dialogs';
import { isInDoubt, overlayOnly, readReply, tellFailure, type Failure, type Reply } from '@/core/http';
import { KWBOpx } from '@/core/services';
import { AppSession, sameCompany } from '@/core/session';
import { readTickets, SessionStore, TicketStore, type ServerTicket } from '@/data/stores';
import { TicketStatus } from '@/domain/records';
import { isWritten, type TicketEntry } from '@/domain/tickets';
import type { TripIdentity } from '@/domain/trips';
import { promisesSeats, refuseIfCancelled, takesMoney } from './cancelledTrip';

interface TicketWrite<Written> {
  /** Where the tickets are once it is done. */
  trip?: TripIdentity;
  /** Shows no dialog: what a failure means may be known only when the tickets have been read. */
  send: () => Promise<Reply<Written>>;
  /** Reads the tickets that tell whether it was done, if not those of the trip. */
  read?: () => Promise<Reply<readonly ServerTicket[]>>;
  /** What the write has made of these tickets; nothing when it was not carried out. */
  find: (tickets: readonly ServerTicket[]) => Written | undefined;
  /** A user who left before the answer came may press again: a refusal can be about what the first press has done. */
  mayBeDone?: boolean;
  /** Tells the user of a failure, and may wait until it is read. */
  tell?: (failure: Failure) => unknown;
}

type Finding<Written> = { written?: Written } | 'unknown';

async function lookFor<Written>(write: TicketWrite<Written>, failure: Failure): Promise<Finding<Written>> {
  const { trip, read = trip && (() => readTickets(trip, overlayOnly)) } = write;
  if (!read) return {};
  const { generation } = AppSession;
  const found = readReply(await read(), (tickets) => ({ written: write.find(tickets) }));
  if (found.ok) return found.data;
  if (!isInDoubt(failure)) return {};
  const isAsked = generation === AppSession.generation && found.kind !== 'unauthorised';
  return isAsked && (await askUser('message_alert_unknown_outcome', 'button_look_again'))
    ? lookFor(write, failure)
    : 'unknown';
}

/** After a new sign-in or a change of company, nothing goes on with what was asked before. */
const notAsked = { ok: false, kind: 'unauthorised', status: 0, code: '', message: '' } as const;

/**
 * Every write of tickets. One without an answer is neither done nor refused: the tickets tell which, and it is never
 * sent again by itself. A failure is told here.
 */
export async function sendTickets<Written>(write: TicketWrite<Written>): Promise<Reply<Written>> {
  const isCurrent = sameCompany();
  const reply = await write.send();
  if (!isCurrent()) return notAsked;
  if (reply.ok) return reply;
  const isOpen = isInDoubt(reply) || (write.mayBeDone && reply.kind === 'refused');
  const finding = isOpen ? await lookFor(write, reply) : {};
  if (!isCurrent()) return notAsked;
  if (finding === 'unknown') return reply;
  if (finding.written !== undefined) return { ok: true, status: 200, data: finding.written };
  await (write.tell ?? tellFailure)(reply);
  // A colleague's change may be the reason: the next press works with what the tickets say now.
  if (reply.kind !== 'unauthorised') void TicketStore.reloadTicket();
  return reply;
}

/** The status of each changed ticket. */
type Statuses = readonly number[];

/** All or none are written, so the tickets that are still on the trip speak for the others. */
function findChanges(changes: readonly TicketEntry[], tickets: readonly ServerTicket[]): Statuses | undefined {
  const byId = new Map(tickets.map((ticket) => [String(ticket.id), ticket]));
  const found = changes.flatMap((change) => {
    const ticket = byId.get(change.id);
    return ticket ? [{ change, ticket }] : [];
  });
  const isDone =
    found.length > 0 && found.every(({ change, ticket }) => isWritten(change, ticket, AppSession.userUsername));
  return isDone ? found.map(({ ticket }) => Number(ticket.status)) : undefined;
}

/** Those that are no longer where they were selected: cancelled ones, and cancelled ones that are restored. */
const takenAwayBy = (changes: readonly TicketEntry[]) =>
  new Set(
    changes
      .filter(({ status, migrate }) => status === TicketStatus.CANCELLED || migrate !== undefined)
      .map(({ id }) => id),
  );

/** Changes tickets: all of them or none. `trip` is the one that they are on afterwards. */
export async function sendChanges(
  changes: readonly TicketEntry[],
  trip: TripIdentity | undefined = SessionStore.trip,
  tell?: TicketWrite<Statuses>['tell'],
): Promise<Reply<Statuses>> {
  const refusal = promisesSeats(changes) ? await refuseIfCancelled(trip) : undefined;
  if (refusal) {
    await (tell ?? tellFailure)(refusal);
    return refusal;
  }
  const reply = await sendTickets<Statuses>({
    trip,
    send: async () =>
      readReply(await KWBOpx.putTicket({ tickets: changes }, overlayOnly), ({ data }) => {
        const tickets = data?.ticket_detail;
        return Array.isArray(tickets) ? tickets.map(({ Status }: { Status?: unknown }) => Number(Status)) : [];
      }),
    find: (tickets) => findChanges(changes, tickets),
    mayBeDone: takesMoney(changes),
    tell,
  });
  // The user who did it need not be told that they are gone.
  if (reply.ok) TicketStore.letGo(takenAwayBy(changes));
  return reply;
}
