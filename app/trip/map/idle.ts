const SHORTLY = 200;

/** Runs when there is nothing else to do; some browsers cannot tell. Returns the function that calls it off. */
export function whenIdle(run: () => void): () => void {
  if (typeof requestIdleCallback === 'function') {
    const idle = requestIdleCallback(run);
    return () => cancelIdleCallback(idle);
  }
  const timer = setTimeout(run, SHORTLY);
  return () => clearTimeout(timer);
}
