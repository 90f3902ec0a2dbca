import { box, circle, fill, line, scene, under, type Ink, type Layer } from './drawing';

/** A white thing with an outline. */
const body = (shape: string, ...lines: string[]): Layer[] => [fill('paper', shape), line('edge', 2.6, shape, ...lines)];
const strokes = (color: Ink, ...d: string[]) => line(color, 4, ...d);

const sheet = (...lines: string[]) => [
  ...body(box(64, 32, 72, 88, 8)),
  under('soft', box(74, 42, 52, 12, 4)),
  strokes('edge', ...lines),
];
const browser = [
  ...body(box(46, 42, 108, 76, 9)),
  under('soft', 'M47.3 58V51a7.7 7.7 0 0 1 7.7-7.7h90a7.7 7.7 0 0 1 7.7 7.7v7Z'),
  strokes('edge', 'M57 51v.01M66 51v.01M75 51v.01'),
];
const phone = (...lines: string[]) => [
  ...body(box(74, 28, 52, 94, 10), 'M94 112h12'),
  under('soft', box(80, 38, 40, 66, 4)),
  ...lines.map((d) => strokes('accent', d)),
];
const coach = (y: number) => [
  ...body(box(50, y, 100, 54, 11), `M50 ${y + 32}h100`),
  under('soft', box(58, y + 8, 25, 17, 3), box(87.5, y + 8, 25, 17, 3), box(117, y + 8, 25, 17, 3)),
  strokes('accent', `M60 ${y + 41}h10M130 ${y + 41}h10`),
  fill('ink', circle(74, y + 55, 9), circle(126, y + 55, 9)),
  fill('paper', circle(74, y + 55, 3.6), circle(126, y + 55, 3.6)),
];
const loupe = (x: number, y: number) => [
  fill('paper', circle(x, y, 17)),
  line('accent', 5, circle(x, y, 17), `M${x + 12.6} ${y + 12.6}l13 13`),
];
const star = (x: number, y: number) =>
  `M${x} ${y - 9}l2.8 5.7 6.3.9-4.6 4.4 1.1 6.3-5.6-3-5.6 3 1.1-6.3-4.6-4.4 6.3-.9Z`;

const bell = 'M76 102V76a24 24 0 0 1 48 0v26l8 10H68Z';
const smallBell = 'M128 58v-9a11 11 0 0 1 22 0v9l4 5h-30Z';
const shield = 'M100 32l35 12v28c0 23-14 38-35 49-21-11-35-26-35-49V44Z';
const bubble = 'M58 42h84a9 9 0 0 1 9 9v42a9 9 0 0 1-9 9H98l-16 15v-15H58a9 9 0 0 1-9-9V51a9 9 0 0 1 9-9Z';
const horn = 'M62 74h18l44-24v70L80 98H62a7 7 0 0 1-7-7V81a7 7 0 0 1 7-7Z';
const pointer = 'M104 76l27 11-11 5-5 11Z';
const map = 'M44 56l37-14 38 14 37-14v64l-37 14-38-14-37 14Z';
const pin = 'M122 88c10-11 16-19 16-27a16 16 0 0 0-32 0c0 8 6 16 16 27Z';

