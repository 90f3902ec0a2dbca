import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { reloadOn } from '@/data/live';
import { useStable } from '../useStable';
import type { Navigation } from './useScreen';

/**
 * For lists that no live message keeps up to date: reads again what is in sight when the app has been away, or without a
 * line.
 */
export function useCatchUp(read: () => Promise<unknown>) {
  const navigation = useNavigation<Navigation>();
  const readNewest = useStable(read);
  useEffect(
    () => reloadOn('SOCKET_RECONNECTED', async () => navigation.isFocused() && readNewest()),
    [navigation, readNewest],
  );
}
