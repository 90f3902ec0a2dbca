import { useEffect, useRef } from 'react';

/** In a browser the Escape key closes what lies on top. */
const active: { current: () => void }[] = [];

function onKeyDown(event: KeyboardEvent) {
  if (event.key === 'Escape') active.at(-1)?.current();
}

export function useBackKey(isActive: boolean, handler: () => void) {
  const newest = useRef(handler);
  useEffect(() => {
    newest.current = handler;
  });
  useEffect(() => {
    if (!isActive) return undefined;
    if (active.length === 0) document.addEventListener('keydown', onKeyDown);
    active.push(newest);
    return () => {
      active.splice(active.indexOf(newest), 1);
      if (active.length === 0) document.removeEventListener('keydown', onKeyDown);
    };
  }, [isActive]);
}
