import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader';
import type { Journey, Walker } from './journey';

/** Papers as the back end has rebuilt them from the bytes that the printers got. */
export const papersOf = ({ backend }: Journey) => backend.printers.state.papers;
type Paper = ReturnType<typeof papersOf>[number];

const reader = createRequire(__filename).resolve('zxing-wasm/reader/zxing_reader.wasm');

/** What the QR codes on a paper say. */
export async function codesOn({ backend }: Journey, place: number): Promise<string[]> {
  prepareZXingModule({ overrides: { wasmBinary: new Uint8Array(readFileSync(reader)).buffer } });
  const picture = await fetch(`${backend.url}/control/papers/${place + 1}.png`);
  const found = await readBarcodes(new Uint8Array(await picture.arrayBuffer()), { formats: ['QRCode'] });
  return found.map(({ text }) => text);
}

/** How much ink lies on each dot, or on each block of dots. */
interface Ink {
  width: number;
  height: number;
  dots: Uint8Array;
}

const inkOf = ({ rows }: Paper): Ink => ({
  width: (rows[0]?.length ?? 0) * 8,
  height: rows.length,
  dots: Uint8Array.from(
    rows.flatMap((row) => Array.from(row, (byte) => [7, 6, 5, 4, 3, 2, 1, 0].map((bit) => (byte >> bit) & 1)).flat()),
  ),
});

interface Letters {
  text: string;
  /** Family and size of the letters on the app's screen. */
  font: string;
  size: number;
  /** How wide the whole is there, in points: a receipt, unless told otherwise. */
  shown?: number;
}

const RECEIPT = 358;

/** A text in the app's own letters, black or white as a printer draws it. */
async function drawn({ page }: Walker, { text, font, size, shown = RECEIPT }: Letters, width: number): Promise<Ink> {
  const found = await page.evaluate(
    ([words, family, pixels]) => {
      const canvas = document.createElement('canvas');
      const brush = canvas.getContext('2d') as CanvasRenderingContext2D;
      brush.font = `${pixels}px ${family}`;
      Object.assign(canvas, { width: Math.ceil(brush.measureText(words).width), height: Math.ceil(pixels * 1.5) });
      brush.font = `${pixels}px ${family}`;
      brush.fillText(words, 0, pixels * 1.1);
      const { data } = brush.getImageData(0, 0, canvas.width, canvas.height);
      const dots = Array.from({ length: data.length / 4 }, (_, at) => ((data[at * 4 + 3] ?? 0) > 95 ? 1 : 0));
      return { width: canvas.width, height: canvas.height, dots };
    },
    [text, font, (size * width) / shown] as const,
  );
  return { ...found, dots: Uint8Array.from(found.dots) };
}

function blocks({ width, height, dots }: Ink, side: number): Ink {
  const [columns, rows] = [Math.floor(width / side), Math.floor(height / side)];
  const sums = new Uint8Array(columns * rows);
  for (let y = 0; y < rows * side; y += 1) {
    for (let x = 0; x < columns * side; x += 1) {
      const block = Math.floor(y / side) * columns + Math.floor(x / side);
      sums[block] = (sums[block] ?? 0) + (dots[y * width + x] ?? 0);
    }
  }
  return { width: columns, height: rows, dots: sums };
}

/** From 0 to 1: how much a part of the paper looks like something. */
function fit(paper: Ink, wanted: Ink, left: number, top: number): number {
  let [apart, ink] = [0, 0];
  for (let y = 0; y < wanted.height; y += 1) {
    for (let x = 0; x < wanted.width; x += 1) {
      const [a = 0, b = 0] = [paper.dots[(top + y) * paper.width + left + x], wanted.dots[y * wanted.width + x]];
      apart += Math.abs(a - b);
      ink += a + b;
    }
  }
  return 1 - apart / Math.max(ink, 1);
}

const upTo = (from: number, to: number) => Array.from({ length: Math.max(to - from + 1, 0) }, (_, step) => from + step);

/** How much it looks like that where it does so most: first found roughly, then to the dot. */
function bestFit(paper: Ink, wanted: Ink): number {
  const SIDE = 4;
  const [whole, part] = [blocks(paper, SIDE), blocks(wanted, SIDE)];
  const places = upTo(0, whole.height - part.height).flatMap((top) =>
    upTo(0, whole.width - part.width).map((left) => ({ left, top, like: fit(whole, part, left, top) })),
  );
  const near = (place: number) => upTo(Math.max(place * SIDE - SIDE, 0), place * SIDE + SIDE);
  const likeliest = places.sort((a, b) => b.like - a.like).slice(0, 8);
  const all = likeliest.flatMap(({ left, top }) =>
    near(top).flatMap((y) => near(left).map((x) => fit(paper, wanted, x, y))),
  );
  return Math.max(0, ...all);
}

const withoutAccents = (text: string) =>
  text.normalize('NFD').replace(/\p{M}/gu, '').replace(/đ/g, 'd').replace(/Đ/g, 'D');

/** Whether a text stands on a paper, its accents too: it looks more like it than like the bare letters. */
export async function isOn(walker: Walker, paper: Paper, letters: Letters): Promise<boolean> {
  const ink = inkOf(paper);
  const likenessOf = async (text: string) => bestFit(ink, await drawn(walker, { ...letters, text }, ink.width));
  const bare = withoutAccents(letters.text);
  const likeness = await likenessOf(letters.text);
  return likeness > 0.75 && (bare === letters.text || likeness > (await likenessOf(bare)));
}
