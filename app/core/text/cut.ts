const ranges = [
  [0x300, 0x36f], // accents that stand apart
  [0x200d, 0x200d], // joins two pictures
  [0x20e3, 0x20e3],
  [0xfe00, 0xfe0f],
  [0xdc00, 0xdfff], // the second half of a pair
  [0x1f3fb, 0x1f3ff], // shades of skin
  [0xe0020, 0xe007f],
] as const;

const belongsToFormer = (code: number) => ranges.some(([first, last]) => first <= code && code <= last);

const JOINER = '\u200d';

/** Two of these letters are one flag. */
const isOfFlag = (code = 0) => code >= 0x1f1e6 && code <= 0x1f1ff;

function isInside(text: string, place: number): boolean {
  const next = text.codePointAt(place) ?? 0;
  if (belongsToFormer(next) || text[place - 1] === JOINER) return true;
  return isOfFlag(next) && isOfFlag(text.codePointAt(place - 2));
}

/** The beginning of a text, at most so long. No character falls in two, whatever it is put together of. */
export function cutText(text: string, longest: number): string {
  if (text.length <= longest) return text;
  let end = longest;
  while (end > 0 && isInside(text, end)) end -= 1;
  return text.slice(0, end || longest);
}
