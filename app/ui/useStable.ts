import { useCallback, useLayoutEffect, useRef } from 'react';

/** A function that stays the same and always runs the newest one given: for listeners, timers and memoised rows. */
export function useStable<Args extends unknown[], Result>(run: (...args: Args) => Result) {
  const newest = useRef(run);
  useLayoutEffect(() => {
    newest.current = run;
  });
  return useCallback((...args: Args) => newest.current(...args), []);
}
