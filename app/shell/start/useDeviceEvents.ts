import { useEffect } from 'react';
import { lifecycle } from '@/platform/lifecycle';
import { links } from '@/platform/links';
import { network } from '@/platform/network';
import { push } from '@/platform/push';
import { DropdownAlertHolder } from '@/core/dialogs';
import { KWBCache } from '@/core/runtime';
import { alertText } from '@/core/texts';
import { KWBDeeplinkHandler, KWBNotificationHandler } from '@/data/notifications';
import { Presence } from '@/data/stores';
import { readIdentity } from './identity';

const ignore = () => undefined;

/** What the device reports while the app runs, from its identity to the notices that are tapped. */
export function useDeviceEvents() {
  useEffect(() => {
    void readIdentity();
    push
      .launching()
      .then((data) => data && KWBNotificationHandler.onClick(data))
      .catch(ignore);
    links.initial().then(KWBDeeplinkHandler.handleUrl).catch(ignore);

    const ends = [
      network.subscribe(({ connected, ipAddress }) => {
        KWBCache.ipAddress = ipAddress;
        if (connected || lifecycle.current() !== 'active') return;
        DropdownAlertHolder.alertWithType('error', ...alertText('no_internet'));
      }),
      links.subscribe((url) => {
        Presence.touch();
        KWBDeeplinkHandler.handleUrl(url);
      }),
      push.subscribe({
        onMessage: KWBNotificationHandler.onReceived,
        onTap: (data) => {
          Presence.touch();
          KWBNotificationHandler.onClick(data);
        },
      }),
    ];
    return () => ends.forEach((end) => end());
  }, []);
}
