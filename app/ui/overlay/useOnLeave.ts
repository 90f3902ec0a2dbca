import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { useStable } from '../useStable';

/** Layers lie above every screen. One that belongs to a screen closes when another comes on top, say by a tapped notice. */
export function useOnLeave(isOpen: boolean, close: () => void) {
  const navigation = useContext(NavigationContext);
  const leave = useStable(close);
  useEffect(() => (isOpen ? navigation?.addListener('blur', leave) : undefined), [isOpen, navigation, leave]);
}
