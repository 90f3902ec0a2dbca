import { webAddress } from '@/core/http';
import { decode } from './entities';

/** One piece of a rich text: plain, emphasised, a link or a line break. */
export interface Span {
  text: string;
  isBold: boolean;
  isItalic: boolean;
  link?: string;
}

export interface Paragraph {
  kind: 'paragraph';
  spans: Span[];
  /** 1 for the largest heading; nothing for plain text. */
  heading?: number;
  /** What stands before an entry of a list. */
  marker?: string;
  /** How many lists it stands in. */
  depth: number;
}

/** A row of a table: what each of its cells holds. */
export interface Cells {
  kind: 'cells';
  cells: Block[][];
}

export type Block = Paragraph | Cells | { kind: 'picture'; uri: string; text: string };

/** What the text is inside of at the moment. */
interface Setting {
  bold: number;
  italic: number;
  heading?: number;
  link?: string;
  lists: { isNumbered: boolean; entries: number }[];
  marker?: string;
}

const attribute = (name: string, attributes: string) =>
  decode(
    new RegExp(`(?:^|\\s)${name}\\s*=\\s*(?:"([^"]*)"|'([^']*)'|([^\\s"'>]+))`, 'i')
      .exec(attributes)
      ?.slice(1)
      .find(Boolean) ?? '',
  );

/** A web address, or a text without a scheme, which names a service. */
function linkOf(attributes: string): string | undefined {
  const link = attribute('href', attributes).trim();
  return /^[a-z][a-z\d+.-]*:/i.test(link) ? webAddress(link) : link || undefined;
}

const SILENT = /<(script|style|title|template)\b[^>]*>[\s\S]*?(?:<\/\1\s*>|$)|<!--[\s\S]*?(?:-->|$)|<[!?][^>]*>/gi;
const PARTS = /<(\/?)([a-z]\w*)((?:"[^"]*"|'[^']*'|[^'">])*)>|([^<]+|<)/gi;

/** These begin a paragraph of their own, and end it. */
const paragraphs = new Set('p div h1 h2 h3 h4 h5 h6 ul ol li table tr td th blockquote section hr'.split(' '));
const bold = new Set(['b', 'strong', 'th']);
const italic = new Set(['i', 'em']);

/** Reads a text from outside. What it holds besides words, emphasis, lists, tables, links and pictures is dropped. */
export function readHtml(html: string): Block[] {
  const blocks: Block[] = [];
  /** The innermost cell comes last. */
  const targets = [blocks];
  const setting: Setting = { bold: 0, italic: 0, lists: [] };
  let spans: Span[] | undefined;

  const add = (text: string) => {
    if (!spans) {
      spans = [];
      const { heading, marker, lists } = setting;
      targets.at(-1)?.push({ kind: 'paragraph', spans, heading, marker, depth: lists.length });
      setting.marker = undefined;
    }
    const { link } = setting;
    spans.push({ text, isBold: setting.bold > 0, isItalic: setting.italic > 0, link });
  };

  const write = (raw: string) => {
    const words = decode(raw.replace(/[\t\n\r ]+/g, ' '));
    const isAfterBlank = !spans || /[ \n]$/.test(spans.at(-1)?.text ?? ' ');
    const text = isAfterBlank ? words.replace(/^ /, '') : words;
    if (text) add(text);
  };

  const openList = (isNumbered: boolean) => setting.lists.push({ isNumbered, entries: 0 });
  const openEntry = () => {
    const list = setting.lists.at(-1);
    if (list) list.entries += 1;
    setting.marker = list?.isNumbered ? `${list.entries}.` : '•';
  };
  const openCell = () => {
    const row = targets.at(-1)?.at(-1);
    if (row?.kind !== 'cells') return;
    const cell: Block[] = [];
    row.cells.push(cell);
    targets.push(cell);
  };
  const place = (attributes: string) => {
    const uri = webAddress(attribute('src', attributes));
    if (!uri) return;
    spans = undefined;
    targets.at(-1)?.push({ kind: 'picture', uri, text: attribute('alt', attributes) });
  };

  const opened = new Map<string, (attributes: string) => void>([
    ['a', (attributes) => (setting.link = linkOf(attributes))],
    ['br', () => add('\n')],
    ['img', place],
    ['li', openEntry],
    ['ol', () => openList(true)],
    ['td', openCell],
    ['th', openCell],
    ['tr', () => targets.at(-1)?.push({ kind: 'cells', cells: [] })],
    ['ul', () => openList(false)],
  ]);
  const closeCell = () => targets.length > 1 && targets.pop();
  const closed = new Map<string, () => void>([
    ['a', () => (setting.link = undefined)],
    ['li', () => (setting.marker = undefined)],
    ['ol', () => setting.lists.pop()],
    ['td', closeCell],
    ['th', closeCell],
    ['ul', () => setting.lists.pop()],
  ]);

  for (const [, closing, name = '', attributes = '', text] of html.replace(SILENT, '').matchAll(PARTS)) {
    if (text !== undefined) {
      write(text);
      continue;
    }
    const tag = name.toLowerCase();
    const by = closing ? -1 : 1;
    if (paragraphs.has(tag)) spans = undefined;
    if (bold.has(tag)) setting.bold = Math.max(0, setting.bold + by);
    if (italic.has(tag)) setting.italic = Math.max(0, setting.italic + by);
    if (/^h[1-6]$/.test(tag)) setting.heading = closing ? undefined : Number(tag.slice(1));
    if (closing) closed.get(tag)?.();
    else opened.get(tag)?.(attributes);
  }
  return blocks.flatMap(withoutEmpty);
}

function withoutEmpty(block: Block): Block[] {
  if (block.kind === 'picture') return [block];
  if (block.kind === 'paragraph') return block.spans.some(({ text }) => text.trim()) ? [block] : [];
  const cells = block.cells.map((cell) => cell.flatMap(withoutEmpty));
  return cells.some((cell) => cell.length > 0) ? [{ ...block, cells }] : [];
}
