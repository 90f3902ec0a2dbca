import { useEffect, useState } from 'react';
import { DialogAlertHolder } from '@/core/dialogs';
import { AppSession, keyStore } from '@/core/session';
import { alertText, strings } from '@/core/texts';
import { lifecycle } from '@/platform/lifecycle';
import { links } from '@/platform/links';
import { location, type Place } from '@/platform/location';
import { useStable } from '@/ui/useStable';

const SETTLE = 1000;

/** From now on requests tell the services where they come from. */
function remember({ latitude, longitude }: Place) {
  keyStore.set({ '@app_lasted_location': `${latitude},${longitude}` });
  AppSession.appLocation = { latitude, longitude };
}

const isAllowed = async () => (await location.isGranted()) || (await location.ask()) === 'granted';

const tellMissing = () =>
  DialogAlertHolder.alert(...alertText('empty_location'), [
    { text: strings('button_close') },
    { text: strings('button_ok'), onPress: () => void links.openSettings().catch(() => undefined) },
  ]);

/**
 * Where the device is. It is looked for soon after the screen has opened, and whenever the user comes back to the app;
 * `onMissing` is told when that was in vain.
 */
export function useDevice(onMissing: () => void): Place | undefined {
  const [device, setDevice] = useState<Place>();
  const endInVain = useStable(onMissing);
  useEffect(() => {
    let isOpen = true;
    let isLooking = false;
    function giveUp() {
      isOpen = false;
      endInVain();
    }
    async function look() {
      const isGranted = await isAllowed();
      const found = isGranted ? await location.find() : undefined;
      if (found) remember(found);
      if (!isOpen) return;
      if (found) setDevice(found);
      else {
        if (isGranted) tellMissing();
        giveUp();
      }
    }
    /** The system's question about the permission takes the app away for a moment: coming back must not ask again. */
    async function lookOnce() {
      if (isLooking) return;
      isLooking = true;
      await look().finally(() => (isLooking = false));
    }
    const timer = setTimeout(() => void lookOnce(), SETTLE);
    const end = lifecycle.subscribe((state) => {
      if (state === 'active') void lookOnce();
    });
    return () => {
      isOpen = false;
      clearTimeout(timer);
      end();
    };
  }, [endInVain]);
  return device;
}
