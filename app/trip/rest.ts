import { reaction } from 'mobx';
import { RootNavigation } from '@/core/navigation';
import { AppSession } from '@/core/session';
import { SessionStore } from '@/data/stores';
import { isCovered } from '@/ui/overlay';

/** No trip, form or dialog is open: the user looks at lists, or at the map. */
function isNothingOpen(): boolean {
  const { currentRouteName } = AppSession;
  const isOnLists = RootNavigation.isTab(currentRouteName) || currentRouteName === 'TripPicker';
  return isOnLists && !SessionStore.isWholeTrip && !isCovered();
}

/**
 * For what happens by itself and would disturb somebody at work, as a new day does: it is done as soon as it `isDue` and
 * nothing is open. A screen with a selection has to look at that, too. Returns the function that ends it.
 */
export const atRest = (isDue: () => boolean, act: () => unknown) =>
  reaction(
    () => isNothingOpen() && isDue(),
    (isReady) => isReady && act(),
    { fireImmediately: true },
  );
