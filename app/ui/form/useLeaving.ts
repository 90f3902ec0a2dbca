import { useEffect, useEffectEvent, useRef } from 'react';
import { settlePresses } from '../basics';
import type { Navigation } from '../screen';

interface Removal {
  preventDefault: () => void;
  data: { action: Parameters<Navigation['dispatch']>[0] };
}

/**
 * Every way out of the screen asks `onExit` first, which may `leave`. What the user wanted then happens: going back, or
 * going somewhere else altogether. Without `onExit` nothing is asked.
 */
export function useLeaving(navigation: Navigation, onExit?: (leave: () => void) => void) {
  const asks = onExit !== undefined;
  const isFree = useRef(false);
  const ask = useEffectEvent((removal: Removal) => {
    if (isFree.current || !onExit) return;
    removal.preventDefault();
    settlePresses();
    onExit(() => {
      isFree.current = true;
      navigation.dispatch(removal.data.action);
    });
  });
  useEffect(
    () => (asks ? navigation.addListener('beforeRemove', (event) => ask(event as Removal)) : undefined),
    [navigation, asks],
  );
  return {
    /** The form has done its work: the next way out asks nothing. */
    free() {
      isFree.current = true;
    },
  };
}
