/** A printer that is off never answers; the user stands before it. */
const PATIENCE = 15_000;

/** Each way gives up before that, and lets go: the next try must not wait for one that nobody wants any more. */
export const CONNECTING = 12_000;

/** Nothing when the work fails or takes too long. */
export const withinTime = <Value>(work: Promise<Value>, patience = PATIENCE): Promise<Value | undefined> => {
  let timer: ReturnType<typeof setTimeout>;
  const late = new Promise<undefined>((resolve) => {
    timer = setTimeout(() => resolve(undefined), patience);
  });
  return Promise.race([work.catch(() => undefined), late]).finally(() => clearTimeout(timer));
};
