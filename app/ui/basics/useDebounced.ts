import { useCallback, useEffect, useLayoutEffect, useRef } from 'react';

/**
 * Calls the newest handler once the calls have paused. One that is still due when the component goes is dropped, unless
 * it `isBinding`: then it is made at once, before the screen around lets go of what it holds.
 */
export function useDebounced<Args extends unknown[]>(
  handler: ((...args: Args) => void) | undefined,
  wait: number,
  isBinding = false,
) {
  const newest = useRef({ handler, isBinding });
  const due = useRef<{ timer: ReturnType<typeof setTimeout>; call: () => void }>(undefined);
  useEffect(() => {
    newest.current = { handler, isBinding };
  });
  useLayoutEffect(
    () => () => {
      clearTimeout(due.current?.timer);
      if (newest.current.isBinding) due.current?.call();
    },
    [],
  );
  return useCallback(
    (...args: Args) => {
      clearTimeout(due.current?.timer);
      const call = () => {
        due.current = undefined;
        newest.current.handler?.(...args);
      };
      due.current = { timer: setTimeout(call, wait), call };
    },
    [wait],
  );
}
