/** A printer that is off never answers; the user stands before it. */
export const PATIENCE = 15_000;

/** Each way gives up before that, and lets go: the next try must not wait for one that nobody wants any more. */
export const CONNECTING = 12_000;
