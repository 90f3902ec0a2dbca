const gaps = new WeakMap<object, number>();

/** How many records a list was sent without. It was that much longer, and is not complete. */
export const gapsIn = (list: unknown): number => gaps.get(list as object) ?? 0;

const isNested = (value: unknown): value is object => typeof value === 'object' && value !== null;
const mayStand = (item: unknown) => item === null || (isNested(item) && !Array.isArray(item));

function closeGapsIn(list: unknown[]) {
  if (!list.includes(null) || !list.every(mayStand)) return;
  const records = list.filter((item) => item !== null);
  gaps.set(list, list.length - records.length);
  list.splice(0, list.length, ...records);
}

function walk(value: object, isRow: boolean) {
  if (Array.isArray(value)) {
    if (!isRow) closeGapsIn(value);
    for (const item of value as unknown[]) if (isNested(item)) walk(item, true);
    return;
  }
  // Every field of an answer passes here, so no list of them is made.
  for (const name in value) {
    const item = (value as Record<string, unknown>)[name];
    if (isNested(item)) walk(item, false);
  }
}

/**
 * A null among records is a gap in their list: the others stand without it. Rows of values keep theirs, as their places
 * count, and so do fields, where "none" means something.
 */
export function closeGaps<T>(answer: T): T {
  if (isNested(answer)) walk(answer, false);
  return answer;
}

/** The list of an answer. Some services send one without records as {}; anything else cannot be read. */
export function sentList<Item>(value: unknown): readonly Item[] | undefined {
  if (Array.isArray(value)) return value as Item[];
  return isNested(value) && Object.keys(value).length === 0 ? [] : undefined;
}

/** A list in parts, for requests whose address would be too long for some servers with all of it. */
export const inBlocks = <Item>(list: readonly Item[], most: number): (readonly Item[])[] =>
  Array.from({ length: Math.ceil(list.length / most) }, (_, index) => list.slice(index * most, (index + 1) * most));
