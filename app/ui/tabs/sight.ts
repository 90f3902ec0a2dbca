import { createContext, useContext, useEffect, useState } from 'react';
import { useStable } from '../useStable';

/** Pages side by side are no screens: all of them stay, and neither gets nor loses the focus. */
export interface Sight {
  isShown: () => boolean;
  /** Tells each time that the page is turned to; returns what ends it. */
  onShown: (listener: () => void) => () => void;
}

/** What belongs to no page is always in sight. */
export const SightContext = createContext<Sight>({ isShown: () => true, onShown: () => () => undefined });

/** Whether the page around is the one shown. Asking for it draws nothing anew when pages are turned. */
export const useSight = () => useContext(SightContext);

/** For the page that is the one shown while `isShown`. */
export function useOwnSight(isShown: boolean): Sight {
  const [listeners] = useState(() => new Set<() => void>());
  const isShownNow = useStable(() => isShown);
  const [sight] = useState<Sight>(() => ({
    isShown: isShownNow,
    onShown(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  }));
  useEffect(() => {
    if (isShown) listeners.forEach((listener) => listener());
  }, [isShown, listeners]);
  return sight;
}
