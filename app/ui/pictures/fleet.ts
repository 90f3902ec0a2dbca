/*
 * Builds the icons of vehicles, crew and goods on the 24 by 24 grid, with surfaces first and lines
 * over them. Outlines that serve both as surface and as line are constants, so the two cannot
 * drift apart; where only part of a shape is tinted, the surface has a path of its own that must
 * be changed along with the outline. The seat grids are computed from column positions: three
 * columns with two boxes apiece give the six of `ic_view_comfy`.
 */
import { accent, box, circle, fill, icon, ink, soft } from './drawing';

/**
 * The pale surface of `ic_vehicle` repeats only the upper part, down to the line under the windows
 * at y 11.5.
 */
const coach = 'M2.5 8a2 2 0 0 1 2-2h12a2 2 0 0 1 1.9 1.3l2 5.5.1.7V16a1 1 0 0 1-1 1h-16a1 1 0 0 1-1-1Z';
/**
 * Only the load space, from x 2.5 to 14. The cab is a separate line that starts and ends on its
 * right edge, at y 9.5 and 17.
 */
const lorry = 'M2.5 7a1 1 0 0 1 1-1H13a1 1 0 0 1 1 1v10H3.5a1 1 0 0 1-1-1Z';
/**
 * The sides slope in above y 8.6; the surface covers just the straight part below that fold.
 */
const parcel =
  'M4 8.6l1.9-3.9a1.6 1.6 0 0 1 1.4-.9h9.4a1.6 1.6 0 0 1 1.4.9L20 8.6v10a1.6 1.6 0 0 1-1.6 1.6H5.6A1.6 1.6 0 0 1 4 18.6Z';
/**
 * The floor at y 20.2 carries the crates: two from 15.6 down to it, and a third from 11 to 15.6
 * resting across both.
 */
const store = 'M3.2 20.2v-11a1.6 1.6 0 0 1 1-1.5l7.2-3a1.6 1.6 0 0 1 1.2 0l7.2 3a1.6 1.6 0 0 1 1 1.5v11Z';
/**
 * Open at the top, with both ends at y 14.6. Closing it with `Z` gives the surface, and only the
 * direction of the arrow separates import from export.
 */
const tray = 'M4 14.6V18a2 2 0 0 0 2 2h12a2 2 0 0 0 2-2v-3.4';
const numberPlate = box(2.5, 6.2, 19, 11.6, 2.4);
const wheel = circle(12, 12, 9);
/**
 * Stops at x 11.2 on the lower edge and starts again at y 9.4 on the right, leaving the corner to
 * the pencil. The surface is a closed path of its own.
 */
const notePage = 'M19 9.4V5.5a2 2 0 0 0-2-2H6.8a2 2 0 0 0-2 2v13a2 2 0 0 0 2 2h4.4';
const bubble =
  'M12 4c-4.9 0-8.8 3.2-8.8 7.2 0 2.3 1.3 4.3 3.3 5.6L6 20.4l3.8-2.2 2.2.2c4.9 0 8.8-3.2 8.8-7.2S16.9 4 12 4Z';
/**
 * The lower edge lies at y 16.8, where the two legs begin.
 */
const seatBack = 'M5 5.2a1.4 1.4 0 0 1 2.7-.6l2 8.6h6.8a2.2 2.2 0 0 1 2.2 2.2v1.4H9.4A2.6 2.6 0 0 1 6.8 14.7Z';
/**
 * Used twice: as a surface next to the head, and as the accent line over it. The straps start from
 * its upper edge at y 14.8.
 */
const apron = 'M8.2 20.5v-5.7h7.6v5.7Z';

