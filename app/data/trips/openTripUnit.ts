import { Toast } from '@/core/dialogs';
import { isGranted } from '@/core/permissions';
import { Right } from '@/core/rights';
import { ServiceCode } from '@/core/settings';
import { strings } from '@/core/texts';
import { KWBControl } from '@/data/control';
import type { TripRecord } from '@/domain/records';
import { workOnTrip } from './workOnTrip';
import { tripNow } from './lists';

/** The tabs of the trip unit, from left to right. */
export const tripUnitTabs = ['manage', 'part', 'customer', 'measure', 'promotion', 'history'] as const;

export type TripUnitTab = (typeof tripUnitTabs)[number];

/** Opens the workspace of a trip; without a tab, one that is open already stays on its own. */
export function openTripUnit(trip: TripRecord, tab?: TripUnitTab) {
  if (!isGranted(Right.OPEN_TRIP_UNIT)) {
    Toast.show(strings('toast_not_permission'));
    return;
  }
  workOnTrip(tripNow(trip));
  const event = tab && `TAB_TRIP_UNIT|${tripUnitTabs.indexOf(tab)}`;
  KWBControl.navigateWith(ServiceCode.APP_CONFIG_UNIT, undefined, event);
}
