import { runInAction } from 'mobx';
import { SessionStore, TicketStore, TripStore } from '@/data/stores';
import { workOnTrip } from '@/data/trips';
import type { TripRecord } from '@/domain/records';
import { nothingPicked } from '@/domain/seats';
import { isSameTrip } from '@/domain/trips';
import { afterFrame } from '@/ui/afterFrame';
import { UnitStore } from './store';
import { track } from './track';

/** Back to the way out as it was left, with its selection. */
export function endReturn() {
  const { parked } = UnitStore;
  runInAction(() => {
    UnitStore.setParked(undefined);
    TicketStore.reset();
    if (!parked) return;
    workOnTrip(parked.trip);
    UnitStore.setSelection(parked.selection);
  });
}

/** Nothing is selected, and every mode ends. */
export function dropSelection() {
  track('click_empty');
  if (UnitStore.parked) {
    endReturn();
    return;
  }
  runInAction(() => {
    TicketStore.reset();
    UnitStore.setSelection(nothingPicked);
  });
}

function goToTrip(trip: TripRecord) {
  const isShown = isSameTrip(trip, SessionStore.trip);
  runInAction(() => {
    if (!TicketStore.rounding) TicketStore.reset();
    UnitStore.assign({ selection: nothingPicked, next: undefined });
    workOnTrip(trip);
  });
  if (isShown) void TicketStore.reload();
  void TripStore.fetchTrip();
}

/**
 * Takes the workspace to another departure. Its card is marked first: the seats follow once that can be seen. The trip
 * shown already is read again, and nothing is selected on it either.
 */
export function touchTrip(trip: TripRecord) {
  UnitStore.setNext(trip);
  afterFrame(() => UnitStore.next === trip && goToTrip(trip));
}
