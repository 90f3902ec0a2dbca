/** A phone enlarges texts by its own setting. */
export const setTextSize: ((size: number) => void) | undefined = undefined;
