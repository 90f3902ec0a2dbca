import { useEffect } from 'react';
import { useStable } from '../useStable';

/** In a browser the Escape key closes what lies on top, also while one types: fields keep their keys to themselves. */
const active: (() => void)[] = [];

function onKeyDown(event: KeyboardEvent) {
  if (event.key === 'Escape') active.at(-1)?.();
}

export function useBackKey(isActive: boolean, handler: () => void) {
  const press = useStable(handler);
  useEffect(() => {
    if (!isActive) return undefined;
    if (active.length === 0) document.addEventListener('keydown', onKeyDown, true);
    active.push(press);
    return () => {
      active.splice(active.indexOf(press), 1);
      if (active.length === 0) document.removeEventListener('keydown', onKeyDown, true);
    };
  }, [isActive, press]);
}
