import { ask, type ParamOf, type RouteName } from '@/core/navigation';
import { TicketStore } from '@/data/stores';
import { passes } from '@/data/tickets';
import type { TripTicket } from '@/domain/records';
import { nothingSelected, placementRefusal } from '@/domain/seats';
import { seatsNow } from '@/trip/store';
import { loadMap } from '../loadMap';
import { SeatMapStore } from '../store';

/**
 * Another screen has changed tickets: what was selected is done with. Tickets that are being moved stay selected, and
 * a return trip goes on to its next seats.
 */
function ticketsChanged() {
  const { selection } = SeatMapStore;
  if (selection.mode === 'moving') SeatMapStore.setCodes([]);
  else if (selection.mode === 'rounding') SeatMapStore.select({ ...nothingSelected, mode: 'rounding' });
  else SeatMapStore.drop();
  void loadMap();
}

/** Tickets can be taken out of the editor: their seats are no longer picked then, and not held a second time. */
function unpickReleased(before: readonly TripTicket[]) {
  const kept = new Set(TicketStore.selected.map(({ id }) => id));
  const released = before.filter(({ id }) => !kept.has(id)).map(({ seatInfo }) => seatInfo);
  SeatMapStore.setCodes(SeatMapStore.codes.filter((seatKey) => !released.includes(seatKey)));
}

/** Opens a screen that may change the selected tickets, and tells so when it has. */
export async function openForTickets<Name extends RouteName>(name: Name, param?: ParamOf<Name>) {
  const before = TicketStore.selected;
  const hasChanged = await ask(name, param);
  if (hasChanged) ticketsChanged();
  else unpickReleased(before);
}

/** Goes on to the ticket editor. The tickets of a return trip take the customer of the outward one. */
export function openEditor() {
  const map = seatsNow();
  if (!map || !passes('see', map.trip)) return;
  const { occupancy } = map;
  const outward = TicketStore.rounding ? (TicketStore.parked?.target ?? TicketStore.target) : undefined;
  void openForTickets('TicketDetail', {
    mode: 'detail',
    action: placementRefusal(occupancy) ? 'denied' : 'granted',
    disabledHoldButton: SeatMapStore.disabledHoldButton,
    customerInfo: outward?.customerInfo,
    incorrectSeat: occupancy.cells.incorrect.size > 0 && !TicketStore.moving,
  });
}
