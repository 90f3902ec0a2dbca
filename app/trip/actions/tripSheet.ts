import { isGranted } from '@/core/permissions';
import { strings, type TextKey } from '@/core/texts';
import type { TripRecord } from '@/domain/records';
import { allowedTripActions, type TripAction } from '@/domain/trips';
import type { ActionRow } from '@/ui';

interface Look {
  /** An icon of the usual set */
  name: string;
  title: TextKey;
  /** As the usage statistics know it */
  event: string;
}

const looks: Readonly<Record<TripAction, Look>> = {
  update: { name: 'information-circle-outline', title: 'action_update_trip', event: 'click_update_trip' },
  restore: { name: 'refresh-circle-outline', title: 'action_restore_trip', event: 'click_restore_trip' },
  contract: { name: 'at-circle-outline', title: 'action_contract', event: 'click_view_contract_trip' },
  book: { name: 'add-circle-outline', title: 'action_book_trip', event: 'click_book_trip' },
  updateTime: { name: 'time-outline', title: 'action_update_time_trip', event: 'click_update_time_trip' },
  cancel: { name: 'close-circle-outline', title: 'action_cancel_trip', event: 'click_cancel_trip' },
  cancelDeparted: { name: 'close-circle-outline', title: 'action_cancel_trip', event: 'click_cancel_trip' },
  export: { name: 'arrow-forward-circle-outline', title: 'action_export_trip', event: 'click_export_trip' },
  import: { name: 'arrow-back-circle-outline', title: 'action_import_trip', event: 'click_import_trip' },
  confirm: { name: 'checkmark-circle-outline', title: 'action_confirm_trip', event: 'click_confirm_trip' },
  refute: { name: 'ellipse-outline', title: 'action_refute_trip', event: 'click_refute_trip' },
};

export const tripActionEvent = (action: TripAction) => looks[action].event;

/** A row of the sheet that a long press on a trip opens. */
export const tripSheetRow = (name: string, title: TextKey, color: string, onPress: () => void): ActionRow => ({
  type: 'ionicon',
  name,
  color,
  size: 25,
  title: strings(title),
  onPress,
});

/** Of the actions that a screen offers, in its order, those that are open for the trip now. */
export const tripSheetRows = (
  offered: readonly TripAction[],
  trip: TripRecord,
  color: string,
  act: (action: TripAction, trip: TripRecord) => void,
): ActionRow[] =>
  allowedTripActions(offered, trip, isGranted).map((action) =>
    tripSheetRow(looks[action].name, looks[action].title, color, () => act(action, trip)),
  );
