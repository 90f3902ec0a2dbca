import { box, circle, fill, line, type Drawing, type Layer } from './drawing';

const logo = (...layers: Layer[]): Drawing => ({ width: 60, height: 60, layers });

/** The maker's name in plain strokes, below its bus. */
const letters = [
  'M14 40h14M21 40v14',
  'M34 45a4.6 4.6 0 1 0 .01 0',
  'M45 40v14h9',
  'M58 45l4 9 4-9',
  'M71 54l6-14 6 14M73.5 49.5h7',
  'M89 54v-9M89 48a4 4 0 0 1 8 0v6',
];

/** What stands on printed papers: the maker's logo, those of operators, and marks. They look the same in one colour. */
export const logos = {
  ic_logo_kwb: {
    width: 111,
    height: 60,
    layers: [
      line('accent', 2.6, box(33, 8, 44, 20, 4), 'M33 19h44M48 8v11M62 8v11'),
      fill('accent', circle(43, 29, 3.6), circle(67, 29, 3.6)),
      line('ink', 2.8, ...letters),
    ],
  },
  /** Thin enough that what it lies on can be read in black and white. */
  ic_check_invoice: logo(line('green', 2.5, 'M10 32l14 14 26-32')),
  ic_logo_202: logo(
    line('green', 3, circle(30, 30, 26), 'M8 40c8-12 14-12 22 0 8-14 14-14 22-2M30 12v8M22 14l3 6M38 14l-3 6'),
  ),
  ic_logo_311: logo(
    line('blue', 3, box(5, 5, 50, 50, 12), 'M14 36c6-6 10-6 16 0s10 6 16 0M14 25c6-6 10-6 16 0s10 6 16 0'),
  ),
  ic_logo_321: logo(
    line('blue', 3, circle(30, 30, 26), 'M12 34c6-5 12-5 18 0s12 5 18 0M18 24a7 7 0 0 1 13-3 6 6 0 0 1 11 3z'),
  ),
  ic_logo_331: logo(line('red', 3, 'M30 4l20 22-20 22-20-22zM30 4v44M10 26h40M30 48c-6 4 6 5 0 9')),
} satisfies Record<string, Drawing>;
