/** The shape of every shadow; the theme gives its colour. */
export const shadow = { shadowOffset: { width: 0, height: 3 }, shadowRadius: 6, shadowOpacity: 0.1 };
