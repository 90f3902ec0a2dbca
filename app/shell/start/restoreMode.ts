import dayjs from 'dayjs';
import { push } from '@/platform/push';
import { AppStore, type AppMode } from '@/core/runtime';
import { AppSession, keyStore } from '@/core/session';
import { I18n } from '@/core/texts';

const LANGUAGE = 'vi';

const modeOfRole: ReadonlyMap<string, AppMode> = new Map([
  ['driver', 'Driver'],
  ['manager', 'Manager'],
  ['cargo', 'Cargo'],
]);

/** Nobody is signed in: no notice is for whoever comes next, also none that came while the last one could not be ended. */
function awaitSignIn() {
  AppSession.appNotification = undefined;
  void push.giveUp();
  AppStore.setMode('Auth');
}

/** The first step of every start: Vietnamese, and the stack of whoever is still signed in. */
export function restoreMode() {
  const stored = keyStore.getMany(['@user_token', '@user_role', '@user_id']);
  I18n.changeLanguage(LANGUAGE);
  dayjs.locale(LANGUAGE);
  push.setLanguage(LANGUAGE);

  const userToken = stored['@user_token'] ?? '';
  const userRole = stored['@user_role'] ?? '';
  if (!userToken || !userRole) {
    awaitSignIn();
    return;
  }
  Object.assign(AppSession, { userToken, userRole, userId: stored['@user_id'] ?? '' });
  AppStore.setMode(modeOfRole.get(userRole) ?? 'Auth');
}
