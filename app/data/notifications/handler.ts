import type { PushData, PushMessage } from '@/platform/push';
import { RootNavigation } from '@/core/navigation';
import { AppSession } from '@/core/session';

/** Push messages: what arrives while the app is open, and what the user taps. */
export const KWBNotificationHandler = {
  onReceived(_message: PushMessage) {},

  /** A notice that cannot be opened yet is parked; a newer one takes its place. */
  onClick(data: PushData) {
    if (!AppSession.appInitialize || !RootNavigation.isAvailable()) {
      AppSession.appNotification = { ...data };
    }
  },
};
