import { reaction } from 'mobx';
import { Toast } from '@/core/dialogs';
import { KWBCache } from '@/core/runtime';
import { strings } from '@/core/texts';
import { events } from '@/data/events';
import { usualGrouping, WaitingForMap, type MapRequest } from '@/data/trips';
import { TicketStore } from '@/data/stores';
import { nothingSelected } from '@/domain/seats';
import { seatsNow } from '@/trip/store';
import { openTicket, pressSeat } from './presses';
import { SeatMapStore } from '../store';
import { onTickets } from './ticketActions';

function carryOut({ tickets, groupBy, move }: MapRequest) {
  const map = seatsNow();
  if (!map) return;
  const named = map.occupancy.tickets.filter(({ id }) => tickets.includes(id));
  const found =
    named[0] ??
    map.occupancy.tickets.find(({ seatInfo, code }) => tickets.includes(seatInfo) || tickets.includes(code));
  const seatKey = tickets.find((text) => text.includes('|'));
  // Whatever was begun with other tickets ends here: the one opened is to be seen and worked with.
  const before = { ...nothingSelected, groupBy };
  if (found) openTicket(found, before);
  else if (seatKey) pressSeat(seatKey, before);
  else if (tickets.length > 0) {
    // It has left the trip meanwhile, and what was selected before is not what was asked for.
    SeatMapStore.drop();
    Toast.show(strings('toast_gone_ticket'));
  }
  // A list has chosen the tickets: free seats that were picked before are no part of it.
  else SeatMapStore.setCodes([]);
  if (!groupBy && TicketStore.target && named.length > 0) TicketStore.select(named);
  if (move) onTickets.act('move');
}

/** The tickets asked for may be newer than those of the map, so they are read first. */
function receive(request: MapRequest | undefined) {
  if (!request) return;
  void TicketStore.reload();
  SeatMapStore.setRequest(request);
}

/** The request that can be met now: the map has the tickets of its trip, and none is being read. */
const ready = () => (SeatMapStore.request && seatsNow()?.isRefreshing === false ? SeatMapStore.request : undefined);

const groupingOf = (text: string) => (text === 'code' || text === 'phone' ? text : usualGrouping());

/** Selects what other screens want to see. Remote records know events only; they end in the same request. */
export function followRequests(): () => void {
  const ends = [
    reaction(
      () => WaitingForMap.request,
      () => receive(WaitingForMap.take()),
      { fireImmediately: true },
    ),
    reaction(ready, (request) => {
      if (!request) return;
      SeatMapStore.setRequest(undefined);
      carryOut(request);
    }),
    events.on('SYNC_DIAGRAM', (text) =>
      receive({ tickets: KWBCache.seatInfos, groupBy: groupingOf(text), move: SeatMapStore.param.isMove }),
    ),
    events.on('FOCUS_TICKET', (seatKey) => {
      if (seatKey) receive({ tickets: [seatKey], groupBy: usualGrouping() });
    }),
    // The cancelled ticket is selected already.
    events.on('RESTORE_TICKET', () => receive({ tickets: [], move: true })),
  ];
  return () => ends.forEach((end) => end());
}
