/*
 * Turns a tap on the seat grid into a changed selection and, where needed, into work on the
 * server: holding a free seat or moving a ticket. The domain decides what a tap means, and this
 * code stores the result and carries out the effect. After each wait the selection is read anew,
 * so later picks are built upon and not overwritten.
 */
import { Toast } from '@/core/dialogs';
import { strings } from '@/core/texts';
import { SessionStore, TicketStore, TripStore } from '@/data/stores';
import { moveTicket, tellRefusal } from '@/data/tickets';
import {
  nothingPicked,
  tapUnitSeat,
  tickedFree,
  withHeld,
  withoutMoved,
  type SeatMap,
  type UnitEffect,
} from '@/domain/seats';
import { isSameTrip } from '@/domain/trips';
import { alone } from '@/trip/actions/alone';
import { holdFree } from '@/trip/actions/holdFree';
import { seatsNow } from '@/trip/store';
import { UnitStore } from './store';
import { track } from './track';

/** What a press is judged by; nothing until the tickets of the trip shown are there. */
export function unitSeats(): SeatMap | undefined {
  const map = seatsNow();
  return isSameTrip(map?.trip, TripStore.target) ? map : undefined;
}

/** Holds free seats and selects their tickets. */
async function hold(seats: readonly string[]): Promise<boolean> {
  const map = unitSeats();
  if (!map || seats.length === 0) return false;
  const outcome = await holdFree(map, seats);
  // The user may have gone to another trip during the wait. The seats are then held, but their
  // tickets must not enter the selection of the trip now shown.
  if (outcome?.kind !== 'written' || !isSameTrip(map.trip, TripStore.target)) return false;
  // Where the tickets could not be read, the seats are taken all the same: they must not be held again.
  UnitStore.setSelection(outcome.isReloaded ? withHeld(UnitStore.selection, outcome.tickets) : nothingPicked);
  return outcome.isReloaded;
}

export const holdTicked = alone(async () => {
  track('click_button_hold');
  // The toast needs both the hold and the reload of the tickets; false also stands for an empty
  // choice or a changed trip.
  if (await hold(tickedFree(UnitStore.selection))) Toast.show(strings('toast_hold_ticket_success'));
});

const addSeat = alone((seat: string) => hold([seat]));

const moveHere = alone(async (ticketId: string, seat: string) => {
  const { trip } = SessionStore;
  const ticket = TicketStore.tickets.find(({ id }) => id === ticketId);
  const outcome = trip && ticket && (await moveTicket(ticket, trip, seat));
  // Also ends here when trip or ticket is gone, leaving the ticket picked.
  if (outcome?.kind !== 'written') return;
  UnitStore.setSelection(withoutMoved(UnitStore.selection, ticketId));
  // With two tickets picked, the first move leaves one and the mode goes on; the second empties
  // the selection and ends it.
  if (UnitStore.selection.picked.length === 0) TicketStore.reset();
});

function follow(effect: UnitEffect) {
  if (effect.kind === 'refuse') tellRefusal(effect);
  else if (effect.kind === 'hold') void addSeat(effect.seat);
  else void moveHere(effect.ticketId, effect.seat);
}

export function tapSeat(seatKey: string) {
  const map = unitSeats();
  if (!map) return;
  const { selection, effect } = tapUnitSeat(UnitStore.selection, seatKey, TicketStore.mode, map);
  // Stored before the effect starts, because that later builds on the stored selection.
  UnitStore.setSelection(selection);
  if (effect) follow(effect);
}
