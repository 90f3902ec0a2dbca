import { Toast } from '@/core/dialogs';
import { RootNavigation, type RouteName } from '@/core/navigation';
import { strings } from '@/core/texts';
import { SequenceStore } from '@/data/stores';
import type { DateRange } from '@/domain/dates';
import { showDay } from '@/trip/day';

/** Not everybody has every tab. */
function openTab(name: RouteName): boolean {
  if (RootNavigation.canOpen(name)) RootNavigation.navigate(name);
  else Toast.show(strings('toast_not_permission'));
  return RootNavigation.canOpen(name);
}

/** The day board, at the day that the page shows. */
export function openBoard(date: string) {
  if (openTab('Operator')) showDay(date);
}

/** The online bookings: those of one status within a range, or what was shown there last. */
export function openOnline(index?: number, range?: DateRange) {
  if (openTab('Online') && index !== undefined) SequenceStore.openTab(index, range);
}

export const openEfficiency = () => RootNavigation.navigate('Efficiency');
