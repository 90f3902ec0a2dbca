import { reaction } from 'mobx';
import { KWBCache } from '@/core/runtime';
import { events } from '@/data/events';
import { reloadTickets, SeatMapRequest, type MapRequest } from '@/data/tickets';
import { nothingSelected, type GroupBy } from '@/domain/seats';
import { mapNow } from './now';
import { openTicket } from './presses';
import { SeatMapStore } from './store';
import { act } from './ticketActions';

function carryOut({ seats: [wanted = ''], groupBy, isMove }: MapRequest) {
  const map = mapNow();
  if (!map) return;
  const ticket = map.occupancy.tickets.find(({ seatInfo, code }) => seatInfo === wanted || code === wanted);
  const seatKey = ticket?.seatInfo ?? (wanted.includes('|') ? wanted : undefined);
  const { selection } = SeatMapStore;
  const before = selection.mode === 'none' ? nothingSelected : selection;
  if (seatKey) openTicket(map, seatKey, { ...before, groupBy });
  if (isMove) act('move');
}

/** The request that can be met now: the map has the tickets of its trip, and none is being read. */
const ready = () => (SeatMapRequest.waiting && mapNow()?.isRefreshing === false ? SeatMapRequest.waiting : undefined);

const isGroup = (text: string): text is GroupBy => text === 'code' || text === 'phone';

/** Leaves a request for tickets that may be newer than the map's. */
function ask(request: MapRequest) {
  void reloadTickets();
  SeatMapRequest.leave(request);
}

/** Selects what other screens want to see. Remote records know events only; they end in the same request. */
export function followRequests(isMove: () => boolean): () => void {
  const ends = [
    reaction(
      ready,
      (request) => {
        if (!request) return;
        SeatMapRequest.take();
        carryOut(request);
      },
      { fireImmediately: true },
    ),
    events.on('SYNC_DIAGRAM', (text) =>
      ask({ seats: KWBCache.seatInfos, groupBy: isGroup(text) ? text : undefined, isMove: isMove() }),
    ),
    events.on('FOCUS_TICKET', (seatKey) => {
      if (seatKey) ask({ seats: [seatKey] });
    }),
    events.on('RESTORE_TICKET', () => act('move')),
  ];
  return () => ends.forEach((end) => end());
}
