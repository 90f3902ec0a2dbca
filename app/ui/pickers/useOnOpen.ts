import { useEffect, useEffectEvent } from 'react';

/** Runs each time a sheet has opened. */
export function useOnOpen(isVisible: boolean, run: () => void) {
  const opened = useEffectEvent(run);
  useEffect(() => {
    if (isVisible) opened();
  }, [isVisible]);
}
