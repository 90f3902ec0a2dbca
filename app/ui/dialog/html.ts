/** One piece of a rich text: plain, bold, a link or a line break. */
export interface Span {
  text: string;
  isBold: boolean;
  link?: string;
}

export type Paragraph = Span[];

const entities: ReadonlyMap<string, string> = new Map([
  ['amp', '&'],
  ['lt', '<'],
  ['gt', '>'],
  ['quot', '"'],
  ['apos', "'"],
  ['nbsp', '\u00a0'],
]);

const LAST_CODE = 0x10ffff;

const decode = (text: string) =>
  text.replace(/&(?:#(\d+|x[\da-f]+)|(\w+));/gi, (whole, number?: string, name?: string) => {
    if (!number) return entities.get(name ?? '') ?? whole;
    const code = Number(number.startsWith('x') ? `0${number}` : number);
    return code <= LAST_CODE ? String.fromCodePoint(code) : whole;
  });

const hrefOf = (attributes: string) =>
  decode(/href\s*=\s*(?:"([^"]*)"|'([^']*)')/i.exec(attributes)?.slice(1).find(Boolean) ?? '');

/** Reads `p`, `b`, `a` and `br` of a text from outside. Every other tag is dropped and its content kept as text. */
export function readHtml(html: string): Paragraph[] {
  const paragraphs: Paragraph[] = [[]];
  const breakLine = () => {
    if (paragraphs.at(-1)?.length) paragraphs.push([]);
  };
  let bold = 0;
  let link: string | undefined;

  for (const [, closing, tag = '', attributes = '', text] of html.matchAll(/<(\/?)([a-z]\w*)([^>]*)>|([^<]+|<)/gi)) {
    if (text !== undefined) {
      const plain = decode(text).replace(/[\t\n\r ]+/g, ' ');
      if (plain.trim() || paragraphs.at(-1)?.length) paragraphs.at(-1)?.push({ text: plain, isBold: bold > 0, link });
      continue;
    }
    const name = tag.toLowerCase();
    if (name === 'p') breakLine();
    if (name === 'br') paragraphs.at(-1)?.push({ text: '\n', isBold: false });
    if (name === 'b') bold = Math.max(0, bold + (closing ? -1 : 1));
    if (name === 'a') link = closing ? undefined : hrefOf(attributes);
  }
  return paragraphs.filter((paragraph) => paragraph.some((span) => span.text.trim()));
}
