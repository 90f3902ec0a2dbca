import { joined, letters, type Language } from './language';

const ESC = 0x1b;
const GS = 0x1d;
const DLE = 0x10;

const begin = Uint8Array.of(ESC, 0x40);
const centre = Uint8Array.of(ESC, 0x61, 1);
/** Moves the paper out to where it is torn off. */
const feed = letters('\n\n\n\n');

/** Small printers hold no more rows at once. */
const ROWS = 200;

const low = (value: number) => value & 0xff;
const high = (value: number) => value >> 8;

/** Rows of dots on a roll of paper. */
export const receiptLanguage: Language = {
  commands({ breadth, height, data }) {
    const bands: Uint8Array[] = [];
    for (let top = 0; top < height; top += ROWS) {
      const rows = Math.min(ROWS, height - top);
      bands.push(Uint8Array.of(GS, 0x76, 0x30, 0, low(breadth), high(breadth), low(rows), high(rows)));
      bands.push(data.subarray(top * breadth, (top + rows) * breadth));
    }
    return joined([begin, centre, ...bands, feed]);
  },
  question: Uint8Array.of(DLE, 0x04, 1),
};
