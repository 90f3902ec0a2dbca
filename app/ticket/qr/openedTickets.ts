import { reaction } from 'mobx';
import { useEffect, useState } from 'react';
import { quiet, readReply, together } from '@/core/http';
import { latest } from '@/core/latest';
import { KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import { events } from '@/data/events';
import { KWBConverter } from '@/data/records';
import { SessionStore, TicketStore } from '@/data/stores';
import { refuseIfCancelled } from '@/data/tickets';
import { tripNow } from '@/data/trips';
import { TicketStatus, type TripRecord, type TripTicket } from '@/domain/records';
import { isCancelledTrip, ticketQuery } from '@/domain/tickets';
import { isSameTrip, tripOfTicket } from '@/domain/trips';
import { useStable } from '@/ui/useStable';
import { liveAmong } from './tickets';

/** The trip and the tickets that are paid for, as they were when the screen was opened. */
export interface Opened {
  trip: TripRecord | undefined;
  tickets: readonly TripTicket[];
}

/** The map behind the screen still shows them. */
const isOnMap = ({ trip }: Opened) => trip === undefined || isSameTrip(trip, SessionStore.trip);

/** Tickets by their codes: their trip may have got another time. */
async function readWhereverTheyAre(tickets: readonly TripTicket[]) {
  const codes = [...new Set(tickets.map(({ code }) => code))];
  const replies = await together(
    ...codes.map(async (code) =>
      readReply(await KWBOpx.getTicket(ticketQuery(AppSession.userInfo.companyId ?? '', code), quiet), ({ data }) =>
        KWBConverter.convertTicket(data?.tickets),
      ),
    ),
  );
  return readReply(replies, (found) => found.flat());
}

/**
 * The tickets that the screen was opened with, as they are by now. When their trip leaves, the map behind the screen goes
 * on to the next one; the passenger who is paying does not.
 */
export function useOpenedTickets(opened: Opened) {
  const { trip, tickets } = opened;
  const [now, setNow] = useState({ live: tickets, isCancelled: false });
  const [isReading, setReading] = useState(false);
  const liveIn = (found: readonly TripTicket[]) =>
    liveAmong(
      tickets.map(({ id }) => id),
      found.filter(({ status }) => status !== TicketStatus.CANCELLED),
    );

  const follow = () =>
    latest(opened, async (isLatest) => {
      setReading(true);
      const found = await readWhereverTheyAre(tickets);
      const [first] = found.ok ? found.data : [];
      const refusal = first && (await refuseIfCancelled(tripOfTicket(first)));
      if (!isLatest()) return;
      setReading(false);
      if (found.ok) setNow({ live: liveIn(found.data), isCancelled: refusal !== undefined });
    });
  const check = useStable(() => void (isOnMap(opened) ? TicketStore.reloadTicket() : follow()));

  const takeOver = useStable((isHere: boolean) => {
    if (isHere)
      setNow({ live: liveIn(TicketStore.tickets), isCancelled: trip ? isCancelledTrip(tripNow(trip)) : false });
    else void follow();
  });
  useEffect(() => {
    const ends = [
      reaction(
        () => [isOnMap(opened), TicketStore.tickets, trip && tripNow(trip)] as const,
        ([isHere], [wasHere]) => (isHere || wasHere) && takeOver(isHere),
      ),
      events.on('SOCKET_CHANNEL_BOOKING_PUT', check),
    ];
    return () => ends.forEach((end) => end());
  }, [check, takeOver, opened, trip]);
  return { ...now, isReading, check };
}
