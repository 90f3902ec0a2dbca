import { createContext, useContext, useEffect, useMemo, useState, type ReactNode } from 'react';

/** So long, in milliseconds, a list has to stand still before a touch decides on what lies below it. */
const STILL = 1000;

const RestContext = createContext(false);

interface RestProps {
  /** Tells one arrangement of what stands here from another. */
  of: unknown;
  /** What stands here is about to change. */
  isMoving?: boolean;
  children: ReactNode;
}

/**
 * A card has left the list, and the next one has moved under the finger: until all has stood still for a moment, whatever
 * asks `useResting` takes no touch. Nothing else is drawn anew.
 */
export function Rest({ of, isMoving = false, children }: RestProps) {
  // eslint-disable-next-line react-hooks/exhaustive-deps -- Each arrangement, and each movement, has a rest of its own.
  const now = useMemo(() => ({}), [of, isMoving]);
  const [still, setStill] = useState(now);
  useEffect(() => {
    if (isMoving || still === now) return undefined;
    const timer = setTimeout(() => setStill(now), STILL);
    return () => clearTimeout(timer);
  }, [isMoving, now, still]);
  return <RestContext value={isMoving || still !== now}>{children}</RestContext>;
}

/** Whether what stands around has just moved. It has to look so meanwhile. */
export const useResting = () => useContext(RestContext);
