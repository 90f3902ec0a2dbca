/**
 * Draws pictures as SVG text, each inside this same canvas of 800 by 600. Later shapes cover
 * earlier ones, so every picture begins with its background.
 */
const frame = (content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="800" height="600" viewBox="0 0 800 600">${content}</svg>`;

/**
 * Moves a whole group, so the shapes inside keep their own coordinates. They reach from 8 left of
 * x to 138 right of it, and 190 down from y.
 */
const seat = (x: number, y: number) =>
  `<g transform="translate(${x} ${y})"><rect width="130" height="170" rx="28" fill="#7c3b2e"/>` +
  '<rect x="18" y="16" width="94" height="44" rx="18" fill="#f2e7da"/><rect x="-8" y="120" width="146" height="70" rx="22" fill="#914838"/></g>';

/**
 * Three rows of four. The seats begin at 70, 230, 430 and 590, which leaves a wider gap in the
 * middle, and the rows are 190 apart, exactly the height of a seat.
 */
const seats = [0, 1, 2].flatMap((row) => [90, 250, 450, 610].map((x) => seat(x - 20, 40 + row * 190))).join('');

/** Pictures that passengers took of their trip. */
export const photoPages: Record<string, () => string> = {
  'photos/seats.svg': () => frame(`<rect width="800" height="600" fill="#d8dde2"/>${seats}`),
  'photos/bus.svg': () =>
    frame(
      '<rect width="800" height="380" fill="#b9d9ee"/><rect y="380" width="800" height="220" fill="#8b9097"/>' +
        '<rect x="90" y="170" width="620" height="270" rx="36" fill="#f6f6f4"/><rect x="90" y="350" width="620" height="30" fill="#c5372c"/>' +
        '<path d="M130 210h120v100H130zM270 210h120v100H270zM410 210h120v100H410zM550 210h130l20 100H550z" fill="#31404d"/>' +
        '<circle cx="220" cy="440" r="52" fill="#222"/><circle cx="590" cy="440" r="52" fill="#222"/>',
    ),
  'photos/window.svg': () =>
    frame(
      '<rect width="800" height="600" fill="#2d3338"/><rect x="50" y="50" width="700" height="430" rx="40" fill="#f7c98b"/>' +
        '<circle cx="560" cy="190" r="60" fill="#fff1cf"/><path d="M50 400l180-150 130 100 150-130 240 180v40a40 40 0 0 1-40 40H90a40 40 0 0 1-40-40z" fill="#4c6b4f"/>',
    ),
};
