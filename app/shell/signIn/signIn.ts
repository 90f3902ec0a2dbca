import { device } from '@/platform/device';
import { overlayOnly, type Failure } from '@/core/http';
import { AppStore, KWBCache } from '@/core/runtime';
import { KWBAuth } from '@/core/services';
import { AppSession, beginSession, isAdmitted, keyStore, lastSignIn, type Credential } from '@/core/session';
import { accountsWithoutBanner, AppEnvironment } from '@/core/settings';
import { EventTracker } from '@/core/tracking';
import { KWBDatabase } from '@/data/database';
import { KWBFetch } from '@/data/session';

const ROLE = AppEnvironment.ROLE_APP.toLowerCase();

/** The device as the operator sees it when a new one has to be approved. */
const deviceRecord = (windowSize: string) =>
  JSON.stringify({
    device_model: KWBCache.brand,
    os_version: KWBCache.systemVersion,
    finger_id: KWBCache.uniqueId,
    device_name: `${KWBCache.deviceId} - ${KWBCache.deviceName || KWBCache.device}`,
    os: device.os === 'android' ? 'Android' : 'iOS',
    ip: KWBCache.ipAddress,
    screen: windowSize,
  });

export type SignInOutcome = 'admitted' | 'refused' | 'no_profile' | Failure;

interface Attempt extends Credential {
  /** Who signed in on this device before. */
  formerUser: string;
  windowSize: string;
  /** The password was right; the profile is read now. */
  onAccepted: () => void;
}

export async function signIn(attempt: Attempt): Promise<SignInOutcome> {
  const { username, password, formerUser } = attempt;
  const reply = await KWBAuth.connect(
    {
      grant_type: 'password',
      username: username.trim(),
      password: password.trim(),
      device: deviceRecord(attempt.windowSize),
    },
    overlayOnly,
  );
  EventTracker.logEvent('account', { action: 'login', stage: String(reply.ok) });
  if (!reply.ok) return reply;

  beginSession(reply.data);
  lastSignIn.save({ username, password });
  if (formerUser && formerUser !== username) KWBDatabase.clear();
  attempt.onAccepted();

  const userInfo = await KWBFetch.fetchProfile(AppSession.userToken);
  if (!userInfo) return 'no_profile';
  if (!isAdmitted(userInfo)) return 'refused';
  enter(username);
  return 'admitted';
}

function enter(username: string) {
  const hidesBanner = accountsWithoutBanner.some((account) => username.includes(account));
  EventTracker.addTrigger('username', username);
  EventTracker.addTrigger('banner', hidesBanner ? 'hide' : 'show');
  keyStore.set({ '@user_role': ROLE });
  AppSession.userRole = ROLE;
  AppStore.setMode('Manager');
}
