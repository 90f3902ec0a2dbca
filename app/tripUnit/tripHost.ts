/*
 * Connects the trip's buttons to what they do: a shared set of trip actions gets its form and
 * tracking hooks here, and selling online, locking seats and opening the discount form are
 * functions of their own. The two that write check permission first, and only after a successful
 * write do they refresh the store, report and show a toast.
 */
import { Toast } from '@/core/dialogs';
import { RootNavigation } from '@/core/navigation';
import { ServiceCode } from '@/core/settings';
import { strings } from '@/core/texts';
import { EventTracker } from '@/core/tracking';
import { KWBControl } from '@/data/control';
import { TripStore } from '@/data/stores';
import { passes } from '@/data/tickets';
import { lockSeats, reportOnline, sellOnline } from '@/data/trips';
import type { TripRecord } from '@/domain/records';
import { tickedKeys } from '@/domain/seats';
import type { TripAction } from '@/domain/trips';
import { tripActions } from '@/trip/actions/tripActions';
import { UnitStore } from './store';
import { track } from './track';

/**
 * Actions without an entry are still logged, with an undefined action name. Both kinds of
 * cancelling share one name.
 */
const eventNames: Readonly<Partial<Record<TripAction, string>>> = {
  confirm: 'click_confirm_trip',
  refute: 'click_refute_trip',
  cancel: 'click_button_cancel',
  cancelDeparted: 'click_button_cancel',
  restore: 'click_button_restore',
  import: 'click_button_import',
  export: 'click_button_export',
  updateTime: 'click_button_update_time',
};

/** Only of these it is known which trip they were for. */
const isNamed = (action: TripAction) => action === 'confirm' || action === 'refute';

function openForm() {
  KWBControl.navigateWith(ServiceCode.APP_CONFIG_INFO);
  // Updating and completing both come through here, so both are logged under this name.
  track('click_button_update');
}

/** Does something with the trip of the workspace. */
export const onTrip = tripActions({
  update: openForm,
  complete: openForm,
  // The trip's time goes along as stage for confirm and refute only. Spreading a false value adds
  // no key, so an absent or empty other is left out too.
  track: (action, { time: stage }, other) =>
    EventTracker.logEvent('screen_trip_manage', {
      action: eventNames[action],
      ...(isNamed(action) && { stage }),
      ...(other && { other }),
    }),
});

export async function sell(trip: TripRecord, isOn: boolean) {
  // The permission is tested first, so a refused user triggers no write; any result but 'written'
  // ends here without a toast.
  if (!passes('sellOnline', trip) || (await sellOnline(trip, isOn)) !== 'written') return;
  // Not awaited: report and toast do not wait for the fresh figures.
  void UnitStore.fetchSale();
  reportOnline({ isOn }, trip, UnitStore.param);
  Toast.show(strings(isOn ? 'toast_online_kwb' : 'toast_offline_kwb'));
}

/** Closes the ticked seats to online customers, or opens them again. */
export async function lockTicked(action: 'lock' | 'unlock') {
  // Taken once before the wait, so that the report names the trip whose seats were changed even if
  // the workspace has moved on meanwhile.
  const { target } = TripStore;
  if (!target || !passes('sellOnline', target)) return;
  const seats = await lockSeats(target, tickedKeys(UnitStore.selection), action);
  if (!seats) return;
  void UnitStore.fetchSummary();
  reportOnline(seats, target, UnitStore.param);
  Toast.show(strings(action === 'lock' ? 'toast_lock_seat' : 'toast_unlock_seat'));
}

export function openDiscount() {
  const { imgbb, slack, form } = UnitStore.param;
  RootNavigation.navigate('TripDiscount', { mode: 'create', imgbb, slack, form });
  track('click_button_campaign');
}
