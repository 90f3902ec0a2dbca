import { useEffect, useRef } from 'react';
import { BackHandler } from 'react-native';

/** While active, the back key reaches this handler and never the screen below. */
export function useBackKey(isActive: boolean, handler: () => void) {
  const newest = useRef(handler);
  useEffect(() => {
    newest.current = handler;
  });
  useEffect(() => {
    if (!isActive) return undefined;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      newest.current();
      return true;
    });
    return () => subscription.remove();
  }, [isActive]);
}
