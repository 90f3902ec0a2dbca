/*
 * Builds the app's sign, the assistant and the deal icons on the 24 by 24 grid, and two wide
 * labels with a frame of their own.
 */
import { accent, box, circle, fill, icon, ink, line, soft, type Drawing, type Ink } from './drawing';

/**
 * In the logo, windows and lamps share one path with this body, and the even-odd rule cuts them
 * out as holes. The feet start at y 18, where the body ends: overlapping it would cut holes as
 * well.
 */
const coach = 'M5 3h14a2.6 2.6 0 0 1 2.6 2.6v9.8A2.6 2.6 0 0 1 19 18H5a2.6 2.6 0 0 1-2.6-2.6V5.6A2.6 2.6 0 0 1 5 3Z';
const head = box(4.4, 7.4, 15.2, 11.4, 3.4);
const priceTag = 'M12.4 3.6h6.2a1.8 1.8 0 0 1 1.8 1.8v6.2l-8.2 8.2a1.8 1.8 0 0 1-2.5 0l-5.5-5.5a1.8 1.8 0 0 1 0-2.5Z';
/**
 * Its top is at y 6, where the stem of the button begins.
 */
const stopwatch = circle(12, 13.4, 7.4);
/**
 * The same outline as `ticket` in `actions.ts`.
 */
const coupon =
  'M3 8a1.8 1.8 0 0 1 1.8-1.8h14.4A1.8 1.8 0 0 1 21 8v2a2 2 0 0 0 0 4v2a1.8 1.8 0 0 1-1.8 1.8H4.8A1.8 1.8 0 0 1 3 16v-2a2 2 0 0 0 0-4Z';
const calendar = box(3.6, 5, 16.8, 15.2, 2.2);

/**
 * Letters drawn as strokes, so no font is needed. They run from x 9 to about 37.6 in a frame 46
 * wide.
 */
const NEW = 'M9 15.4V6.6l5.4 8.8V6.6M23.4 6.6h-4.8v8.8h4.8M18.6 11h4M27.4 6.6l2.4 8.8 2.7-7 2.7 7 2.4-8.8';
/**
 * `shape` has to fit the frame of 46 by 22. Marked as lying under the lines, it turns faint with a
 * tint, and the letters stay readable.
 */
const label = (color: Ink, shape: string): Drawing => ({
  width: 46,
  height: 22,
  layers: [{ ...fill(color, shape), under: true }, line('white', 1.9, NEW)],
});

/** The app's own sign, its helper, and what the marketing pages offer. */
export const offers = {
  ic_logo: icon(
    fill(
      'accent',
      `${coach}${box(5, 6, 6, 5, 1)}${box(13, 6, 6, 5, 1)}${circle(7.6, 14.6, 1.2)}${circle(16.4, 14.6, 1.2)}`,
      box(5, 18, 3, 3, 1),
      box(16, 18, 3, 3, 1),
    ),
  ),
  ic_ai_assistant: icon(
    soft(head),
    ink(head, 'M12 7.4V4.6M2.6 12v2.6M21.4 12v2.6'),
    accent(circle(12, 3.6, 1), 'M9 12.4v.6M15 12.4v.6M9.6 15.8h4.8'),
  ),
  ic_badge_new: label('red', box(0, 0, 46, 22, 11)),
  /** Fits the upper right corner of a card. */
  ic_tag_new: label('red', 'M0 0h38a8 8 0 0 1 8 8v14H10A10 10 0 0 1 0 12Z'),
  ic_deal_0: icon(soft(priceTag), ink(priceTag, 'M16.4 7.6v.01'), accent('M8.8 14.8l4.4-4.4M9 11.2v.01M13 14.2v.01')),
  ic_deal_1: icon(
    soft(stopwatch),
    ink(stopwatch, 'M12 6V3.2M9.8 3.2h4.4M17.6 7.4l1.2-1.2'),
    accent('M12.8 9.4 9.8 13.8h4.4l-3 4.2'),
  ),
  ic_deal_2: icon(soft(coupon), ink(coupon), accent('M8 12v.01M10.7 12v.01M13.3 12v.01M16 12v.01')),
  ic_deal_3: icon(soft(calendar), ink(calendar, 'M3.6 9.6h16.8M8 3.2v3.4M16 3.2v3.4'), accent('M9 14.8l2.1 2.1 4-4.2')),
};
