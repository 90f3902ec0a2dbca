/** Lets the first call through. The next one counts again only after a pause, which every call in between restarts. */
export function untilQuiet<Args extends unknown[]>(pause: number, act: (...args: Args) => void) {
  let last = -Infinity;
  return (...args: Args) => {
    const now = Date.now();
    const isFirst = now - last > pause;
    last = now;
    if (isFirst) act(...args);
  };
}
