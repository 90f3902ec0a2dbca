import { metrics } from '@/ui/theme';

/** The sizes of a title, and of one that is long. */
export const TITLE = metrics.isNarrow ? metrics.mediumText : metrics.largeText;
export const SMALL = metrics.smallText;

/** The width of the button before a title. */
export const WAY_BACK = 60;

/** How wide a letter of a name is on average, as a part of its size. */
const LETTER = 0.56;

/** Letters that a line may leave free before a word that does not fit any more. */
const BROKEN_WORD = 5;

export const lettersIn = (room: number, size: number) => room / (size * LETTER);

/** How many small letters two lines hold. */
export const lettersInTwo = (room: number) => 2 * lettersIn(room, SMALL) - BROKEN_WORD;

/** Where the bus goes tells more than where it comes from: a name that is too long keeps its end. */
export function routeWithin(letters: number, name: string) {
  const start = name.lastIndexOf(' - ');
  return start < 0 || name.length <= letters ? name : `…${name.slice(start)}`;
}
