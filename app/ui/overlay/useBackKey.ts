import { useEffect } from 'react';
import { BackHandler } from 'react-native';
import { useStable } from '../useStable';

/** While active, the back key reaches this handler and never the screen below. */
export function useBackKey(isActive: boolean, handler: () => void) {
  const press = useStable(handler);
  useEffect(() => {
    if (!isActive) return undefined;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      press();
      return true;
    });
    return () => subscription.remove();
  }, [isActive, press]);
}
