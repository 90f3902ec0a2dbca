import { analytics } from '@/platform/analytics';
import { push } from '@/platform/push';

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

/** The usage events of one screen or popup: what the user did, and where it matters, with which outcome or place. */
export const trackerOf = (name: string) => (action: string, stage?: boolean | number | string) =>
  EventTracker.logEvent(name, {
    action,
    ...(stage !== undefined && { stage: typeof stage === 'boolean' ? String(stage) : stage }),
  });
