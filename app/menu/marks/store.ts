import { push } from '@/platform/push';
import { keyStore, onCompanyCleared } from '@/core/session';
import { events } from '@/data/events';
import { createStore } from '@/data/stores';

const isGuideWaiting = () => keyStore.get('@app_guide_trigger') === 'true';

const fields = () => ({
  /** Notices that came since the notification centre was last looked at. */
  unseen: 0,
  /** A user guide waits to be opened. */
  hasGuide: isGuideWaiting(),
  /** The overview is there for the first time since the user signed in. */
  isOverviewNew: false,
});

/**
 * What the icons of the tabs tell beside their tab. The bar draws each icon twice, one above the other, so no icon may
 * remember anything itself.
 */
export const TabMarks = createStore(fields, {
  countUnseen(unseen: number) {
    this.unseen = unseen;
    push.setBadge(unseen);
  },
  showGuide() {
    if (isGuideWaiting()) this.hasGuide = true;
  },
  showOverview() {
    if (keyStore.get('@app_overall_trigger') === 'true') return;
    keyStore.set({ '@app_overall_trigger': 'true' });
    this.isOverviewNew = true;
  },
});

events.on('SYNC_UNSEEN_NOTIFICATION', ({ count }) => TabMarks.countUnseen(count));
events.on('TAB_HOME_MENU', TabMarks.showGuide);
onCompanyCleared(() => push.setBadge(0));
