import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef } from 'react';
import { onCompanyCleared, sameSession } from '@/core/session';
import { useSight } from '../tabs/sight';
import { useStable } from '../useStable';

/**
 * A tab stays open while the user goes over to another company. Nothing of the former one may stand there any more; what
 * belongs to the new one is read when somebody looks.
 */
export function useNewCompany(forget: () => void, read: () => unknown) {
  const navigation = useContext(NavigationContext);
  const sight = useSight();
  const isWaiting = useRef(false);
  const look = useStable(() => {
    if (!isWaiting.current || !sight.isShown() || navigation?.isFocused() === false) return;
    isWaiting.current = false;
    read();
  });
  const change = useStable(() => {
    isWaiting.current = true;
    forget();
    look();
  });
  useEffect(() => {
    // Who signs out leaves every screen.
    const isSameSession = sameSession();
    const ends = [
      onCompanyCleared(() => isSameSession() && change()),
      navigation?.addListener('focus', look),
      sight.onShown(look),
    ];
    return () => ends.forEach((end) => end?.());
  }, [change, look, navigation, sight]);
}
