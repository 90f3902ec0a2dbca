import { fold } from './folding';

type Read<T> = (record: T) => string | null | undefined;

/** Marks the start of a searched text. No folded keyword can hold it, nor the sign before the compact text. */
const START = '\u0080';
const COMPACT = '\u0081';

const searchText = (text: string, subtext: string) =>
  START + text + START + subtext + COMPACT + text.replace(/[^a-z0-9]/g, '');

/**
 * The search of every list: one letter finds the texts that begin with it, more letters those that contain them. With
 * `isAnywhere` one letter may stand anywhere too.
 * The main text is also found without its dashes, dots and blanks, so "51b123" finds the plate 51B-123.45.
 * The texts are folded once, at the first keyword; keep the returned function as long as the list stays the same.
 */
export function listSearch<T>(records: readonly T[], text?: Read<T>, subtext?: Read<T>, { isAnywhere = false } = {}) {
  let texts: string[] | undefined;
  return (keyword: string): readonly T[] => {
    const key = fold(keyword);
    if (!key || !(text || subtext)) return records;
    texts ??= records.map((record) => searchText(fold(text?.(record)), fold(subtext?.(record))));
    // An accent typed as a sign of its own is no second letter.
    const wanted = !isAnywhere && keyword.normalize('NFC').length < 2 ? START + key : key;
    const found: T[] = [];
    for (let i = 0; i < texts.length; i++) if (texts[i]?.includes(wanted)) found.push(records[i] as T);
    return found;
  };
}
