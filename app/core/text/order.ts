/** Letters of their own, after their base letter; the marks of the tones weigh less than any letter. */
const LETTERS = 'aăâbcdđeêfghijklmnoôơpqrstuưvwxyz';
const TONES = '\u0300\u0309\u0303\u0301\u0323';

const weights = new Map([...LETTERS].map((letter, index) => [letter, index + 100]));
const toneWeights = new Map([...TONES].map((tone, index) => [tone, index + 1]));

interface Key {
  letters: number[];
  tones: number[];
}

const keys = new Map<string, Key>();
const MOST_KEYS = 20_000;

/** A letter with its own mark stays whole ("ă", "đ", "ơ"); a tone comes apart from it. */
function keyOf(text: string): Key {
  const known = keys.get(text);
  if (known) return known;
  const letters: number[] = [];
  const tones: number[] = [];
  for (const character of text.toLowerCase().normalize('NFC')) {
    const parts = character.normalize('NFD');
    const tone = [...parts].find((part) => toneWeights.has(part));
    const letter = tone ? parts.replace(tone, '').normalize('NFC') : character;
    letters.push(weights.get(letter) ?? (letter.codePointAt(0) ?? 0) / 2000);
    tones.push(toneWeights.get(tone ?? '') ?? 0);
  }
  const key = { letters, tones };
  if (keys.size >= MOST_KEYS) keys.clear();
  keys.set(text, key);
  return key;
}

function compareLists(a: readonly number[], b: readonly number[]): number {
  const length = Math.min(a.length, b.length);
  for (let index = 0; index < length; index += 1) {
    const difference = (a[index] ?? 0) - (b[index] ?? 0);
    if (difference !== 0) return difference;
  }
  return a.length - b.length;
}

/** The order of Vietnamese names, the same on every device: phones' engines do not all know it. */
export function compareVi(a: string, b: string): number {
  if (a === b) return 0;
  const keyA = keyOf(a);
  const keyB = keyOf(b);
  return compareLists(keyA.letters, keyB.letters) || compareLists(keyA.tones, keyB.tones);
}
