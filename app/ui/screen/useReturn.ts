import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useStable } from '../useStable';
import type { Navigation } from './useScreen';

/** The screen on top of all others; a tab's navigator knows only the tabs beside it. */
function topScreen(navigation: Navigation): string | undefined {
  const around = navigation.getParent();
  if (around) return topScreen(around);
  const { routes, index } = navigation.getState();
  return routes[index]?.name;
}

/**
 * Reads again when the user comes back to this screen: whatever was done elsewhere may have changed what it shows. The
 * return from the scanner reads nothing, since the scanned ticket is about to open.
 */
export function useReturn(read: () => unknown) {
  const navigation = useNavigation<Navigation>();
  const readNewest = useStable(read);
  useEffect(() => {
    let wasBelow: string | undefined;
    const ends = [
      navigation.addListener('blur', () => {
        wasBelow = topScreen(navigation);
      }),
      navigation.addListener('focus', () => {
        if (wasBelow && wasBelow !== 'ScanQRCode') readNewest();
        wasBelow = undefined;
      }),
    ];
    return () => ends.forEach((end) => end());
  }, [navigation, readNewest]);
}
