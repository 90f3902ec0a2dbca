import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { events } from '@/data/events';
import { useStable } from '../useStable';
import type { Navigation } from './useScreen';

/**
 * For lists that no live message keeps up to date: reads again what is in sight when the app has been away, or without a
 * line.
 */
export function useCatchUp(read: () => unknown) {
  const navigation = useNavigation<Navigation>();
  const readNewest = useStable(read);
  useEffect(
    () => events.on('SOCKET_RECONNECTED', () => navigation.isFocused() && readNewest()),
    [navigation, readNewest],
  );
}
