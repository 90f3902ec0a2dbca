/** Gives `false` when it leaves the key to what lies below. */
export type BackKeyHandler = () => unknown;

/** What the back key would do on a phone, the topmost last. Kept for browsers, which have no such key. */
export const backKeys: BackKeyHandler[] = [];

/** Asks them from the top; false when none wants the key. */
export const pressBackKey = () => [...backKeys].reverse().some((press) => press() !== false);
