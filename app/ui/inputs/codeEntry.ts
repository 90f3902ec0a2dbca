export interface CodeEntry {
  code: string;
  /** The box that gets the focus next; nothing when the code is complete or the focus stays. */
  focus?: number;
  isComplete: boolean;
}

/** What an edit of one box makes of the whole code: a digit, a deletion, or a code that arrived at once. */
export function enterCode(value: string, count: number, box: number, typed: string): CodeEntry {
  const characters = [...value];
  const held = characters[box] === undefined ? 0 : 1;
  let last = box;
  if (typed.length - held >= count) {
    characters.splice(0, characters.length, ...typed.slice(held));
  } else if (typed) {
    [...typed].forEach((character, offset) => {
      last = box + offset;
      characters[last] = character;
    });
  } else {
    characters.pop();
  }
  const code = characters.join('').slice(0, count);
  if (code.length >= count) return { code, isComplete: true };
  if (!typed) return { code, isComplete: false, focus: box > 0 ? box - 1 : undefined };
  return { code, isComplete: false, focus: last < count - 1 ? last + 1 : undefined };
}
