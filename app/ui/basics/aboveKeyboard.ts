interface Covered {
  /** Of the focused field, from the top of the window. */
  top: number;
  height: number;
  /** Where the keyboard begins. */
  keyboardTop: number;
  /** Where the list that holds the field begins, and how far it is scrolled. */
  listTop: number;
  offset: number;
  extraHeight: number;
}

/** To where a list scrolls when the keyboard covers its focused field; nowhere when it does not. */
export function offsetAbove({ top, height, keyboardTop, listTop, offset, extraHeight }: Covered): number | undefined {
  const overlap = top + height - keyboardTop;
  if (overlap <= 0) return undefined;
  const wanted = overlap + height + extraHeight;
  // On a small phone that would be beyond the other end of the list: its title still has room above the field.
  const furthest = offset + top - listTop - height;
  return Math.min(wanted < offset ? wanted + offset : wanted, furthest);
}
