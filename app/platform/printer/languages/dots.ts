import { decode } from 'jpeg-js';

/** Dots of a printer, one bit each and eight to a byte; 1 is black. */
export interface Dots {
  /** Bytes of a row. */
  breadth: number;
  height: number;
  data: Uint8Array;
}

/** Thin strokes come out grey where they lie between two dots. Above the middle, accents keep theirs. */
const DARK = 160;

interface Tones {
  width: number;
  height: number;
  /** From black to white, a byte for each point. */
  data: Uint8Array;
}

/** How light the eye sees each point: a green logo is no white one. */
function tonesOf({ width, height, data }: Tones): Tones {
  const tones = new Uint8Array(width * height);
  for (let at = 0, point = 0; at < tones.length; at += 1, point += 4) {
    tones[at] =
      ((data[point] as number) * 77 + (data[point + 1] as number) * 150 + (data[point + 2] as number) * 29) >> 8;
  }
  return { width, height, data: tones };
}

/** The mean of all that falls onto a dot, so that no stroke gets lost between two. */
function scaled(from: Tones, width: number, height: number): Tones {
  const tones = new Uint8Array(width * height);
  const edge = (place: number, size: number, whole: number) => Math.floor((place * whole) / size);
  for (let y = 0; y < height; y += 1) {
    const top = edge(y, height, from.height);
    const bottom = Math.max(edge(y + 1, height, from.height), top + 1);
    for (let x = 0; x < width; x += 1) {
      const left = edge(x, width, from.width);
      const right = Math.max(edge(x + 1, width, from.width), left + 1);
      let sum = 0;
      for (let row = top; row < bottom; row += 1) {
        for (let column = left; column < right; column += 1) sum += from.data[row * from.width + column] ?? 0;
      }
      tones[y * width + x] = sum / ((bottom - top) * (right - left));
    }
  }
  return { width, height, data: tones };
}

/** A JPEG picture, as Base64 text, in the dots of a paper whose width is a multiple of eight. */
export function dotsOf(picture: string, width: number, height: number): Dots {
  const found = tonesOf(
    decode(
      Uint8Array.from(atob(picture), (sign) => sign.charCodeAt(0)),
      { useTArray: true },
    ),
  );
  const { data } = found.width === width && found.height === height ? found : scaled(found, width, height);
  const breadth = width / 8;
  const dots = new Uint8Array(breadth * height);
  for (let at = 0, tone = 0; at < dots.length; at += 1) {
    let byte = 0;
    for (let bit = 0; bit < 8; bit += 1, tone += 1) byte = (byte << 1) | ((data[tone] as number) < DARK ? 1 : 0);
    dots[at] = byte;
  }
  return { breadth, height, data: dots };
}
