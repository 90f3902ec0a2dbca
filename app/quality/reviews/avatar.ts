import { removeAlias } from '@/core/text';

const firstLetter = ([first = '']: string) => first.toUpperCase();

/** "NA" for "Nguyễn Văn An" */
export function getShortName(name: string): string {
  const words = name.trim().split(/\s+/);
  const [first = '', last] = [words[0], words.length > 1 ? words.at(-1) : undefined];
  return last === undefined ? firstLetter(first) : removeAlias(firstLetter(first) + firstLetter(last));
}

const MOST = 0xffffff;

/** The same text always gives the same number from 0 to 1. */
function getRandomSeed(text: string): number {
  let mixed = 0;
  for (let index = 0; index < text.length; index += 1) {
    const shifted = (mixed | 0) << 5;
    mixed = text.charCodeAt(index) + (shifted - mixed);
  }
  return (mixed & MOST) / MOST;
}

/** The ground of a person's letters: the same for the same name. */
export function getRandomColor(name: string): string {
  const part = (salt: string, range: number) => Math.floor(getRandomSeed(name + salt) * range);
  return `hsl(${part('', 360)}, ${part('s', 50) + 50}%, ${part('l', 40) + 40}%)`;
}
