import { RootNavigation } from '@/core/navigation';
import type { TextKey } from '@/core/texts';
import { events } from '@/data/events';
import { SessionStore } from '@/data/stores';
import { passes } from '@/data/tickets';
import { track } from '../track';

export interface TripMenuItem {
  title: TextKey;
  kind: string;
  /** The tab of the passenger lists. */
  tab: number;
  hasLineAbove?: boolean;
}

export const tripMenu: readonly TripMenuItem[] = [
  { title: 'action_trip_statistic', kind: 'statistic', tab: 0 },
  { title: 'action_trip_eir_all', kind: 'eir_all', tab: 0, hasLineAbove: true },
  { title: 'action_trip_eir_cancel', kind: 'eir_cancel', tab: 1 },
  { title: 'action_trip_eir_pick_up', kind: 'eir_pick_up', tab: 2, hasLineAbove: true },
  { title: 'action_trip_eir_transit_pick_up', kind: 'eir_transit_pick_up', tab: 3 },
  { title: 'action_trip_eir_drop_off', kind: 'eir_drop_off', tab: 4 },
  { title: 'action_trip_eir_transit_drop_off', kind: 'eir_transit_drop_off', tab: 5 },
];

export function openTripMenuItem({ kind, tab }: TripMenuItem) {
  track(`click_item_trip_${kind}`);
  if (kind === 'statistic') {
    RootNavigation.navigate('TripStatistic');
    return;
  }
  const { trip } = SessionStore;
  if (!trip || !passes('see', trip)) return;
  RootNavigation.navigate('TripEir');
  if (tab > 0) events.emit('TAB_TRIP_EIR', tab);
}
