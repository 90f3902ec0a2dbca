import { colors } from './colors';

const hex = /^#[0-9a-f]{6}$/i;

/** How bright a colour is, from 0 to 1; nothing for one that is written in another way. */
function brightness(colour: string): number {
  if (!hex.test(colour)) return NaN;
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map((start) => {
    const part = parseInt(colour.slice(start, start + 2), 16) / 255;
    return part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/** How far two colours stand apart, from 1 to 21. */
export function contrast(one: string, other: string): number {
  const [a, b] = [brightness(one), brightness(other)];
  return (Math.max(a, b) + 0.05) / (Math.min(a, b) + 0.05);
}

/** What the eye needs to read a text of ordinary size, and a large one. */
const READABLE = 4.5;
const READABLE_LARGE = 3;

/** Whether a text of this colour is lost on the ground. */
export const isFaint = (colour: string, ground: string, isLarge = false) =>
  contrast(colour, ground) < (isLarge ? READABLE_LARGE : READABLE);

/** How much fades what cannot be changed now: its text, often a sum, can still be read. */
export const LOCKED = 0.65;

/** Dark or white, whichever stands out from the ground. */
export const inkOn = (ground: string): string =>
  contrast(colors.white, ground) > contrast(colors.primaryTextColor, ground) ? colors.white : colors.primaryTextColor;

/** The colour where it can be read on the ground, else dark or white. */
export const readableOn = (ground: string, colour: string, isLarge?: boolean): string =>
  isFaint(colour, ground, isLarge) ? inkOn(ground) : colour;
