/*
 * Turns presses on the cards of the booking picker into selection, navigation and tracking. A
 * short press goes through a confirmation before the trip is selected and the next screen opens; a
 * long press builds an action sheet whose rows lead to the shared trip actions or to the view.
 * Selling, viewing and contracts meet in one selecting step, which writes the trip to the session
 * store before they navigate.
 */
import type { RefObject } from 'react';
import { Toast } from '@/core/dialogs';
import { RootNavigation } from '@/core/navigation';
import { isGranted } from '@/core/permissions';
import { Right } from '@/core/rights';
import { ServiceCode } from '@/core/settings';
import { strings } from '@/core/texts';
import { EventTracker, trackerOf } from '@/core/tracking';
import { KWBControl } from '@/data/control';
import { SessionStore, TicketStore } from '@/data/stores';
import { tripNow } from '@/data/trips';
import { InfoStatus, type TripRecord } from '@/domain/records';
import { isSameTrip, type TripAction } from '@/domain/trips';
import { tripActions } from '@/trip/actions/tripActions';
import { tripActionEvent, tripSheetRow, tripSheetRows } from '@/trip/actions/tripSheet';
import { confirmFormer } from '@/trip/past';
import type { ActionSheetHandle } from '@/ui';
import type { CardPresses } from './TripCards';

export const track = trackerOf('screen_booking');

const offered: readonly TripAction[] = ['restore', 'contract', 'cancel', 'export', 'import', 'confirm', 'refute'];

/**
 * Either board right will do, but the right to open a trip unit is needed with both.
 */
const canView = () =>
  (isGranted(Right.OPEN_BOARD) || isGranted(Right.OPEN_BOARD_AS_DISPATCHER)) && isGranted(Right.OPEN_TRIP_UNIT);

/** Tickets that are being moved, or come back on another trip, stay selected. */
function choose(trip: TripRecord) {
  if (!TicketStore.moving && !TicketStore.rounding) TicketStore.reset();
  // The store's own record is preferred to the one handed in; a trip that is not in the list is
  // set as given.
  SessionStore.setTrip(SessionStore.trips.find((one) => isSameTrip(one, trip)) ?? trip);
}

async function sellOn(trip: TripRecord) {
  // Nothing is reset, selected or tracked before the answer, so a refusal leaves the tickets and
  // the trip as they were.
  if (!(await confirmFormer(trip))) return;
  choose(trip);
  RootNavigation.callback('onAnswered', true);
  KWBControl.navigateWith(ServiceCode.APP_CONFIG_MANAGE);
  track('click_item', trip.time);
}

function view(trip: TripRecord) {
  // Checked here as well as in the sheet, because the update and complete actions come here
  // without that test.
  if (!canView()) {
    Toast.show(strings('toast_not_permission'));
    return;
  }
  choose(trip);
  KWBControl.navigateWith(ServiceCode.APP_CONFIG_DETAIL);
  track('click_view_trip', trip.time);
}

const act = tripActions({
  update: view,
  complete: view,
  contract(trip) {
    choose(trip);
    RootNavigation.navigate('TripContract');
  },
  track: (action, { time: stage }, other) =>
    EventTracker.logEvent(action === 'contract' ? 'screen_contract' : 'screen_booking', {
      action: tripActionEvent(action),
      stage,
      ...(other && { other }),
    }),
});

/** What presses on the cards of the booking picker do. `color` is that of the icons in the sheet. */
export const cardPresses = (sheet: RefObject<ActionSheetHandle | null>, color: () => string): CardPresses => ({
  pick(trip) {
    // A cancelled trip ends in a toast, before the question about a former trip can come up.
    if (trip.infoStatus === InfoStatus.CANCELLED) {
      Toast.show(strings('error_valid_trip'));
      return;
    }
    void sellOn(trip);
  },
  offer(asked) {
    const trip = tripNow(asked);
    const rows = tripSheetRows(offered, trip, color(), act);
    // The row goes on top of the offered actions, and is left out without the right.
    if (canView()) {
      rows.unshift(tripSheetRow('information-circle-outline', 'action_view_trip', color(), () => view(trip)));
    }
    sheet.current?.show(strings('text_select_action'), '', rows);
    track('long_click_item', trip.time);
  },
  add() {
    KWBControl.navigateWith(ServiceCode.APP_CONFIG_ENHANCE);
    track('click_item_enhance');
  },
});
