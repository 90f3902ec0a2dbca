import { createContext, useContext, useEffect, useState, type ReactNode } from 'react';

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
  const [shown, setShown] = useState({ of, isMoving, isStill: !isMoving });
  if (shown.of !== of || shown.isMoving !== isMoving) setShown({ of, isMoving, isStill: false });
  useEffect(() => {
    if (shown.isMoving || shown.isStill) return undefined;
    const timer = setTimeout(() => setShown({ ...shown, isStill: true }), STILL);
    return () => clearTimeout(timer);
  }, [shown]);
  return <RestContext value={!shown.isStill}>{children}</RestContext>;
}

/** Whether what stands around has just moved. It has to look so meanwhile. */
export const useResting = () => useContext(RestContext);
