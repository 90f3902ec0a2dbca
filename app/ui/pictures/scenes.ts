import { box, circle, fill, line, oval, scene, under, type Layer } from './drawing';

const sheet = [fill('paper', box(66, 34, 68, 86, 7)), line('edge', 2.4, box(66, 34, 68, 86, 7))];
const lines = (color: 'edge' | 'accent', ...d: string[]) => line(color, 4, ...d);
const loupe = (x: number, y: number): Layer[] => [
  fill('paper', circle(x, y, 17)),
  line('accent', 4, circle(x, y, 17), `M${x + 12.4} ${y + 12.4}l13 13`),
];
const coach = [
  fill('paper', box(52, 58, 96, 56, 10)),
  line('edge', 2.4, box(52, 58, 96, 56, 10), 'M52 90h96'),
  fill('soft', box(60, 66, 22, 16, 3), box(89, 66, 22, 16, 3), box(118, 66, 22, 16, 3)),
  fill('ink', circle(74, 116, 9), circle(126, 116, 9)),
  fill('paper', circle(74, 116, 3.6), circle(126, 116, 3.6)),
];
const star = (x: number, y: number) =>
  `M${x} ${y - 9}l2.8 5.7 6.3.9-4.6 4.4 1.1 6.3-5.6-3-5.6 3 1.1-6.3-4.6-4.4 6.3-.9Z`;
const bubble = 'M58 46h84a8 8 0 0 1 8 8v40a8 8 0 0 1-8 8H98l-16 15v-15H58a8 8 0 0 1-8-8V54a8 8 0 0 1 8-8Z';
const bell = 'M76 104V76a24 24 0 0 1 48 0v28l8 9H68Z';
const card = box(52, 54, 96, 58, 8);

/** What a page shows when it has nothing else to show. */
export const scenes = {
  ic_empty_information: scene(...sheet, lines('edge', 'M78 56h44M78 72h44M78 88h26')),
  ic_empty_feature: scene(
    fill('paper', box(60, 46, 36, 34, 7), box(104, 46, 36, 34, 7), box(60, 86, 36, 34, 7)),
    line('edge', 2.4, box(60, 46, 36, 34, 7), box(104, 46, 36, 34, 7), box(60, 86, 36, 34, 7)),
    line('accent', 4, 'M122 92v22M111 103h22'),
  ),
  ic_empty_history: scene(...sheet, lines('edge', 'M78 54h44M78 68h30'), fill('paper', circle(126, 104, 20)), line('accent', 4, circle(126, 104, 20), 'M126 93v12l8 5')),
  ic_empty_notification: scene(
    fill('paper', bell),
    line('edge', 2.4, bell, 'M92 116a8 8 0 0 0 16 0M100 52v-7'),
    line('accent', 4, 'M138 58l8-8h-9M150 44l6-6h-7'),
  ),
  ic_empty_request_login: scene(
    fill('paper', box(74, 32, 52, 88, 9)),
    line('edge', 2.4, box(74, 32, 52, 88, 9), 'M94 110h12'),
    line('accent', 4, circle(100, 64, 9), 'M85 90a15 13 0 0 1 30 0'),
  ),
  ic_empty_transfer: scene(
    fill('paper', card),
    line('edge', 2.4, card, 'M52 72h96'),
    line('accent', 4, 'M72 92h34l-8-8M128 98'),
  ),
  ic_empty_plq: scene(...coach, line('accent', 4, 'M40 70h-14M36 84H18M40 98H28')),
  ic_empty_problem: scene(
    ...sheet,
    lines('edge', 'M90 56h32M90 74h32M90 92h20'),
    fill('green', circle(78, 56, 4.4), circle(78, 74, 4.4), circle(78, 92, 4.4)),
    under('green', circle(128, 110, 16)),
    line('white', 4, 'm121 110 5 5 9-10'),
  ),
  ic_empty_review: scene(fill('paper', bubble), line('edge', 2.4, bubble), fill('sun', star(76, 73), star(100, 73)), line('edge', 2.4, star(124, 73))),
  ic_empty_marketing: scene(
    fill('paper', 'M62 76h18l44-24v68L80 98H62a6 6 0 0 1-6-6V82a6 6 0 0 1 6-6Z'),
    line('edge', 2.4, 'M62 76h18l44-24v68L80 98H62a6 6 0 0 1-6-6V82a6 6 0 0 1 6-6Z', 'M80 76v22M70 98l6 22h12l-7-22'),
    line('accent', 4, 'M136 74l12-7M137 88h14M136 101l12 7'),
  ),
  ic_not_found: scene(...sheet, lines('edge', 'M78 52h44M78 66h44M78 80h22'), ...loupe(118, 96)),
  ic_not_found_2: scene(
    ...coach,
    fill('paper', circle(100, 42, 15)),
    line('accent', 4, 'M94 38a6 6 0 1 1 8.4 5.6c-1.7.8-2.4 1.8-2.4 3.6M100 53v.2'),
  ),
  ic_tip_search: scene(
    fill('paper', box(46, 62, 108, 34, 17)),
    line('edge', 2.4, box(46, 62, 108, 34, 17)),
    lines('edge', 'M90 79h44'),
    line('accent', 4, circle(68, 77, 7), 'm73.4 82.4 5 5'),
    fill('soft', oval(100, 112, 34, 5)),
  ),
};