/** Vehicles, crew, goods and the things a trip is described by. */
export const fleet = {
  ic_bus: icon(
    soft('M4 6a3 3 0 0 1 3-3h10a3 3 0 0 1 3 3v6.6H4Z'),
    ink(box(4, 3, 16, 15.2, 3), 'M4 12.6h16M6.6 18.2v2.4M17.4 18.2v2.4M4 8H2.3v2.6M20 8h1.7v2.6'),
    accent('M9 5.9h6M7.6 15.4v.01M16.4 15.4v.01'),
  ),
  ic_vehicle: icon(
    soft('M2.5 8a2 2 0 0 1 2-2h12a2 2 0 0 1 1.9 1.3l1.5 4.2H2.5Z'),
    ink(coach, 'M2.5 11.5h17.2M7.3 6v5.5M12.3 6v5.5'),
    fill('ink', circle(7, 17.3, 2.1), circle(16, 17.3, 2.1)),
  ),
  ic_shipping: icon(
    soft(lorry),
    ink(lorry, 'M14 9.5h3.5a1.6 1.6 0 0 1 1.4.8l2.3 3.8.3.9v1a1 1 0 0 1-1 1H14'),
    fill('ink', circle(7, 17.3, 2.1), circle(17.2, 17.3, 2.1)),
  ),
  ic_driver: icon(
    soft(wheel),
    ink(wheel, 'M3.2 11.2c5.4-2.2 12.2-2.2 17.6 0M9.9 13.2c-1.4.2-3.4 1.2-4.3 5M14.1 13.2c1.4.2 3.4 1.2 4.3 5'),
    accent(circle(12, 13, 2)),
  ),
  ic_assistant: icon(
    soft(circle(10.4, 7.8, 3.6)),
    ink(circle(10.4, 7.8, 3.6), 'M3.4 20.2a7 7 0 0 1 8.2-6.1'),
    accent(box(14, 13.6, 7, 6.6, 1.4), 'M16.2 16.9h2.6'),
  ),
  ic_license: icon(soft(numberPlate), ink(numberPlate), accent('M6 10h3.6M12.6 10H18M6 14h12')),
  ic_note: icon(
    soft('M6.8 3.5H17a2 2 0 0 1 2 2v15H6.8a2 2 0 0 1-2-2v-13a2 2 0 0 1 2-2Z'),
    ink(notePage, 'M8.4 8h7M8.4 11.8h4'),
    accent('M13.8 20.4l.5-2.7 5-5a1.55 1.55 0 0 1 2.2 2.2l-5 5Z'),
  ),
  ic_delivery: icon(
    soft('M4 8.6h16v10a1.6 1.6 0 0 1-1.6 1.6H5.6A1.6 1.6 0 0 1 4 18.6Z'),
    ink(parcel, 'M4 8.6h16M12 3.8v4.8'),
    accent('M12 11.6v5.2M9.6 14.5l2.4 2.4 2.4-2.4'),
  ),
  ic_inventory: icon(
    soft(store),
    ink(store),
    accent(box(7, 15.6, 5, 4.6), box(12, 15.6, 5, 4.6), box(9.5, 11, 5, 4.6)),
  ),
  ic_import: icon(soft(`${tray}Z`), ink(tray), accent('M12 4v10.4M8 10.5l4 4 4-4')),
  ic_export: icon(soft(`${tray}Z`), ink(tray), accent('M12 14.5V4.1M8 8l4-4 4 4')),
  ic_return: icon(ink('M4 9h10.6a5.5 5.5 0 0 1 0 11H8.6'), accent('M8.4 4.6 4 9l4.4 4.4')),
  ic_face_id: icon(
    ink(
      'M4 8.2V6a2 2 0 0 1 2-2h2.2M15.8 4H18a2 2 0 0 1 2 2v2.2M20 15.8V18a2 2 0 0 1-2 2h-2.2M8.2 20H6a2 2 0 0 1-2-2v-2.2',
    ),
    accent('M8.8 9v1.2M15.2 9v1.2M12.2 9v3.7h-1M8.9 15.3a4.6 4.6 0 0 0 6.2 0'),
  ),
  ic_zalo: icon(soft(bubble), ink(bubble), accent('M8 11.2v.01M12 11.2v.01M16 11.2v.01')),
  ic_chair_alt: icon(soft(seatBack), ink(seatBack, 'M9.5 16.8v3.7M17 16.8v3.7'), accent('M10.6 9.4h5.2')),
  ic_person_apron: icon(
    soft(circle(12, 6.6, 3.4), apron),
    ink(circle(12, 6.6, 3.4), 'M4.8 20.5v-1.2a6.4 6.4 0 0 1 4-6M19.2 20.5v-1.2a6.4 6.4 0 0 0-4-6'),
    accent(apron, 'M9.6 14.8v-2M14.4 14.8v-2'),
  ),
  ic_view_comfy: icon(
    soft(box(3.5, 5, 17, 14, 2)),
    ink(...[3.5, 9.6, 15.7].flatMap((x) => [box(x, 5.5, 4.8, 5.4, 1.2), box(x, 13.1, 4.8, 5.4, 1.2)])),
  ),
  ic_view_module: icon(
    soft(box(4, 4, 16, 16, 2)),
    ink(...[4, 13.2].flatMap((x) => [box(x, 4, 6.8, 6.8, 1.4), box(x, 13.2, 6.8, 6.8, 1.4)])),
  ),
  ic_view_stream: icon(soft(box(4, 5, 16, 14, 2)), ink(box(4, 5, 16, 5.6, 1.4), box(4, 13.4, 16, 5.6, 1.4))),
};
