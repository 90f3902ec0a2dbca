import * as Notifications from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { AppState } from 'react-native';

const TASK = 'push-in-background';

/** A message that comes while the app is not on screen raises the number on its icon. */
defineTask<Notifications.NotificationTaskPayload>(TASK, async ({ data }) => {
  const isTap = 'actionIdentifier' in data;
  if (isTap || AppState.currentState === 'active') return;
  await Notifications.setBadgeCountAsync((await Notifications.getBadgeCountAsync()) + 1);
});

Notifications.registerTaskAsync(TASK).catch(() => undefined);
