import { useEffect, useRef, useState } from 'react';
import { orientation, type ScreenOrientation } from '@/platform/orientation';
import { useStable } from '../useStable';

/** Lets a screen be turned on its side. All others stand upright, so it is turned back when it is left. */
export function useRotation() {
  const [shown, setShown] = useState<ScreenOrientation>('portrait');
  const last = useRef<ScreenOrientation>('portrait');

  useEffect(() => {
    const note = (to: ScreenOrientation) => {
      last.current = to;
      setShown(to);
    };
    void orientation.current().then(note);
    const unsubscribe = orientation.subscribe(note);
    return () => {
      unsubscribe();
      if (last.current !== 'portrait') void orientation.lock('portrait');
    };
  }, []);

  return {
    isUpright: shown === 'portrait',
    turn: useStable(() => void orientation.lock(shown === 'portrait' ? 'landscape' : 'portrait')),
    turnBack: () => {
      if (shown !== 'portrait') void orientation.lock('portrait');
    },
  };
}
