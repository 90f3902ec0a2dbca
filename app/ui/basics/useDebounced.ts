import { useCallback, useEffect, useLayoutEffect, useRef } from 'react';

/** Calls that are due and must not get lost. */
const binding = new Set<() => void>();

/** Makes them now: whoever leaves a screen has pressed "save" there before. */
export const settlePresses = () => binding.forEach((call) => call());

/**
 * Calls the newest handler once the calls have paused. One that is still due when the component goes is dropped, unless
 * it `isBinding`: then it is made at once, before the screen around lets go of what it holds.
 */
export function useDebounced<Args extends unknown[]>(
  handler: ((...args: Args) => void) | undefined,
  wait: number,
  isBinding = false,
) {
  const newest = useRef(handler);
  const due = useRef<{ timer: ReturnType<typeof setTimeout>; call: () => void }>(undefined);
  useEffect(() => {
    newest.current = handler;
  });
  const drop = useCallback(() => {
    const { timer, call } = due.current ?? {};
    clearTimeout(timer);
    due.current = undefined;
    return call !== undefined && binding.delete(call) ? call : undefined;
  }, []);
  useLayoutEffect(() => () => drop()?.(), [drop]);
  return useCallback(
    (...args: Args) => {
      drop();
      const call = () => {
        drop();
        newest.current?.(...args);
      };
      due.current = { timer: setTimeout(call, wait), call };
      if (isBinding) binding.add(call);
    },
    [drop, wait, isBinding],
  );
}
