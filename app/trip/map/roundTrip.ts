import { runInAction } from 'mobx';
import { DateUtil } from '@/core/dates';
import { SessionStore, TicketStore } from '@/data/stores';
import { whenIdle } from './idle';
import { loadSession } from './load';
import { sessionBar } from './refs';
import { SeatMapStore } from './store';

/** Parks the outward trip and its tickets, and goes to the way back on the next day. */
export function startRoundTrip() {
  const { date, route, routes } = SessionStore;
  const wayBack = routes.find(({ fromId, toId }) => fromId === route?.toId && toId === route?.fromId);
  runInAction(() => {
    SeatMapStore.setCodes([]);
    TicketStore.renew();
    SessionStore.renew(DateUtil.add(date, 1, 'days'), wayBack);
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
