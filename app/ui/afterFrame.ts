import { useEffect, useState } from 'react';

/** Runs as soon as what is being drawn now can be seen. Returns the function that calls it off. */
export function afterFrame(run: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const frame = requestAnimationFrame(() => {
    timer = setTimeout(run);
  });
  return () => {
    cancelAnimationFrame(frame);
    clearTimeout(timer);
  };
}

/**
 * The value that a long list draws: it follows once the press or letter that changed it can be seen. React's deferred
 * values and transitions do not serve lists that recycle their rows: of a drawing that is given up halfway these keep
 * the number of rows, and break when they are drawn with the former ones.
 */
export function useAfterFrame<Value>(value: Value): Value {
  const [drawn, setDrawn] = useState(value);
  useEffect(() => afterFrame(() => setDrawn(() => value)), [value]);
  return drawn;
}
