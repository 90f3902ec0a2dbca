import { runInAction } from 'mobx';
import { whenIdle } from '@/core/runtime';
import { SessionStore, TicketStore } from '@/data/stores';
import { stretchToShow } from '@/domain/seats';
import { returnJourney } from '@/domain/trips';
import { loadSession } from '../loadMap';
import { sessionBar } from '../handles';
import { SeatMapStore } from '../store';

/** In stage selling the passenger comes back from the stop where the ticket ends to the one where it begins. */
function turnStops() {
  const target = TicketStore.parked?.target;
  const outward = SessionStore.parked?.trip;
  if (!SessionStore.isStageMode || !target || !outward) return;
  const { from, to } = stretchToShow(target, outward);
  SessionStore.choose({ fromArea: to, toArea: from });
}

/** Parks the outward trip and its tickets, and goes to the way back on the next day. */
export function startRoundTrip() {
  const { date, route } = returnJourney(SessionStore.date, SessionStore.route, SessionStore.routes);
  runInAction(() => {
    SeatMapStore.setCodes([]);
    TicketStore.renew();
    SessionStore.renew(date, route);
    turnStops();
    SessionStore.setRefreshing(true);
    TicketStore.setMode('rounding');
  });
  void loadSession();
  whenIdle(() => sessionBar.current?.onOpenDatePicker());
}

/** Back to the outward trip as it was left, with its selected seats in sight. */
export async function regainTrip() {
  runInAction(() => {
    SessionStore.regain();
    TicketStore.regain();
  });
  await loadSession();
  const { target } = TicketStore;
  if (target) SeatMapStore.reveal(target.seatInfo, true);
}
