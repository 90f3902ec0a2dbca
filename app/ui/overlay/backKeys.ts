/** What the back key would close on a phone, the topmost last. Kept for browsers, which have no such key. */
export const backKeys: (() => void)[] = [];

/** Closes the topmost of them; false when nothing lies over the screen. */
export function pressBackKey(): boolean {
  const close = backKeys.at(-1);
  close?.();
  return close !== undefined;
}
