/** Colours of the drawings. What each is in the light and in the dark scheme stands in `inks.ts`. */
export type Ink =
  | 'ink'
  | 'accent'
  | 'soft'
  | 'ground'
  | 'paper'
  | 'edge'
  | 'white'
  | 'sun'
  | 'green'
  | 'blue'
  | 'amber'
  | 'orange'
  | 'red'
  | 'violet'
  | 'slate';

export interface Layer {
  d: string;
  ink: Ink;
  /** Width of the line; absent: the shape is filled. */
  width?: number;
  /** Lies under the lines: a tint gives it the faint form of its colour, so that the lines stay readable. */
  under?: boolean;
}

export interface Drawing {
  width: number;
  height: number;
  layers: Layer[];
}

const ICON_SIDE = 24;
const ICON_LINE = 1.6;

export const circle = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0Z`;

const oval = (x: number, y: number, rx: number, ry: number) =>
  `M${x - rx} ${y}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0Z`;

export const box = (x: number, y: number, width: number, height: number, r = 0) =>
  `M${x + r} ${y}h${width - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${height - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}` +
  `h${2 * r - width}a${r} ${r} 0 0 1 ${-r} ${-r}v${2 * r - height}a${r} ${r} 0 0 1 ${r} ${-r}Z`;

export const fill = (ink: Ink, ...d: string[]): Layer => ({ ink, d: d.join('') });
export const under = (ink: Ink, ...d: string[]): Layer => ({ ink, d: d.join(''), under: true });
export const line = (ink: Ink, width: number, ...d: string[]): Layer => ({ ink, width, d: d.join('') });

/** The lines of an icon and the pale surface behind them. */
export const ink = (...d: string[]) => line('ink', ICON_LINE, ...d);
export const accent = (...d: string[]) => line('accent', ICON_LINE, ...d);
export const soft = (...d: string[]) => under('soft', ...d);

export const icon = (...layers: Layer[]): Drawing => ({ width: ICON_SIDE, height: ICON_SIDE, layers });

/** A white sign on a coloured plate: readable at 15 points on a seat of any colour. */
export const plate = (color: Ink, ...d: string[]) => icon(under(color, box(1, 1, 22, 22, 6.5)), line('white', 2, ...d));

export const disc = (color: Ink, ...layers: Layer[]) => icon(under(color, circle(12, 12, 11)), ...layers);

/** A scene for an empty page: things on a round, pale ground, with the same few crumbs around it. */
export const scene = (...layers: Layer[]): Drawing => ({
  width: 200,
  height: 160,
  layers: [
    under('ground', circle(100, 78, 62), oval(100, 149, 54, 4)),
    line('edge', 2.4, circle(30, 50, 3.6), 'M168 100h9M172.5 95.5v9'),
    fill('accent', circle(163, 38, 3)),
    fill('sun', circle(33, 108, 3)),
    ...layers,
  ],
});
