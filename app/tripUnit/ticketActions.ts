import { runInAction } from 'mobx';
import { DropdownAlertHolder, Toast } from '@/core/dialogs';
import { ask, type ParamOf, type RouteName } from '@/core/navigation';
import { alertText, strings } from '@/core/texts';
import { TicketStore, TripStore } from '@/data/stores';
import { passes } from '@/data/tickets';
import { followedSelection, nothingPicked } from '@/domain/seats';
import { TicketStatus } from '@/domain/records';
import { ticketActions, type TicketPress } from '@/trip/actions/ticketActions';
import { unitSeats } from './seats';
import { endReturn } from './selection';
import { UnitStore } from './store';
import { track } from './track';

/** Whatever the screen changes is read when the user comes back. */
const openForTickets = <Name extends RouteName>(name: Name, param?: ParamOf<Name>) => void ask(name, param);

/** Opens the editor. The tickets of a way back take over the passenger of the way out, whose work is done then. */
function openEditor() {
  const map = unitSeats();
  if (!map || !passes('see', map.trip)) return;
  const customerInfo = UnitStore.parked?.customerInfo;
  if (UnitStore.parked) {
    UnitStore.setParked(undefined);
    TicketStore.setMode('none');
  }
  track('click_button_next');
  openForTickets('TicketDetail', { mode: 'detail', action: 'granted', customerInfo });
}

function pay() {
  if (TicketStore.selected.some(({ status }) => status === TicketStatus.PAID)) {
    DropdownAlertHolder.alertWithType('warn', ...alertText('paid_tickets'));
  }
  openForTickets('TicketDetail', { mode: 'pay' });
}

/** Whoever cancels tickets need not be told that they have left the trip. */
async function cancel() {
  const cancelled = new Set(TicketStore.selected.map(({ id }) => id));
  if (!(await ask('TicketCancel'))) return;
  const left = TicketStore.tickets.filter(({ id }) => !cancelled.has(id));
  UnitStore.setSelection(followedSelection(UnitStore.selection, left));
}

/** The way out is put aside before the picker opens, as stepping through its days takes the workspace along. */
async function startReturn() {
  const { target: trip, trips } = TripStore;
  if (!trip) return;
  const { selection } = UnitStore;
  const customerInfo = TicketStore.target?.customerInfo ?? '';
  const back = trips.find(({ fromId, toId }) => fromId === trip.toId && toId === trip.fromId);
  UnitStore.setParked({ trip, selection, customerInfo });
  const isPicked = await ask('TripV2Picker', { baseId: back?.baseId, rounding: true });
  if (!isPicked) {
    endReturn();
    return;
  }
  runInAction(() => {
    TicketStore.reset();
    TicketStore.setMode('rounding');
    UnitStore.setSelection(nothingPicked);
  });
}

/** The workspace reports a move under a name of its own. */
const trackPress = (action: string) => track(action === 'click_button_move' ? 'click_button_move_seat' : action);

const onTickets = ticketActions({
  now: unitSeats,
  // What was done to the tickets shows on them.
  dropSelection: () => undefined,
  openForTickets: (name) => (name === 'TicketCancel' ? void cancel() : openForTickets(name)),
  pay,
  startReturn: () => void startReturn(),
  goOn: openEditor,
  track: trackPress,
});

/** Does with the ticked tickets what a button says. */
export function pressTicket(press: TicketPress) {
  if (UnitStore.selection.ticked.length === 0) {
    Toast.show(strings('error_empty_select_seat'));
    return;
  }
  TicketStore.select(UnitStore.tickets);
  void onTickets.press(press);
}

/** Every free seat that is tapped from now on is held at once. */
export function startAdding() {
  TicketStore.select(UnitStore.tickets);
  onTickets.act('add');
}
