/** How high each section is that has been drawn, by its key. */
export type Heights = Readonly<Record<string, number>>;

/** Room above the first section, and how far above a section a jump lands. */
export const EDGE = 15;

/** Where a section begins. Others grow above it when their contents come, which nobody tells it. */
export function topOf(keys: readonly string[], heights: Heights, key: string): number {
  'worklet';
  const above = keys.slice(0, keys.indexOf(key));
  return above.reduce((top, other) => top + (heights[other] ?? 0), EDGE);
}

/** The first section that begins below the edge of the view, or the last one when all of them lie above it. */
export function firstBelow(keys: readonly string[], titled: readonly string[], heights: Heights, offset: number) {
  'worklet';
  const measured = titled.filter((key) => heights[key] !== undefined);
  return measured.find((key) => topOf(keys, heights, key) > offset) ?? measured.at(-1);
}

/** The bar moves as the page does, and has shown its last chips when the page ends. */
export function followed(offset: number, height: number, width: number): number {
  'worklet';
  return height > 0 ? Math.min(Math.max((offset / height) * width, 0), width) : 0;
}