/** What a page shows when it has nothing else to show, and the pictures of the larger popups. */
export const scenes = {
  ic_empty_information: scene(...sheet('M76 68h46M76 82h30'), ...loupe(120, 98)),
  ic_empty_feature: scene(
    ...body(box(58, 38, 38, 36, 8)),
    ...body(box(104, 38, 38, 36, 8)),
    ...body(box(58, 82, 38, 36, 8)),
    under('soft', box(66, 46, 22, 20, 4), box(112, 46, 22, 20, 4), box(66, 90, 22, 20, 4)),
    line('accent', 5, 'M123 88v24M111 100h24'),
  ),
  ic_empty_history: scene(
    ...sheet('M76 68h46M76 82h26'),
    fill('paper', circle(124, 102, 20)),
    line('accent', 5, circle(124, 102, 20), 'M124 91v12l8 5'),
  ),
  ic_empty_notification: scene(
    ...body(bell, 'M92 116a8.4 8.4 0 0 0 16 0M100 52v-8'),
    under('soft', 'M84 100V76a16 16 0 0 1 10-14.8V100Z'),
    strokes('accent', 'M132 56h10l-10 12h10M148 38h7l-7 9h7'),
  ),
  ic_empty_request_login: scene(
    ...phone(circle(100, 62, 9), 'M84 91a16 14 0 0 1 32 0'),
    fill('green', circle(128, 106, 14)),
    strokes('white', 'M121 106l5 5 9-10'),
  ),
  ic_empty_transfer: scene(
    ...body(box(48, 50, 104, 62, 9)),
    under('soft', box(49.3, 62, 101.4, 13)),
    strokes('accent', 'M62 93h30M84 85l8 8-8 8'),
    fill('sun', circle(128, 93, 9)),
  ),
  ic_empty_plq: scene(
    ...browser,
    strokes('edge', 'M60 74h32M60 88h22M60 102h30'),
    fill('accent', pointer),
    line('accent', 4, pointer),
  ),
  ic_empty_problem: scene(
    ...body(shield),
    under('soft', 'M100 42l26 9v21c0 17-10 29-26 38Z'),
    line('green', 7, 'M84 76l12 12 22-24'),
  ),
  ic_empty_review: scene(...body(bubble), fill('sun', star(76, 72)), line('edge', 2.6, star(100, 72), star(124, 72))),
  ic_empty_marketing: scene(
    ...body(horn, 'M80 74v24M68 98l7 24h13l-7-24'),
    under('soft', 'M88 76l28-15v48l-28-14Z'),
    strokes('accent', 'M136 72l12-7M138 86h14M136 100l12 7'),
  ),
  ic_not_found: scene(...browser, strokes('accent', 'M84 76v5M116 76v5'), strokes('edge', 'M86 102a16 12 0 0 1 28 0')),
  ic_not_found_2: scene(
    ...coach(64),
    ...body('M84 20h32a8 8 0 0 1 8 8v17a8 8 0 0 1-8 8h-9l-7 8-7-8h-9a8 8 0 0 1-8-8V28a8 8 0 0 1 8-8Z'),
    strokes('accent', 'M95 32.4a5.4 5.4 0 1 1 7.6 5c-1.8.8-2.6 1.6-2.6 3.2M100 46.4v.01'),
  ),
  ic_tip_search: scene(
    ...body(box(40, 46, 120, 36, 18)),
    strokes('accent', circle(60, 63, 7), 'M65.4 68.4l5 5'),
    strokes('edge', 'M82 64h48'),
    ...body(box(52, 92, 44, 22, 11)),
    ...body(box(104, 92, 44, 22, 11)),
    strokes('edge', 'M64 103h20'),
    strokes('accent', 'M116 103h20'),
  ),
  ic_notification: scene(
    ...phone(),
    ...body(box(48, 50, 72, 22, 7)),
    ...body(box(48, 78, 72, 22, 7)),
    strokes('accent', 'M58 61v.01M58 89v.01'),
    strokes('edge', 'M68 61h38M68 89h26'),
    fill('sun', smallBell),
    line('sun', 3, smallBell, 'M136 68h6'),
  ),
  ic_ads_app: scene(
    ...phone(),
    under('ground', box(80, 38, 40, 66, 4)),
    fill('accent', box(86, 54, 28, 22, 5), box(89, 76, 5, 5, 1), box(106, 76, 5, 5, 1)),
    fill('white', box(89, 58, 9, 8, 1.6), box(102, 58, 9, 8, 1.6)),
    strokes('edge', 'M88 92h24'),
    fill('sun', star(136, 54)),
  ),
  ic_ads_gps: scene(
    ...body(map, 'M81 42v64M119 56v64'),
    line('accent', 4, 'M58 98c8-18 16 2 26-10s14-2 24 4'),
    fill('red', pin),
    fill('white', circle(122, 61, 6)),
  ),
};
