/*
 * Builds the signs of opinion, urgency and score. Small helpers fix the shape of a family and take
 * the colour, so that its members differ in colour and, for faces and hands, in one outline.
 */
import { box, circle, disc, fill, icon, ink, line, plate, soft, under, type Ink } from './drawing';

const thumb = 'M8 10.6 11.6 3.6a2.3 2.3 0 0 1 2.2 2.3v3.3h4.4a2 2 0 0 1 2 2.3l-1 6.6a2 2 0 0 1-2 1.7H8Z';
/**
 * `thumb` turned half round: a point (x, y) becomes (24 - x, 24 - y), so 8 10.6 is 16 13.4 here.
 * `cuffDown` follows `cuff` in the same way; change them in pairs.
 */
const thumbDown = 'M16 13.4 12.4 20.4a2.3 2.3 0 0 1-2.2-2.3v-3.3H5.8a2 2 0 0 1-2-2.3l1-6.6a2 2 0 0 1 2-1.7H16Z';
const cuff = box(3.4, 10.6, 4.6, 9.2, 1);
const cuffDown = box(16, 4.2, 4.6, 9.2, 1);
const triangle = 'M12 3.6 21 19a1 1 0 0 1-.9 1.5H3.9A1 1 0 0 1 3 19Z';
const eyes = 'M8.6 9.4v.6M15.4 9.4v.6';
const rosette =
  'M12 2.4l2.5 1.8 3.1.1.9 2.9 2.5 1.8-1 2.9 1 2.9-2.5 1.8-.9 2.9-3.1.1-2.5 1.8-2.5-1.8-3.1-.1-.9-2.9L3 14.8l1-2.9-1-2.9 2.5-1.8.9-2.9 3.1-.1Z';
/**
 * Drawn in white with no surface under it, so without a tint it needs a coloured background to be
 * seen.
 */
const siren = 'M6 17.6v-5.4a6 6 0 0 1 12 0v5.4Z';

/**
 * Eyes and mouth are one stroked layer: a mouth closed with `Z` shows as an outline and is not
 * filled.
 */
const face = (color: Ink, mouth: string) => disc(color, line('white', 2, eyes, mouth));
/**
 * The same shape is filled and then outlined in one colour. The outline matters with a tint, when
 * the filled part turns faint.
 */
const hand = (color: Ink, ...shape: string[]) => icon(under(color, ...shape), line(color, 1.6, ...shape));
/**
 * The bars rise from y 16.8 by 4, 9.6 and 6.4 whatever the score; the colour alone tells the signs
 * apart.
 */
const bars = (color: Ink) =>
  icon(under('soft', box(2.5, 2.5, 19, 19, 4)), line(color, 2.4, 'M7.4 16.8v-4M12 16.8V7.2M16.6 16.8v-6.4'));
/**
 * A solid dot of radius 5 on a pale one of radius 9; with a tint only the outer one turns faint.
 */
const dot = (color: Ink) => icon(under('soft', circle(12, 12, 9)), fill(color, circle(12, 12, 5)));

/**
 * What people think of a trip, how urgent an incident is, and how a score stands: "like" is good, "dislike" a warning
 * and "warning" the worst of the three.
 */
export const opinions = {
  ic_like: hand('green', thumb, cuff),
  ic_dislike: hand('amber', thumbDown, cuffDown),
  ic_hand_like: hand('green', thumb, cuff),
  ic_hand_dislike: hand('red', thumbDown, cuffDown),
  ic_warning: icon(under('red', triangle), line('white', 2, 'M12 9.4v4.4M12 16.9v.01')),
  ic_chart_like: bars('green'),
  ic_chart_dislike: bars('amber'),
  ic_chart_warning: bars('red'),
  ic_dot_like: dot('green'),
  ic_dot_dislike: dot('amber'),
  ic_dot_warning: dot('red'),
  ic_priority_critical: plate('red', 'M7 12.4l5-5 5 5M7 17.2l5-5 5 5'),
  ic_priority_high: plate('orange', 'M7 14.4l5-5 5 5'),
  ic_priority_medium: plate('amber', 'M7 9.8h10M7 14.2h10'),
  ic_priority_low: plate('blue', 'M7 9.6l5 5 5-5'),
  ic_priority_very_low: plate('slate', 'M7 6.8l5 5 5-5M7 11.6l5 5 5-5'),
  ic_face_grin: face('green', 'M7.4 13.4a4.8 4.8 0 0 0 9.2 0Z'),
  ic_face_smile: face('blue', 'M7.8 14.2a4.8 4.8 0 0 0 8.4 0'),
  ic_face_meh: face('amber', 'M8 15.4h8'),
  ic_face_frown: face('orange', 'M8 16.4a4.8 4.8 0 0 1 8 0'),
  ic_face_frown_open: face('red', 'M9 17a3.2 3.2 0 0 1 6 0Z'),
  ic_emergency: icon(
    line('white', 1.8, siren, 'M4.4 20.6h15.2M12 3.4V2M4.6 6.4l-1-1M19.4 6.4l1-1'),
    line('white', 2, 'M12 10.4v3M12 15.4v.01'),
  ),
  ic_emergency_home: icon(
    soft('M4 10.8 12 4l8 6.8v9.4H4Z'),
    ink('M3 11.6 12 4l9 7.6M5.4 10v10.2h13.2V10'),
    line('red', 2, 'M12 10.6v4M12 17.2v.01'),
  ),
  ic_preliminary: icon(under('green', rosette), line('white', 2.2, 'M8 12.2l2.8 2.8 5.2-5.4')),
};
