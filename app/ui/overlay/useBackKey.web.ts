import { useEffect } from 'react';
import { useStable } from '../useStable';
import { backKeys, pressBackKey, type BackKeyHandler } from './backKeys';

/** In a browser the Escape key closes what lies on top, also while one types: fields keep their keys to themselves. */
function onKeyDown(event: KeyboardEvent) {
  if (event.key === 'Escape') pressBackKey();
}

export function useBackKey(isActive: boolean, handler: BackKeyHandler) {
  const press = useStable(handler);
  useEffect(() => {
    if (!isActive) return undefined;
    if (backKeys.length === 0) document.addEventListener('keydown', onKeyDown, true);
    backKeys.push(press);
    return () => {
      backKeys.splice(backKeys.indexOf(press), 1);
      if (backKeys.length === 0) document.removeEventListener('keydown', onKeyDown, true);
    };
  }, [isActive, press]);
}
