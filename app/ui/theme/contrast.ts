import { processColor } from 'react-native';
import { colors } from './colors';

/** Its red, green and blue, each up to 255; nothing for what is no colour, or lets others through. */
function partsOf(colour: string): readonly number[] {
  const value = processColor(colour);
  const isOpaque = typeof value === 'number' && value >>> 24 === 255;
  return isOpaque ? [16, 8, 0].map((shift) => (value >>> shift) & 255) : [NaN, NaN, NaN];
}

/** How bright a colour is, from 0 to 1. */
function brightness(colour: string): number {
  const [red = 0, green = 0, blue = 0] = partsOf(colour).map((whole) => {
    const part = whole / 255;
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

/** What a colour comes to that covers the ground by a share. */
export function blend(colour: string, ground: string, share: number): string {
  const under = partsOf(ground);
  const parts = partsOf(colour).map((part, index) => Math.round(part * share + (under[index] ?? 0) * (1 - share)));
  return parts.some(Number.isNaN) ? ground : `rgb(${parts.join(', ')})`;
}

/** Dark or white, whichever stands out from the ground. */
export const inkOn = (ground: string): string =>
  contrast(colors.white, ground) > contrast(colors.primaryTextColor, ground) ? colors.white : colors.primaryTextColor;

/** The colour where it can be read on the ground, else dark or white. */
export const readableOn = (ground: string, colour: string, isLarge?: boolean): string =>
  isFaint(colour, ground, isLarge) ? inkOn(ground) : colour;
