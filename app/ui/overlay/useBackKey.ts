import { useEffect } from 'react';
import { BackHandler } from 'react-native';
import { useStable } from '../useStable';
import type { BackKeyHandler } from './backKeys';

/** While active, the back key reaches this handler, and the screen below only when it gives `false`. */
export function useBackKey(isActive: boolean, handler: BackKeyHandler) {
  const press = useStable(handler);
  useEffect(() => {
    if (!isActive) return undefined;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => press() !== false);
    return () => subscription.remove();
  }, [isActive, press]);
}
