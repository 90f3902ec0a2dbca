import { decode } from 'jpeg-js';

/** Dots of a printer, one bit each and eight to a byte; 1 is black. */
export interface Dots {
  /** Bytes of a row. */
  breadth: number;
  height: number;
  data: Uint8Array;
}

/** Light and dark of a picture: one byte for each dot, `step` bytes apart. */
interface Tones {
  data: Uint8Array;
  first: number;
  step: number;
}

/** Thin strokes come out grey where they lie between two dots. Above the middle, accents keep theirs. */
const DARK = 160;

/** The mean of all that falls onto a dot, so that no stroke gets lost between two. */
function scaled(
  { data }: { data: Uint8Array },
  from: number,
  fromHeight: number,
  width: number,
  height: number,
): Tones {
  const tones = new Uint8Array(width * height);
  const edge = (place: number, size: number, whole: number) => Math.floor((place * whole) / size);
  for (let y = 0; y < height; y += 1) {
    const top = edge(y, height, fromHeight);
    const bottom = Math.max(edge(y + 1, height, fromHeight), top + 1);
    for (let x = 0; x < width; x += 1) {
      const left = edge(x, width, from);
      const right = Math.max(edge(x + 1, width, from), left + 1);
      let sum = 0;
      for (let row = top; row < bottom; row += 1) {
        for (let column = left; column < right; column += 1) sum += data[(row * from + column) * 4 + 1] ?? 0;
      }
      tones[y * width + x] = sum / ((bottom - top) * (right - left));
    }
  }
  return { data: tones, first: 0, step: 1 };
}

/** A JPEG picture, as Base64 text, in the dots of a paper whose width is a multiple of eight. */
export function dotsOf(picture: string, width: number, height: number): Dots {
  const found = decode(
    Uint8Array.from(atob(picture), (sign) => sign.charCodeAt(0)),
    { useTArray: true },
  );
  const fits = found.width === width && found.height === height;
  const { data, first, step }: Tones = fits
    ? { data: found.data, first: 1, step: 4 }
    : scaled(found, found.width, found.height, width, height);
  const breadth = width / 8;
  const dots = new Uint8Array(breadth * height);
  for (let at = 0, tone = first; at < dots.length; at += 1) {
    let byte = 0;
    for (let bit = 0; bit < 8; bit += 1, tone += step) byte = (byte << 1) | ((data[tone] as number) < DARK ? 1 : 0);
    dots[at] = byte;
  }
  return { breadth, height, data: dots };
}
