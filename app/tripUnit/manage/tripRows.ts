/*
 * Builds the rows of the sheet with the trip's actions. A fixed table gives the actions their
 * title and picture, and its keys are what the permission and trip rules are asked about. What
 * they allow is narrowed again to the table, coloured and tied to the trip host, and a row that
 * stops the online sale may go on top. The result is a plain array that depends on the clock and
 * the stores at the moment of the call.
 */
import { isGranted } from '@/core/permissions';
import { strings, type TextKey } from '@/core/texts';
import { Clock } from '@/data/stores';
import { isOpenWay } from '@/data/tickets';
import { CloseStatus, type TripRecord } from '@/domain/records';
import { allowedTripActions, hasPassed, type TripAction } from '@/domain/trips';
import type { ActionRow } from '@/ui';
import { UnitStore } from '../store';
import { onTrip, sell } from '../tripHost';

interface Look {
  title: TextKey;
  image?: string;
  name?: string;
}

/**
 * The table below must have an entry for each action left here, so a new trip action does not
 * compile until it gets a look or is excluded.
 */
type Offered = Exclude<TripAction, 'update' | 'restore' | 'contract' | 'book'>;

/** In the order in which they stand in the sheet. */
const looks: Readonly<Record<Offered, Look>> = {
  export: { title: 'action_export_trip', image: 'ic_export_trip' },
  import: { title: 'action_import_trip', image: 'ic_import_trip' },
  updateTime: { title: 'action_update_time_trip_1', image: 'ic_change_time' },
  confirm: { title: 'action_confirm_trip', name: 'checkmark-circle-outline' },
  refute: { title: 'action_refute_trip', name: 'ellipse-outline' },
  cancel: { title: 'action_cancel_trip', name: 'close-circle-outline' },
  cancelDeparted: { title: 'action_cancel_trip', name: 'close-circle-outline' },
};

const offered = Object.keys(looks) as Offered[];
const isOffered = (action: TripAction): action is Offered => action in looks;

/**
 * An image wins over a name. An entry without an image needs a name, which the type does not
 * enforce.
 */
const rowOf = ({ title, image, name }: Look, color: string, onPress: () => void): ActionRow => ({
  title: strings(title),
  color,
  ...(image ? { image } : { type: 'ionicon', name, size: 28 }),
  onPress,
});

/** What can be done with the trip beside what its button says. Past its time, the button itself sends it off. */
export function tripRows(trip: TripRecord, colors: { plain: string; badge: string }): ActionRow[] {
  const isPast = hasPassed(trip, Clock.now);
  const rows = allowedTripActions(offered, trip, isGranted)
    .filter(isOffered)
    .filter((action) => action !== 'export' || !isPast)
    .map((action) => {
      // Covers both cancel and cancelDeparted, which share one title and differ only in what is
      // sent to the host.
      const color = action.startsWith('cancel') ? colors.badge : colors.plain;
      return rowOf(looks[action], color, () => onTrip(action, trip));
    });
  const isOnSale = UnitStore.isOnline && trip.closeStatus === CloseStatus.NOT_DEPARTED;
  if (!isOnSale || !isOpenWay('sellOnline', trip)) return rows;
  const stop = { title: 'action_off_online_1', image: 'ic_sell_offline' } as const;
  return [rowOf(stop, colors.plain, () => void sell(trip, false)), ...rows];
}
