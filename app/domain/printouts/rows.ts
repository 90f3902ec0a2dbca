/** Steps of the text size on paper, from the heading to the small print. */
export type Look = 'headline' | 'h1' | 'title' | 'text' | 'subtext' | 'blockquote';

export interface Span {
  text: string;
  isBold?: boolean;
  isItalic?: boolean;
  isUnderlined?: boolean;
}

export interface Line {
  kind: 'line';
  look: Look;
  spans: readonly Span[];
  align: 'left' | 'centre' | 'right';
  /** Room above and below, in points. */
  gap?: number;
}

/** A picture of the app by its name, or one from the web. */
export interface PaperPicture {
  kind: 'picture';
  source: string;
  width: number;
  height: number;
  /** Printed in its own colours, not in black. */
  isColoured?: boolean;
}

/** What a printout shows, from top to bottom. */
export type Row =
  | Line
  | PaperPicture
  | { kind: 'separator' }
  | { kind: 'gap'; height: number }
  /** Two groups at the two edges, and what stands between them. */
  | { kind: 'edges'; left: readonly Line[]; right: readonly Line[]; hasArrow?: boolean }
  /** A label and its value, each in one half. */
  | { kind: 'halves'; left: Line; right: Line }
  | { kind: 'code'; value: string; caption?: string; logo?: PaperPicture }
  | { kind: 'html'; html: string }
  /** A frame, with a mark laid over it. */
  | { kind: 'box'; rows: readonly Row[]; mark?: string };

type Words = string | readonly Span[];

const spansOf = (words: Words): readonly Span[] => (typeof words === 'string' ? [{ text: words }] : words);

const lineWith =
  (align: Line['align']) =>
  (look: Look, words: Words, gap?: number): Line => ({ kind: 'line', look, spans: spansOf(words), align, gap });

export const line = lineWith('left');
export const centred = lineWith('centre');
export const atRight = lineWith('right');

export const bold = (text: string): Span => ({ text, isBold: true });
export const italic = (text: string): Span => ({ text, isItalic: true });
/** A label with its value in bold behind it. */
export const labelled = (label: string, value: string): readonly Span[] => [{ text: label }, bold(value)];

export const separator: Row = { kind: 'separator' };

/** A label and its value in bold, side by side. */
export const halves = (label: string, value: string, look: Look = 'text'): Row => ({
  kind: 'halves',
  left: line(look, label),
  right: line(look, [bold(value)]),
});

export const makersLogo = (isColoured = false): PaperPicture => ({
  kind: 'picture',
  source: 'ic_logo_kwb',
  width: 120,
  height: 60,
  isColoured,
});

/** Rows with what hides them: `false`, an empty text or 0 leaves a row out. */
export const shown = (rows: readonly (Row | readonly Row[] | false | '' | 0 | undefined)[]): Row[] =>
  rows.flatMap((row) => row || []);
