/** Phones have a back key of their own, which closes the screen. */
export const useBrowserBack = () => undefined;
