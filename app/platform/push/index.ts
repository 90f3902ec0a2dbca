import * as Notifications from 'expo-notifications';
import { identity } from './identity';
import type { Push, PushData, PushPermission } from './types';

export type { Push, PushData, PushHandlers, PushMessage, PushPermission } from './types';

const contentOf = ({ request }: Notifications.Notification) => ({
  id: request.identifier,
  title: request.content.title ?? undefined,
  body: request.content.body ?? undefined,
  data: (request.content.data ?? {}) as PushData,
});

/** While the app is open it decides itself what to show. */
Notifications.setNotificationHandler({
  handleNotification: async ({ request }) => ({
    shouldShowBanner: request.trigger === null,
    shouldShowList: true,
    shouldPlaySound: request.trigger === null,
    shouldSetBadge: false,
  }),
});

async function permission(): Promise<PushPermission> {
  const { granted, canAskAgain, status } = await Notifications.getPermissionsAsync();
  if (granted) return 'granted';
  return status === 'undetermined' && canAskAgain ? 'unasked' : 'denied';
}

export const push: Push = {
  ...identity,
  subscribe({ onMessage, onTap }) {
    const subscriptions = [
      Notifications.addNotificationReceivedListener((notification) => {
        // Our own notices come back here too; only messages from outside are news.
        if (notification.request.trigger !== null) onMessage(contentOf(notification));
      }),
      Notifications.addNotificationResponseReceivedListener(({ notification }) => onTap(contentOf(notification).data)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  },
  async launching() {
    const response = Notifications.getLastNotificationResponse();
    if (!response) return undefined;
    Notifications.clearLastNotificationResponse();
    return contentOf(response.notification).data;
  },
  async show({ title, body, data }) {
    await Notifications.scheduleNotificationAsync({ content: { title, body, data }, trigger: null });
  },
  setBadge: (count) => void Notifications.setBadgeCountAsync(count).catch(() => undefined),
  permission,
  requestPermission: async () => (await Notifications.requestPermissionsAsync()).granted,
  async token() {
    if ((await permission()) !== 'granted') return undefined;
    try {
      return String((await Notifications.getDevicePushTokenAsync()).data);
    } catch {
      return undefined;
    }
  },
  onTokenChange(handler) {
    const subscription = Notifications.addPushTokenListener(({ data }) => handler(String(data)));
    return () => subscription.remove();
  },
};
