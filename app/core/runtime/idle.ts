const SHORTLY = 200;
/** A page that is never idle gets it done all the same. */
const AT_LATEST = 1000;

/** Runs when there is nothing else to do; some browsers cannot tell. Returns the function that calls it off. */
export function whenIdle(run: () => void): () => void {
  if (typeof requestIdleCallback === 'function') {
    const idle = requestIdleCallback(run, { timeout: AT_LATEST });
    return () => cancelIdleCallback(idle);
  }
  const timer = setTimeout(run, SHORTLY);
  return () => clearTimeout(timer);
}
