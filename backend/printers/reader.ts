/** What a printer understands: rows of a receipt, or whole labels. */
export type PrinterLanguage = 'receipt' | 'label';

/** What some bytes came to: how many they were, and what the printer did. None: the rest is still on its way. */
interface Understood {
  length: number;
  /** Rows of dots, 1 is black. */
  rows?: Buffer[];
  isNew?: boolean;
  isFed?: boolean;
  isOut?: boolean;
  isAsked?: boolean;
}

const [LF, DLE, ESC, GS] = [0x0a, 0x10, 0x1b, 0x1d];

/** The paper has to move so many lines until it can be torn off. */
const LINES_OUT = 4;

const cut = (data: Buffer, breadth: number) =>
  Array.from({ length: data.length / breadth }, (_, row) => data.subarray(row * breadth, (row + 1) * breadth));

function readReceipt(bytes: Buffer): Understood | undefined {
  const [first, second] = bytes;
  if (first === LF) return { length: 1, isFed: true };
  if (first === ESC && second === 0x40) return { length: 2, isNew: true };
  if (first === ESC) return { length: 3 };
  if (first === DLE) return { length: 3, isAsked: true };
  if (first !== GS) return { length: 1 };
  if (bytes.length < 8) return undefined;
  const breadth = bytes.readUInt16LE(4);
  const length = 8 + breadth * bytes.readUInt16LE(6);
  return bytes.length < length ? undefined : { length, rows: cut(bytes.subarray(8, length), breadth) };
}

function readLabel(bytes: Buffer): Understood | undefined {
  if (bytes[0] === ESC) return { length: 3, isAsked: true };
  const [header = '', breadth, height] = /^BITMAP 0,0,(\d+),(\d+),0,/.exec(bytes.toString('latin1', 0, 60)) ?? [];
  if (header) {
    const length = header.length + Number(breadth) * Number(height);
    if (bytes.length < length) return undefined;
    const data = Buffer.from(bytes.subarray(header.length, length).map((byte) => ~byte));
    return { length, rows: cut(data, Number(breadth)) };
  }
  const length = bytes.indexOf(LF) + 1;
  if (length === 0) return undefined;
  const line = bytes.toString('latin1', 0, length).trim();
  return { length, isNew: line === 'CLS', isOut: line.startsWith('PRINT') };
}

const languages = { receipt: readReceipt, label: readLabel };

interface ReaderOptions {
  onPaper: (rows: Buffer[]) => void;
  onQuestion?: () => void;
}

/** Rebuilds the paper from the bytes that a printer gets, in portions of any size. What it does not know it skips. */
export function readerOf(language: PrinterLanguage, { onPaper, onQuestion }: ReaderOptions) {
  let waiting = Buffer.alloc(0);
  let rows: Buffer[] = [];
  let lines = 0;
  return (bytes: Buffer) => {
    waiting = Buffer.concat([waiting, bytes]);
    while (waiting.length > 0) {
      const found = languages[language](waiting);
      if (!found || found.length > waiting.length) return;
      waiting = waiting.subarray(found.length);
      if (found.isNew) rows = [];
      if (found.isAsked) onQuestion?.();
      rows.push(...(found.rows ?? []));
      lines = found.isFed ? lines + 1 : 0;
      if (rows.length === 0 || !(found.isOut || lines === LINES_OUT)) continue;
      onPaper(rows);
      rows = [];
    }
  };
}
