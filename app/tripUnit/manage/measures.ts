/** Beside everything on the page. */
export const PAGE_EDGE = 10;
