import { analytics } from '@/platform/analytics';
import { device } from '@/platform/device';
import { links } from '@/platform/links';
import { push } from '@/platform/push';
import { DialogAlertHolder } from '@/core/dialogs';
import { AppConstants } from '@/core/settings';
import { strings } from '@/core/texts';

/** Usage events, and who the user is to the services that count them. */
export const EventTracker = {
  logEvent(name: string, params: Record<string, unknown> = {}) {
    if (name) analytics.logEvent(name, params);
  },
  setUserId(id: string) {
    if (!id) return;
    analytics.setUserId(id);
    push.login(id);
  },
  removeUserId() {
    analytics.setUserId('');
    push.logout();
  },
  addTrigger(key: string, value: string) {
    if (key) push.addTrigger(key, value);
  },
};

/** Hands addresses and phone numbers to the system. */
export const KWBHandler = {
  async openUrl(url: string) {
    if (await links.open(url)) return;
    DialogAlertHolder.alert(strings('title_alert_open_url'), strings('message_alert_open_url'));
  },
  openAppIntoStore() {
    void links.open(device.os === 'ios' ? AppConstants.APP_STORE_LINK : AppConstants.PLAY_STORE_LINK);
  },
};
