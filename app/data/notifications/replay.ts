import { AppSession } from '@/core/session';
import { KWBNotificationHandler } from './handler';

const REPLAY_DELAY = 1000;

/** Receives links. This edition acts on none of them. */
export const KWBDeeplinkHandler = {
  handleUrl(_link?: string) {},
  handleDynamicUrl(_link?: string) {},
};

type Slot = 'appNotification' | 'appUrl' | 'appDynamicUrl';

/** Takes what was parked and opens it once the screens have settled. */
function replay<Name extends Slot>(slot: Name, open: (parked: NonNullable<(typeof AppSession)[Name]>) => void) {
  return (done?: () => void) => {
    const parked = AppSession[slot];
    if (parked) {
      AppSession[slot] = undefined as (typeof AppSession)[Name];
      setTimeout(() => open(parked), REPLAY_DELAY);
    }
    done?.();
  };
}

/** Notices and links that arrived before the app could open them. */
export const KWBRun = {
  runCheckPermission: (done?: () => void) => done?.(),
  runCheckNotification: replay('appNotification', (data) => KWBNotificationHandler.onClick(data)),
  runCheckUrl: replay('appUrl', KWBDeeplinkHandler.handleUrl),
  runCheckDynamicUrl: replay('appDynamicUrl', KWBDeeplinkHandler.handleDynamicUrl),
  /** Once the session has let its user in. */
  runAll() {
    KWBRun.runCheckPermission();
    KWBRun.runCheckNotification();
    KWBRun.runCheckUrl();
    KWBRun.runCheckDynamicUrl();
  },
};
