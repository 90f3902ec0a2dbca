import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef } from 'react';
import { useSight } from '../tabs/sight';
import { useStable } from '../useStable';

/**
 * What it returns says that something is due: that is done at once while somebody looks at this page, else when they come
 * to it.
 */
export function useWhenSeen(act: () => unknown): () => void {
  const navigation = useContext(NavigationContext);
  const sight = useSight();
  const isDue = useRef(false);
  const look = useStable(() => {
    if (!isDue.current || !sight.isShown() || navigation?.isFocused() === false) return;
    isDue.current = false;
    act();
  });
  useEffect(() => {
    const ends = [navigation?.addListener('focus', look), sight.onShown(look)];
    return () => ends.forEach((end) => end?.());
  }, [look, navigation, sight]);
  return useStable(() => {
    isDue.current = true;
    look();
  });
}
