import { DateUtil } from '@/core/dates';
import { Toast } from '@/core/dialogs';
import { RootNavigation, type RouteName } from '@/core/navigation';
import { strings } from '@/core/texts';
import { SequenceStore } from '@/data/stores';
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

/** The online bookings: those of one status as they wait on a day, or what was shown there last. */
export function openOnline(index?: number, day?: string) {
  if (openTab('Online') && index !== undefined) SequenceStore.openTab(index, day);
}

export const openEfficiency = () => RootNavigation.navigate('Efficiency');

/** The incidents around a day, of one type or of all. */
export const openProblem = (date = DateUtil.getCurrent(), metric?: string) =>
  RootNavigation.navigate('Problem', { date, metric });

/** The rating, or with 1 the reviews. */
export const openRanking = (index: number) => RootNavigation.navigate('Ranking', { index });

/** Campaigns of another list may have no number. */
export function openCampaign(campaignId: number | undefined, defaultIndex?: number) {
  if (campaignId) RootNavigation.navigate('Campaign', { campaignId, defaultIndex });
}

/** Without an address the web screen shows its own page. */
export const openPage = (uri?: string) => RootNavigation.navigate('Web', { uri });
