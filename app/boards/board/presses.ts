/*
 * Turns presses on a board into navigation, an action sheet and tracking events. A tap and the
 * sheet's `complete` action both go through openUnit, so they tell the board in the same way that
 * a trip was picked. The sheet's rows are built at the long press from the trip as it is then, and
 * run their choice through `act`.
 */
import type { RefObject } from 'react';
import { isGranted } from '@/core/permissions';
import { Right } from '@/core/rights';
import { ServiceCode } from '@/core/settings';
import { strings } from '@/core/texts';
import { EventTracker, trackerOf } from '@/core/tracking';
import { KWBControl } from '@/data/control';
import { TripStore } from '@/data/stores';
import { openTripUnit, tripNow, type TripUnitTab } from '@/data/trips';
import type { TripRecord } from '@/domain/records';
import type { TripAction } from '@/domain/trips';
import { tripActions } from '@/trip/actions/tripActions';
import { tripActionEvent, tripSheetRows } from '@/trip/actions/tripSheet';
import type { ActionSheetHandle } from '@/ui';
import type { CardPresses } from './BoardLine';

const SCREEN = 'screen_operator_v2';

export const track = trackerOf(SCREEN);

const offered: readonly TripAction[] = [
  ...(['update', 'restore', 'contract', 'book', 'updateTime', 'cancel', 'export'] as const),
  ...(['import', 'confirm', 'refute'] as const),
];

interface PressOptions {
  sheet: RefObject<ActionSheetHandle | null>;
  /** Of the icons in the sheet */
  color: () => string;
  /** The trip unit is about to open a trip of this board. */
  onPicked?: () => void;
}

/** What presses on the trips and cards of a board do. */
export function boardPresses({ sheet, color, onPicked }: PressOptions): CardPresses {
  // `onPicked` runs before the unit opens, and just for those who hold the right; openTripUnit is
  // called in either case.
  function openUnit(trip: TripRecord, tab?: TripUnitTab) {
    if (isGranted(Right.OPEN_TRIP_UNIT)) onPicked?.();
    openTripUnit(trip, tab);
  }
  const act = tripActions({
    // The navigation call carries no trip, so the target has to be in the store before it.
    update(trip) {
      TripStore.setTarget(trip);
      KWBControl.navigateWith(ServiceCode.APP_CONFIG_INFO);
    },
    complete: (trip) => openUnit(trip, 'part'),
    // The time of the trip is logged as `stage`; without a value for `other` that key is absent,
    // not undefined.
    track: (action, { time: stage }, other) =>
      EventTracker.logEvent(SCREEN, { action: tripActionEvent(action), stage, ...(other && { other }) }),
  });
  return {
    open(trip) {
      openUnit(trip);
      track('click_item', trip.time);
    },
    // Colour and trip are asked for at the press, since this object may outlive a change of
    // either.
    offer(trip) {
      sheet.current?.show(strings('text_select_action'), '', tripSheetRows(offered, tripNow(trip), color(), act));
      track('long_click_item', trip.time);
    },
    // The id of a group may be that of a route too.
    add({ route }) {
      // A card of route '12' sends {"routeId":"12"}, one without a route sends {}.
      KWBControl.navigateWith(ServiceCode.APP_CONFIG_INTENSIFY, JSON.stringify(route ? { routeId: route.id } : {}));
      track('click_button_intensify', 'empty');
    },
  };
}
