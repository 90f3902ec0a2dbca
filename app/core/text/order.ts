import { remembered } from '../packed';

/** Letters of their own, after their base letter; the marks of the tones weigh less than any letter. */
const LETTERS = 'aăâbcdđeêfghijklmnoôơpqrstuưvwxyz';
const TONES = '\u0300\u0309\u0303\u0301\u0323';

/** Characters that no text uses stand for the letters, behind all others. */
const FIRST_LETTER = 0xe000;
const letterKeys = new Map([...LETTERS].map((letter, index) => [letter, String.fromCharCode(FIRST_LETTER + index)]));

/**
 * A text whose plain order is that of the name: its letters, then its tones. A letter with its own mark stays whole
 * ("ă", "đ", "ơ"); a tone comes apart from it.
 */
const keyOf = remembered((name) => {
  let letters = '';
  let tones = '';
  for (const character of name.toLowerCase().normalize('NFC')) {
    const parts = character.normalize('NFD');
    const tone = [...parts].find((part) => TONES.includes(part));
    const letter = tone ? parts.replace(tone, '').normalize('NFC') : character;
    letters += letterKeys.get(letter) ?? letter;
    tones += tone ? TONES.indexOf(tone) + 1 : 0;
  }
  return `${letters}\0${tones}`;
}, 20_000);

/** Records in the order of Vietnamese names, the same on every device: phones' engines do not all know it. */
export function sortByName<T>(records: readonly T[], nameOf: (record: T) => string): T[] {
  const keyed = records.map((record) => ({ record, key: keyOf(nameOf(record)) }));
  keyed.sort((a, b) => (a.key < b.key ? -1 : Number(a.key > b.key)));
  return keyed.map(({ record }) => record);
}
