import * as Notifications from 'expo-notifications';
import './background';
import { identity } from './identity';
import type { Push, PushData, PushPermission } from './types';

export type { Push, PushData, PushHandlers, PushMessage, PushPermission } from './types';

/** iOS takes apart only the messages of one push service; what others send stands whole beside the content. */
function dataOf({ content, trigger }: Notifications.NotificationRequest): PushData {
  const payload = trigger && 'payload' in trigger ? trigger.payload : undefined;
  return content.data ?? payload ?? {};
}

const contentOf = ({ request }: Notifications.Notification) => ({
  id: request.identifier,
  title: request.content.title ?? undefined,
  body: request.content.body ?? undefined,
  data: dataOf(request),
});

const isFromOutside = ({ trigger }: Notifications.NotificationRequest) =>
  trigger !== null && 'type' in trigger && trigger.type === 'push';

/** While the app is open it decides itself what to show of a message: only its own notices appear. */
Notifications.setNotificationHandler({
  handleNotification: async ({ request }) => {
    const isOwn = !isFromOutside(request);
    return { shouldShowBanner: isOwn, shouldShowList: isOwn, shouldPlaySound: isOwn, shouldSetBadge: false };
  },
});

const CHANNEL = 'orn-channel';

/** Android shows notices by channel; making one again changes nothing. */
const prepareChannel = () =>
  Notifications.setNotificationChannelAsync(CHANNEL, {
    name: 'ORN Channel',
    importance: Notifications.AndroidImportance.HIGH,
    sound: 'default',
  });

/** The system's question that is open; until its answer Android calls the permission denied. */
let question: Promise<unknown> = Promise.resolve();

async function ask(): Promise<boolean> {
  // Android asks nobody for an app without a channel.
  await prepareChannel();
  return (await Notifications.requestPermissionsAsync()).granted;
}

async function permission(): Promise<PushPermission> {
  await question;
  const { granted, canAskAgain, status } = await Notifications.getPermissionsAsync();
  if (granted) return 'granted';
  return status === 'undetermined' && canAskAgain ? 'unasked' : 'denied';
}

async function giveUp(): Promise<boolean> {
  await Notifications.dismissAllNotificationsAsync().catch(() => undefined);
  return Notifications.unregisterForNotificationsAsync().then(
    () => true,
    () => false,
  );
}

/** Whether the former user's address has ended. */
let isGivenUp = Promise.resolve(true);

export const push: Push = {
  ...identity,
  subscribe({ onMessage, onTap }) {
    const subscriptions = [
      Notifications.addNotificationReceivedListener((notification) => {
        // Our own notices come back here too; only messages from outside are news.
        if (isFromOutside(notification.request)) onMessage(contentOf(notification));
      }),
      Notifications.addNotificationResponseReceivedListener(({ notification }) => {
        // Left there, it would count as the tap that starts the app when Android opens it anew in the same process.
        Notifications.clearLastNotificationResponse();
        onTap(contentOf(notification).data);
      }),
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
    await prepareChannel();
    await Notifications.scheduleNotificationAsync({
      content: { title, body, data, sound: 'default' },
      trigger: { channelId: CHANNEL },
    });
  },
  setBadge: (count) => void Notifications.setBadgeCountAsync(count).catch(() => undefined),
  permission,
  requestPermission() {
    const answer = ask();
    question = answer.catch(() => undefined);
    return answer;
  },
  async token() {
    if ((await permission()) !== 'granted') return undefined;
    // Without a network it could not be given up.
    if (!(await isGivenUp) && !(await push.giveUp())) return undefined;
    try {
      return String((await Notifications.getDevicePushTokenAsync()).data);
    } catch {
      return undefined;
    }
  },
  giveUp: () => (isGivenUp = giveUp()),
  onTokenChange(handler) {
    const subscription = Notifications.addPushTokenListener(({ data }) => handler(String(data)));
    return () => subscription.remove();
  },
};
