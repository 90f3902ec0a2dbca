import { readReply, sentList, type CallFlags, type Reply } from '@/core/http';
import { KWBOpx } from '@/core/services';
import { tripQuery } from '@/domain/tickets';
import type { TripIdentity } from '@/domain/trips';

/** A ticket as its service sends it. */
export type ServerTicket = Readonly<Record<string, unknown>>;

/** All tickets of a trip, also those that are cancelled or have no seat. A trip that sold nothing may have no list. */
export const readTickets = async (trip: TripIdentity, flags: CallFlags): Promise<Reply<readonly ServerTicket[]>> =>
  readReply(await KWBOpx.getTicket(tripQuery(trip), flags), ({ data }) =>
    data === undefined ? undefined : sentList<ServerTicket>(data?.tickets ?? []),
  );
