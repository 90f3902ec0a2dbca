import { useCallback, useEffect, useRef } from 'react';

/** Calls the newest handler once the calls have paused, and never after the component has gone. */
export function useDebounced<Args extends unknown[]>(handler: ((...args: Args) => void) | undefined, wait: number) {
  const newest = useRef(handler);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    newest.current = handler;
  });
  useEffect(() => () => clearTimeout(timer.current), []);
  return useCallback(
    (...args: Args) => {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => newest.current?.(...args), wait);
    },
    [wait],
  );
}
